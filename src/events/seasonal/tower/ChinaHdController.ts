/*
 * Sends the tower's four requests and writes the replies into the shared ChinaHdData. Each command
 * stores its values before it raises a counter, so that a panel reacting to the counter reads the
 * finished state. The commands carry no data, so the server itself decides which floor, card or
 * sweep is meant. Sweeps and cards also handle a refusal.
 */
import { Constants } from '../../../core/Constants';
import { FrontController } from '../../../core/mvc/FrontController';
import type { MvcEvent } from '../../../core/mvc/MvcEvent';
import { RmList } from '../../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../../core/net/ServerCommand';
import { playerName } from '../../../core/text/playerName';
import { type BillVo, PaiHangData } from '../../../social/rankings/PaiHangData';
import { askTries, triesUsed } from '../../../ui/tries/counters';
import { ChinaHdData, type Climber } from './ChinaHdData';
import { ChinaHdEvent, ChinaHdFPZEvent, ChinaHdPHEvent, ChinaHdRWEvent } from './ChinaHdEvents';
import { ChinaOffPanel } from './ChinaOffPanel';

/** The counter for the daily attempts. */
export const ATTEMPTS = { vip: 27 };

const tower = () => ChinaHdData.instance;

interface State {
  currLay: number;
  /** The floor that the player has just cleared, and whether to show a message about it. */
  previousLayer?: number;
  tt?: boolean;
  firstInfo?: Climber;
}

class ChinaHdCommand extends ServerQuery<MvcEvent, State | undefined> {
  command = RmList.WAR_CHINACHAXUN;
  override payload = () => ({});

  done(reply: State | undefined): void {
    if (!reply) return;
    const { currLay, firstInfo } = reply;
    const state = tower();
    state.level = Number(currLay);
    // An entry without a pid, or with pid 0, counts as nobody, and the panel then hides the
    // leader's head, name and floor.
    state.fristVo = firstInfo?.pid ? firstInfo : undefined;
    state.update++;
  }

  override opens({ previousLayer = 0, tt }: Partial<State> = {}): void {
    const { level, top } = tower();
    // Clearing the highest floor moves level one past it: with a top of 50, previousLayer is 50
    // and level is 51. On other floors the message needs tt, and without a previousLayer there is
    // none.
    const isAtTop = level === top + 1 && Number(previousLayer) === top;
    if (isAtTop || (tt && previousLayer)) ChinaOffPanel.instance.show(Number(previousLayer), isAtTop);
  }
}

class ChinaHdRWCommand extends ServerCommand<MvcEvent, string> {
  command = RmList.WAR_CHINASAODANG;
  override payload = () => ({});

  done(reward: string): void {
    // An empty reward is neither listed nor counted as a used attempt.
    if (!reward) return;
    tower().rewardList.push(reward);
    tower().saodupdate++;
    triesUsed(ATTEMPTS);
  }

  override refused(): void {
    askTries(ATTEMPTS);
  }
}

class ChinaHdFPZCommand extends ServerCommand<MvcEvent, number> {
  command = RmList.WAR_CHINAFANPZ;
  override payload = () => ({});

  done(face: number): void {
    tower().pzNum = Number(face);
    tower().pzupdate++;
  }

  /**
   * The counter must rise here too. The card popup learns of the answer only through it, and would
   * otherwise keep its chosen card and refuse to close.
   */
  override refused(): void {
    tower().pzNum = undefined;
    tower().pzupdate++;
  }
}

/** Makes an entry for the ranking. Its players come from several servers, so the name includes the server. */
const standing = ({ pid = 0, name, sid, rank, acsendLayer, picture }: Climber): BillVo => ({
  pid,
  name: name && playerName({ sid, name }),
  sid,
  rank,
  value: acsendLayer,
  pictureId: picture,
});

class ChinaHdPHCommand extends ServerQuery<MvcEvent, { rank?: Climber[]; my?: Climber } | undefined> {
  command = RmList.WAR_CHINAPAIHB;
  override payload = () => ({});

  done(reply: { rank?: Climber[]; my?: Climber } | undefined): void {
    if (!reply) return;
    // A reply without rank keeps the former list, while one without my clears the player's own
    // entry.
    if (reply.rank) tower().phlist = reply.rank.map(standing);
    tower().mayVo = reply.my && standing(reply.my);
    PaiHangData.instance.update++;
  }
}

/** Sends the requests of the holiday tower. */
export class ChinaHdController extends FrontController {
  constructor() {
    super(Constants.UI_ID_CHINAHUODONG);
    this.addCommand(ChinaHdEvent, ChinaHdCommand);
    this.addCommand(ChinaHdRWEvent, ChinaHdRWCommand);
    this.addCommand(ChinaHdFPZEvent, ChinaHdFPZCommand);
    this.addCommand(ChinaHdPHEvent, ChinaHdPHCommand);
  }
}
