/*
 * Sends the requests of the mine and writes the answers into `MineData`. The windows are not
 * called from here, apart from the one for rewards: they follow the counters of `MineData`. A
 * counter therefore rises last, when the square and the next mine are already stored.
 */
import { BossData } from '../../../campaign/BossData';
import { Common } from '../../../core/Common';
import type { MvcEvent } from '../../../core/mvc/MvcEvent';
import { RmList } from '../../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../../core/net/ServerCommand';
import { lang } from '../../../core/text/lang';
import { ShowRwPanel } from '../../../ui/popups/ShowRwPanel';
import { MarketGame } from '../../MarketGame';
import { KINDS } from '../kinds';
import { ShiChangGameData } from '../ShiChangGameData';
import type {
  ShiChangGame6922Event,
  ShiChangGame6923Event,
  ShiChangGame6925Event,
} from '../ShiChangGameEvents';
import { enterNextMine } from './enterNextMine';
import { Lode, MineData, type scg3Dto, type scg3Mineral } from './MineData';

const PERFECT = 1009013;

const mine = () => MineData.instance;
/** Answers count only while the player is in the mine. Coming back loads it anew. */
const isOpen = () => ShiChangGameData.instance.isOpen(MarketGame.mining);

export class ShiChangGame6921Command extends ServerQuery<MvcEvent, scg3Dto> {
  command = RmList.SCGAME_6921;
  override payload = () => ({});

  done(reply: scg3Dto): void {
    if (isOpen()) mine().load(reply);
  }
}

export class ShiChangGame6924Command extends ServerCommand<MvcEvent, scg3Mineral[]> {
  command = RmList.SCGAME_6924;
  override payload = () => ({});

  done(minerals: scg3Mineral[]): void {
    if (isOpen()) mine().renewSquares(minerals);
  }
}

interface Dug {
  curMineral: scg3Mineral;
  /** The next mine, if nothing is left in this one. */
  minerals?: scg3Mineral[];
}

export class ShiChangGame6922Command extends ServerCommand<ShiChangGame6922Event, Dug> {
  command = RmList.SCGAME_6922;

  done({ curMineral, minerals }: Dug): void {
    if (!isOpen()) return;
    // Energy is taken here and not when the request goes out, so a refused look costs none.
    mine().spend();
    mine().updateMiner(curMineral, minerals);
    mine().g3Update1++;
  }
}

interface Struck extends Dug {
  reward?: string;
  /** How many strokes were perfect. */
  perfectCnt?: number;
}

export class ShiChangGame6923Command extends ServerCommand<ShiChangGame6923Event, Struck> {
  command = RmList.SCGAME_6923;

  override payload({ data }: ShiChangGame6923Event) {
    return { pos: data.pos, perfect: data.pef };
  }

  done({ curMineral, minerals, reward, perfectCnt }: Struck, { data }: ShiChangGame6923Event): void {
    if (isOpen()) {
      // Has to come before `updateMiner`, which forgets a square that is done. The other way
      // round, an ore that was just finished would be noted again as paid, with 1 stroke.
      mine().strike(data.pos);
      mine().updateMiner(curMineral, minerals);
      mine().g3Update2++;
    }
    const popup = ShowRwPanel.instance;
    popup.show(reward, 1, perfectCnt ? lang(PERFECT, perfectCnt) : '');
    // With both a reward and a next mine, the change of mines is left to the reward window.
    // Otherwise it is tried at once, which does nothing while ore or rocks are left.
    if (reward && minerals) popup.callBack = enterNextMine;
    else enterNextMine();
  }

  override refused(): void {
    // Makes the pointer swing again. `gameStart` would otherwise stay off after the refused
    // stroke.
    mine().strokeRefused++;
  }
}

export class ShiChangGame6925Command extends ServerCommand<ShiChangGame6925Event, scg3Mineral | Dug> {
  command = RmList.SCGAME_6925;

  /**
   * The attempt counts as paid as soon as the request goes out: the answer may be lost, or come when the player has
   * left.
   */
  override execute(event: ShiChangGame6925Event): void {
    // Has to run first, since the request can be among the awaited ones only after it. If it is
    // not found there, nothing is noted as paid.
    super.execute(event);
    const { pos } = event.data;
    const asked = Common.service.awaited<ShiChangGame6925Event['data']>(this.command);
    if (asked.some((one) => one.pos === pos)) mine().pay(pos);
  }

  override refused({ data }: ShiChangGame6925Event, why?: object): void {
    // Without `why` the square stays noted as paid.
    if (why) mine().forget(data.pos);
  }

  done(reply: scg3Mineral | Dug, { data }: ShiChangGame6925Event): void {
    // Stands before the check, so that it also happens when the player has left the mine.
    BossData.instance.reqNum([KINDS[MarketGame.mining].tries]);
    if (!isOpen()) return;
    // The answer has two shapes. A bare square such as { pos: 4, type: 2, state: 1 } has `pos` at
    // the top and is wrapped, which leaves `minerals` undefined; the other shape already has both
    // fields.
    const { curMineral, minerals }: Dug = 'pos' in reply ? { curMineral: reply } : reply;
    mine().updateMiner(curMineral, minerals);
    // `updateMiner` forgets a square only when its state is done. One without ore has nothing to
    // strike, so its note goes in any state.
    if (curMineral.type === Lode.none) mine().forget(data.pos);
    mine().g3Update3++;
  }
}
