/*
 * Turns the field's events into requests and writes the answers into `YewaiData`. A command first
 * sets the plain fields and then raises a counter, because panels read several fields at once when
 * they hear it. `YewaiCommand` loads the whole state, while the others change what their action
 * affects and some dispatch `YewaiEvent` afterwards to load it again. The mines of other players
 * come by a separate path: `YewaiTuiSCommand` takes them from its event.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import type { ICommand } from '../../core/mvc/ICommand';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { panel, withPanel } from '../../core/panels';
import { serverNow } from '../../core/time/serverNow';
import { HOUR, MINUTE } from '../../core/time/units';
import { RoleData } from '../../heroes/RoleData';
import { dotsChangeAt } from '../../mainscreen/dots';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { thingsOf } from '../../ui/cells/things';
import { screenOnTop } from '../../ui/managers/onTop';
import { whenBackOn } from '../../ui/popups/Popup';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import {
  DestinyDrawEvent,
  DestinyRandomEvent,
  DestinyResultEvent,
  DestinySelectEvent,
  YewaiDestinyEvent,
} from './DestinyEvents';
import {
  DestinyDrawCommand,
  DestinyRandomCommand,
  DestinyResultCommand,
  DestinySelectCommand,
  YewaiDestinyCommand,
} from './destinyCommands';
import { endOf, YewaiData, type YewaiDiggingsInfo } from './YewaiData';
import { YewaiDefinition } from './YewaiDefinition';
import {
  YewaiEvent,
  YewaiHuanEvent,
  YewaiKantanEvent,
  YewaiLingquEvent,
  YewaiLueduoEvent,
  YewaiPickEvent,
  YewaiSuduEvent,
  YewaiTuiSEvent,
} from './YewaiEvents';

declare module '../../core/panels' {
  interface LazyPanels {
    /** Shows that the player's level has opened a deeper layer. */
    YeiWaiOpenPanel: { show(layer: number): void };
  }
}

/** How long a mine takes, how much time gold saves there, and how long the next plunder takes to come. All in ms. */
const [DIG, SAVED, REFILL] = [10 * MINUTE, 5 * MINUTE, HOUR];
/**
 * Shown after a look for other mines, and after a plunder whose answer has `battleType` 1.
 */
const [REFRESHED, FAILED] = [100109, 100221];

interface FieldReply {
  findDiggings?: number;
  currentLayer?: number;
  /** 1 when the layer is new. */
  popOut?: number;
  /**
   * Above 0 it is the id of the mine that the player has. `findDiggings` counts only when it is 0.
   */
  type?: number;
  endSec?: number;
  nextUpdateSec?: number;
  plunderNum?: number;
  reward?: string;
}

const field = () => YewaiData.instance;

/** Announces that the player's own mine has changed. */
function told(): void {
  // The end time is passed along because `setNote` turns true when that moment passes, without any
  // field changing.
  dotsChangeAt(field(), [field().endTime]);
  HongDianData.instance.update++;
  field().update++;
}

class YewaiCommand extends ServerQuery<YewaiEvent, FieldReply | undefined> {
  command = RmList.WAR_YEWAI;
  override payload = () => ({});

  done(reply: FieldReply | undefined): void {
    if (!reply) return;
    const { type = 0, findDiggings = 0, endSec = 0, nextUpdateSec = 0, plunderNum = 0, reward = '' } = reply;
    // `||` also turns a layer of 0 into 1, which a default value would not do.
    const level = reply.currentLayer || 1;
    if (reply.popOut === 1) field().hasNewLevel = true;
    // The player either has a mine or has found one, not both: type 5 with `findDiggings` 7 gives
    // row 5 and a `findNum` of 0. An `endSec` of 100 becomes 101000 ms, but a mine with a yield
    // gets an end time of 0.
    Object.assign(field(), {
      level,
      plunderNum,
      reward,
      refillTime: endOf(nextUpdateSec),
      myKuang: type > 0 ? YewaiDefinition.instance.row(type) : undefined,
      findNum: type > 0 ? 0 : findDiggings,
      endTime: type > 0 && !reward ? endOf(endSec) : 0,
    });
    // Has to precede `told`, since `setNote` reads this dot.
    HongDianData.instance.delHongdian(RedDot.wilds);
    told();
  }

  override opens(): void {
    // The level is copied here because the popup may have to wait. The flag is cleared at once, so
    // the next opening doesn't announce the same layer again.
    const { hasNewLevel, level } = field();
    if (hasNewLevel)
      whenBackOn(screenOnTop(), () => withPanel('YeiWaiOpenPanel', (popup) => popup.show(level)));
    field().hasNewLevel = false;
  }
}

class YewaiPickCommand extends ServerCommand<YewaiPickEvent> {
  command = RmList.WAR_YEWAIPICK;

  done(_: unknown, { data: { type } }: YewaiPickEvent): void {
    const data = field();
    // Without a type in the event, the mine that was found is taken. It must be read before the
    // next line clears it.
    data.myKuang = YewaiDefinition.instance.row(type || data.findNum);
    data.findNum = 0;
    data.endTime = serverNow() + DIG;
    told();
    data.pickupdate++;
  }
}

