/*
 * Turns the market's requests into changes of the shared market data. The constructor pairs each
 * event with a command, whose `done` takes the server's reply and, where the reply does not say
 * what was asked, the event itself. Queries replace what is held, while the other commands mostly
 * patch it on the spot. Screens learn of a change through watched counters and `raised`, so a
 * command that writes plain fields must also raise a counter.
 */
import { BossData } from '../campaign/BossData';
import { Constants } from '../core/Constants';
import { FrontController } from '../core/mvc/FrontController';
import { RmList } from '../core/net/RmList';
import { ServerCommand, ServerQuery } from '../core/net/ServerCommand';
import { Fun } from '../core/tables/Fun';
import { FunVo } from '../core/tables/FunVo';
import { serverNow } from '../core/time/serverNow';
import { RoleData } from '../heroes/RoleData';
import { HongDianData } from '../mainscreen/HongDianData';
import { ShopData } from '../shop/ShopData';
import { ShowRwPanel } from '../ui/popups/ShowRwPanel';
import { ErrorCode } from '../ui/text/ErrorCode';
import { type CaravanEntry, type MarketBuilderVo, type MarketReply, ShiChangData } from './ShiChangData';
import { ShiChangDefinition } from './ShiChangDefinition';
import {
  ShiChangAllEvent,
  ShiChangBagLvEvent,
  ShiChangEvent,
  ShiChangFxiangEvent,
  ShiChangLvEvent,
  ShiChangRwEvent,
  ShiChangStartEvent,
  ShiChangTask6546Event,
  ShiChangTask6547Event,
  ShiChangTask6548Event,
  ShiChangTaskEvent,
  ShiChangTaskRwEvent,
  TakeOn,
} from './ShiChangEvents';
import { Progress } from './ShiChangTaskDefinition';

/**
 * Code of the message after the player's stall was shown in the chat. It goes through `ErrorCode`
 * although nothing failed.
 */
const SHARED = 100328;
/** The counter of the attempts at the caravans' tasks. */
export const CARAVANS = 111;

const market = () => ShiChangData.instance;

class ShiChangCommand extends ServerQuery<ShiChangEvent, MarketReply | undefined> {
  command = RmList.SHICHANG_CHAX;

  done(reply: MarketReply | undefined): void {
    // Without a reply the old state stays. A reply without workshops keeps those already held, but
    // one without `bagLevel` puts the warehouse at level 1.
    if (reply) market().take(reply);
  }
}

class ShiChangStartCommand extends ServerCommand<ShiChangStartEvent, { build: MarketBuilderVo }> {
  command = RmList.SHICHANG_ZHIZUO;

  done({ build }: { build: MarketBuilderVo }): void {
    // Replaces the whole workshop, so a reply that leaves out `goods` empties its list.
    market().takeWorkshop(build);
  }
}

/**
 * The names, `reaward` included, are the keys read from the reply, so they must match it.
 */
interface Collected {
  reaward: string;
  build: MarketBuilderVo;
}

class ShiChangRwCommand extends ServerCommand<ShiChangRwEvent, Collected> {
  command = RmList.SHICHANG_REWARDLQ;

  done({ reaward, build }: Collected): void {
    ShowRwPanel.instance.show(reaward);
    market().takeWorkshop(build);
  }
}

class ShiChangLvCommand extends ServerCommand<ShiChangLvEvent, { id: number; ids: number[] }> {
  command = RmList.SHICHANG_GFLEVELE;

  done({ id, ids }: { id: number; ids: number[] }): void {
    // `id` is the row of the level just reached, and the row tells which workshop it belongs to.
    const { build, level } = ShiChangDefinition.instance.row(id);
    const workshop = market().marketList[build];
    // Merges instead of replacing, so products in the making stay. It comes before `raised`, so
    // that whoever reacts to that finds the new level.
    if (workshop) Object.assign(workshop, { id, ids });
    market().raised = { build, level };
  }
}

class ShiChangBagLvCommand extends ServerCommand<ShiChangBagLvEvent> {
  command = RmList.SHICHANG_BAGLEVEL;

  done(): void {
    // The level is counted here, not read from the reply: from 3, both `bagLv` and `level` become
    // 4. Build 0 stands for the warehouse.
    market().raised = { build: 0, level: ++market().bagLv };
  }
}

interface Tasks {
  expPoint?: number;
  /** When the tasks begin anew, in ms. */
  time?: number;
  /**
   * Ids of the chests already opened.
   */
  award?: number[];
  taskIds?: number[];
}

class ShiChangTaskCommand extends ServerQuery<ShiChangTaskEvent, Tasks> {
  command = RmList.SHICHANG_TASKCHAX;

  done({ expPoint, time, award = [], taskIds = [] }: Tasks = {}): void {
    // 0 points are a valid value and are taken; only a missing value keeps the old points.
    if (expPoint !== undefined) RoleData.instance.market_point = expPoint;
    // Missing lists count as empty, but a missing or zero time keeps the one known before.
    Object.assign(market(), { taskIds, rwList: award, taskTime: time || market().taskTime });
    tasksChanged();
  }
}

