/*
 * Connects the four requests of the beast's window to the server and stores their replies in
 * `YearShouData`. State, throw and chest replies pass through `take`, which replaces the whole
 * state. The fields are set before a counter rises, so that a listener finds the new values.
 * Ranking rows are converted first and then announced through `PaiHangData`.
 */
import { BagUseData } from '../../../bag/inventory/BagUseData';
import { Constants } from '../../../core/Constants';
import { FrontController } from '../../../core/mvc/FrontController';
import { RmList } from '../../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../../core/net/ServerCommand';
import { TaskBoxDefinition } from '../../../core/tables/TaskBoxDefinition';
import { playerName } from '../../../core/text/playerName';
import { type BillVo, PaiHangData } from '../../../social/rankings/PaiHangData';
import { thingsOf } from '../../../ui/cells/things';
import { ShowRwPanel } from '../../../ui/popups/ShowRwPanel';
import { type Beast, YearShouData } from './YearShouData';
import { YearShouEvent, YearShouEvent1, YearShouPHEvent, YearShouRwEvent } from './YearShouEvents';

const beast = () => YearShouData.instance;

class YearShouCommand extends ServerQuery<YearShouEvent, Beast | undefined> {
  command = RmList.WAR_YEARSHOUCHAX;

  done(reply: Beast | undefined): void {
    if (!reply) return;
    beast().take(reply);
    beast().update++;
  }
}

class YearShouCommand1 extends ServerCommand<
  YearShouEvent1,
  (Beast & { msk: number; rw?: string }) | undefined
> {
  command = RmList.WAR_YEARSHOUPAOZH;

  /**
   * The damage must become a number, because `isLucky` compares it strictly with the table values:
   * a string would match none, and each hit would count as lucky. This raises `gongjupdate` and
   * not `update`, so the panel redraws the bars when the firecracker lands, not when the reply
   * arrives.
   */
  done(reply: (Beast & { msk: number; rw?: string }) | undefined, { data }: YearShouEvent1): void {
    if (!reply) return;
    beast().take(reply);
    Object.assign(beast(), { shangHnum1: Number(reply.msk), thrown: data.type });
    if (reply.rw) BagUseData.instance.getRewardFromBack(thingsOf(reply.rw));
    beast().gongjupdate++;
  }
}

/**
 * A row as the ranking reply holds it, with `score` where the popup expects `value`.
 */
interface Hunter extends Omit<BillVo, 'value'> {
  score: number;
}

/** Makes an entry for the ranking. Its players come from several servers, so the name includes the server. */
const standing = ({ score, name, ...hunter }: Hunter): BillVo => ({
  ...hunter,
  name: name && playerName({ sid: hunter.sid, name }),
  value: score,
});

class YearShouPHCommand extends ServerQuery<YearShouPHEvent, { rank?: Hunter[]; my?: Hunter } | undefined> {
  command = RmList.WAR_YEARSHOUPAIH;
  override payload = () => ({});

  /**
   * A reply without `rank` empties the list, and one without `my` clears the player's own entry,
   * so no old rows remain.
   */
  done(reply: { rank?: Hunter[]; my?: Hunter } | undefined): void {
    if (!reply) return;
    const { rank = [], my } = reply;
    beast().phlist = rank.map(standing);
    beast().mayVo = my && standing(my);
    PaiHangData.instance.update++;
  }
}

class YearShouRwCommand extends ServerCommand<YearShouRwEvent, Beast | undefined> {
  command = RmList.WAR_YEARSHOUJISHA;

  /**
   * The goods shown come from the chest table by the id that was sent, so the popup opens even
   * when the reply is empty. In that case the stored state stays as it was.
   */
  done(reply: Beast | undefined, { data }: YearShouRwEvent): void {
    ShowRwPanel.instance.show(TaskBoxDefinition.instance.getVo1(data.id)?.reward);
    if (reply) beast().take(reply);
    beast().update++;
  }
}

/** Sends the requests of the beast's window. */
export class YearShouController extends FrontController {
  constructor() {
    super(Constants.UI_ID_YEARSHOU);
    this.addCommand(YearShouEvent, YearShouCommand);
    this.addCommand(YearShouEvent1, YearShouCommand1);
    this.addCommand(YearShouPHEvent, YearShouPHCommand);
    this.addCommand(YearShouRwEvent, YearShouRwCommand);
  }
}