class YewaiKantanCommand extends ServerCommand<YewaiKantanEvent, number> {
  command = RmList.WAR_YEWAIKANTAN;
  override payload = () => ({});

  done(type: number, { data: { card } }: YewaiKantanEvent): void {
    // An answer without a type leaves an earlier find as it was.
    if (!type) return;
    field().findNum = Number(type);
    field().yewaiAnNiu = card;
    field().kantanupdate++;
  }
}

class YewaiSuduCommand extends ServerCommand<YewaiSuduEvent> {
  command = RmList.WAR_YEWAISUDU;
  override payload = () => ({});

  done(): void {
    // With 7 minutes left, 2 remain. With 4 left, the end lies a minute in the past, and the state
    // is loaded at once to get the yield.
    field().endTime -= SAVED;
    told();
    if (field().endTime <= serverNow()) dispatch(new YewaiEvent());
  }
}

class YewaiHuanCommand extends ServerCommand<YewaiHuanEvent> {
  command = RmList.WAR_YEWAIUPDATE;
  override payload = () => ({});

  done(): void {
    ErrorCode.addCode(REFRESHED);
    // Starts the pause of the refresh button. The new list itself is stored by `YewaiTuiSCommand`.
    field().cdChange++;
  }
}

class YewaiLueduoCommand extends ServerCommand<
  YewaiLueduoEvent,
  { battleType?: number; award?: string } | undefined
> {
  command = RmList.WAR_YEWAILUEDU;

  done(
    reply: { battleType?: number; award?: string } | undefined,
    { data: { pid } }: YewaiLueduoEvent,
  ): void {
    if (!reply) return;
    const data = field();
    data.plunderNum--;
    if (data.plunderNum < data.mostPlunders) data.refillTime = serverNow() + REFILL;
    // Counts the plunder locally, so `whyNobodyPlunders` can refuse the mine before a new list
    // comes.
    for (const mine of data.kuamgList) if (mine.roleBaseInfoDto.pid === pid) mine.recPlunderNum++;
    // Two counters, because the mines of others and the player's number of plunders are drawn by
    // different watchers.
    data.mvcUpdate++;
    data.update++;
    if (reply.battleType === 1) ErrorCode.addCode(FAILED);
    else ShowRwPanel.instance.show(reply.award);
  }
}

class YewaiLingquCommand extends ServerCommand<YewaiLingquEvent> {
  command = RmList.WAR_YEWAILINGQU;
  override payload = () => ({});

  done(): void {
    // The yield must be handed over before the next line empties it.
    panel('BagUseData')?.getRewardFromBack(thingsOf(field().reward));
    Object.assign(field(), { myKuang: undefined, findNum: 0, endTime: 0, reward: '' });
    told();
    dispatch(new YewaiEvent());
  }
}

class YewaiTuiSCommand implements ICommand<YewaiTuiSEvent> {
  execute({ data }: YewaiTuiSEvent): void {
    // Data that is not an array counts as an empty list and clears the mines shown.
    const mines: Partial<YewaiDiggingsInfo>[] = Array.isArray(data) ? data : [];
    const { pid } = RoleData.instance;
    // Drops mines without an owner, whose fields are read below, and the player's own. `Number` on
    // both sides lets a pid of "12" match 12.
    field().kuamgList = mines.filter(
      (mine): mine is YewaiDiggingsInfo =>
        !!mine.roleBaseInfoDto && Number(mine.roleBaseInfoDto.pid) !== Number(pid),
    );
    const players = SingleRoleData.instance;
    const owners = field().kuamgList.map(({ roleBaseInfoDto: { pid, nickname = '', roleid = 0 } }) => ({
      pid,
      name: nickname,
      roleid,
    }));
    players.getsinglexx(players.addPid(owners));
    field().dropEnded();
    // `dropEnded` raises this counter only when it removes a mine, so the new list is announced
    // here in any case.
    field().mvcUpdate++;
  }
}

/** The commands of the field: the mines, and the board of destiny. */
export class YewaiController extends FrontController {
  constructor() {
    super(Constants.UI_ID_YEWAI);
    // Panels dispatch these events without knowing the commands. The pairs here connect the two.
    this.addCommand(YewaiEvent, YewaiCommand);
    this.addCommand(YewaiPickEvent, YewaiPickCommand);
    this.addCommand(YewaiKantanEvent, YewaiKantanCommand);
    this.addCommand(YewaiSuduEvent, YewaiSuduCommand);
    this.addCommand(YewaiHuanEvent, YewaiHuanCommand);
    this.addCommand(YewaiLingquEvent, YewaiLingquCommand);
    this.addCommand(YewaiLueduoEvent, YewaiLueduoCommand);
    this.addCommand(YewaiTuiSEvent, YewaiTuiSCommand);
    this.addCommand(YewaiDestinyEvent, YewaiDestinyCommand);
    this.addCommand(DestinySelectEvent, DestinySelectCommand);
    this.addCommand(DestinyRandomEvent, DestinyRandomCommand);
    this.addCommand(DestinyResultEvent, DestinyResultCommand);
    this.addCommand(DestinyDrawEvent, DestinyDrawCommand);
  }
}