class ShiChangTaskRwCommand extends ServerCommand<ShiChangTaskRwEvent, { award?: string }> {
  command = RmList.SHICHANG_TASKREWARD;

  done({ award }: { award?: string } = {}, { data: { id } }: ShiChangTaskRwEvent): void {
    ShowRwPanel.instance.show(award);
    // The chest's id comes from the request. Once it is in `rwList`, `setNote` no longer counts
    // the chest as claimable.
    market().rwList.push(id);
    tasksChanged();
  }
}

/**
 * The task lists are plain fields, and pushing to one announces nothing, so every change to them
 * must end here.
 */
function tasksChanged(): void {
  market().taskupdate++;
  HongDianData.instance.update++;
}

class ShiChangAllCommand extends ServerCommand<ShiChangAllEvent, { awards?: string[] }> {
  command = RmList.SHICHANG_SHOPALL;

  done({ awards = [] }: { awards?: string[] } = {}): void {
    // Joins the rewards into one text, so that they appear in a single popup: "a" and "b" become
    // "a;b".
    ShowRwPanel.instance.show(awards.join(';'));
    ShopData.instance.changeUpdate++;
  }
}

class ShiChangFxiangCommand extends ServerCommand<ShiChangFxiangEvent> {
  command = RmList.SHICHANG_FENXIANG;

  done(): void {
    ErrorCode.addCode(SHARED);
    // Counted here until the caravans' reply brings the server's number. From 0 to 1, it ends the
    // stall's call for attention, unless somebody has sold there.
    market().shareNum++;
    market().sharedAt = serverNow();
    HongDianData.instance.update++;
  }
}

interface Caravans {
  /**
   * How often the stall was shown today. It arrives with the caravans, though it belongs to the
   * stall.
   */
  share?: number;
  /** When other tasks come, in seconds. Some servers send ms. */
  time?: number;
  events?: CaravanEntry[];
}

/** Times from here on are in ms. */
const MILLISECONDS = 1e12;

class ShiChangTask6548Command extends ServerQuery<ShiChangTask6548Event, Caravans | undefined> {
  command = RmList.SHICHANG_TASKCHAX6548;

  done(reply: Caravans | undefined): void {
    // Leaves before anything is cleared, so a missing reply does not remove the caravans.
    if (!reply) return;
    const { share = 0, time = 0, events = [] } = reply;
    market().shareNum = share;
    // 1.7e9 is below the limit, so it counts as seconds and becomes 1.7e12; 1.7e12 itself is kept
    // as it is.
    market().RTaskRefreshTime = time < MILLISECONDS ? time * 1000 : time;
    // While the caravans are not open to the player, an empty list also removes any held from
    // before.
    market().takeCaravans(FunVo.isOpen(Fun.caravan) ? events : []);
    HongDianData.instance.update++;
  }
}

class ShiChangTask6546Command extends ServerCommand<ShiChangTask6546Event> {
  command = RmList.SHICHANG_TASKCHUL6546;

  done(_reply: unknown, { data: { index, type } }: ShiChangTask6546Event): void {
    // The reply is not used: index and manner come from the request. An accepted escort gets its
    // arrival time from this moment on the server's clock.
    market().takeOn(index, type === TakeOn.pay ? Progress.paid : Progress.accepted);
    // Asks for the count of attempts anew, as taking on a task may have changed it.
    BossData.instance.reqNum([CARAVANS]);
  }
}

class ShiChangTask6547Command extends ServerCommand<ShiChangTask6547Event, { award?: string }> {
  command = RmList.SHICHANG_TASKRW6547;

  done({ award }: { award?: string } = {}, { data: { index } }: ShiChangTask6547Event): void {
    // Removes the task by the index in the request, since the reply is read only for its reward.
    market().endTask(index);
    BossData.instance.reqNum([CARAVANS]);
    ShowRwPanel.instance.show(award);
  }
}

/** Everything that the player does in the market town, except its games: those have a controller of their own. */
export class ShiChangController extends FrontController {
  constructor() {
    super(Constants.UI_ID_SHICHANG);
    // An event and its command meet only here, so a new request needs its own line as well as its
    // two classes.
    this.addCommand(ShiChangEvent, ShiChangCommand);
    this.addCommand(ShiChangStartEvent, ShiChangStartCommand);
    this.addCommand(ShiChangRwEvent, ShiChangRwCommand);
    this.addCommand(ShiChangLvEvent, ShiChangLvCommand);
    this.addCommand(ShiChangBagLvEvent, ShiChangBagLvCommand);
    this.addCommand(ShiChangTaskEvent, ShiChangTaskCommand);
    this.addCommand(ShiChangTaskRwEvent, ShiChangTaskRwCommand);
    this.addCommand(ShiChangAllEvent, ShiChangAllCommand);
    this.addCommand(ShiChangFxiangEvent, ShiChangFxiangCommand);
    this.addCommand(ShiChangTask6548Event, ShiChangTask6548Command);
    this.addCommand(ShiChangTask6546Event, ShiChangTask6546Command);
    this.addCommand(ShiChangTask6547Event, ShiChangTask6547Command);
  }
}
