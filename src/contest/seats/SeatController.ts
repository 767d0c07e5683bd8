/*
 * Keeps `SeatData` in step with the server: sends the player's requests about the seats, and files
 * the answers and the pushed states there. A state of the player goes through `take`; a full state
 * goes through `takeAll`, which adds the zone and its ranking and then calls `take`. Durations
 * become moments of the server's clock on the way in, so that they can be compared with
 * `serverNow()`. `SeatTable` redraws on `allUpdate` and `endTime`, and `SeatResults` on `paihAll`,
 * so a counter goes up after the fields that it announces are filled.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import type { ICommand } from '../../core/mvc/ICommand';
import { RmList } from '../../core/net/RmList';
import { PageQuery, ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { withPanel } from '../../core/panels';
import { tuningText } from '../../core/tables/ConfigDefinition';
import { serverNow } from '../../core/time/serverNow';
import { dotsChangeAt } from '../../mainscreen/dots';
import { HongDianData } from '../../mainscreen/HongDianData';
import { afterBattle } from '../../ui/popups/Popup';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { type CrossAllRoleVo, type CrossAllVo, SeatData, SeatPhase } from './SeatData';
import {
  CrossAllChaEvent,
  type CrossAllChaEvent1,
  type CrossAllEvent,
  CrossAllPHEvent,
  CrossAllPHEvent1,
  CrossAllPHRwEvent,
  CrossAllRzhEvent,
  CrossAllZhDEvent,
  type FullState,
  type SeatState,
} from './SeatEvents';

/**
 * Lets `withPanel` accept this name with its `show` signature. The key must match the one under
 * `panels` in feature.ts, which loads the class.
 */
declare module '../../core/panels' {
  interface LazyPanels {
    /** Tells the player that their seat has changed. */
    CrossAllChangePanel: { show(now: number, before: number): void };
  }
}

/** Tuning value: the reward for giving a number of likes. */
const LIKE_REWARD = 225;

const seats = () => SeatData.instance;
/**
 * Turns a duration into a moment of the server's clock. Zero, negative and missing durations give
 * 0, which the fields of `SeatData` use for "not set".
 */
const until = (ms = 0) => (ms > 0 ? serverNow() + ms : 0);

function enter(type: number): void {
  const data = seats();
  // The next fight begins with all cards face down.
  if (type !== SeatPhase.fighting) data.numList.clear();
  data.allType = type;
}

/** The seats in the order of their cards. `proTime` is on the clock of the zone's server, and is converted here. */
const cardsOf = ({ use = [], time = serverNow() }: SeatState): CrossAllRoleVo[] =>
  use.map((seat) => ({ ...seat, proTime: until((seat.proTime ?? 0) - time) })).sort((a, b) => a.lo - b.lo);

/**
 * Files the player's own state; fields that the server leaves out go back to 0. The server's
 * `endTime` becomes `phaseEnd` here, because `SeatData.endTime` is the start of the fight and
 * comes from `CrossAllCommand`.
 */
function take(state: SeatState): void {
  const data = seats();
  enter(state.type);
  Object.assign(data, {
    loc: state.loc ?? 0,
    curRank: state.curRank ?? 0,
    log_rank: state.log_rank ?? 0,
    award: state.award ?? 0,
    dzNum: state.likeNum ?? 0,
    phaseEnd: until(state.endTime),
    baohTime: until(state.pro),
    cdTime: until(state.cd),
    roleList: state.type === SeatPhase.fighting ? cardsOf(state) : [],
  });
  // Adds to the set without clearing it, so a card that was turned over on the screen stays open
  // during the fight even if `llo` does not list it yet.
  if (state.type === SeatPhase.fighting) for (const lo of state.llo ?? []) data.numList.add(lo);
  // A player who has no seat now (`loc` 0) gets no popup. The ranks are copied out first, because
  // the callback may run later.
  if (state.i && state.loc) {
    const { loc, irank = 0 } = state;
    afterBattle(() => withPanel('CrossAllChangePanel', (popup) => popup.show(loc, irank)));
  }
  data.allUpdate++;
}

/**
 * Files a full state, or changes nothing if there is none. It also brings the ranking back to the
 * zone named first in `ar`, whichever zone was on the screen: '3:1:40' gives `sid` 3.
 */
function takeAll(state: FullState | undefined): void {
  if (!state) return;
  const data = seats();
  data.ar = (state.ar ?? '').split(':');
  data.sid = Number(data.ar[0]);
  data.dateStr = state.date ?? '';
  data.zhrBol = state.sv ?? 0;
  data.zoneList1 = (state.ars ?? []).map(Number);
  data.rankAll(state.rank ?? []);
  take(state);
  // Must follow `take`: the results screen also shows `curRank`, `log_rank`, `dzNum` and `award`,
  // which are filled there.
  data.paihAll++;
}

class CrossAllChaCommand extends ServerQuery<CrossAllChaEvent, FullState | undefined> {
  command = RmList.CROSS_ALL_CHAXUN;

  done(state: FullState | undefined): void {
    takeAll(state);
  }
}

class CrossAllZhDCommand extends ServerCommand<CrossAllZhDEvent, SeatState | undefined> {
  command = RmList.CROSS_ALL_ZHANDONG;

  done(state: SeatState | undefined): void {
    if (state) take(state);
  }

  /** Another player may have been quicker. */
  override recheck = () => new CrossAllChaEvent();
}

class CrossAllPHCommand extends ServerCommand<CrossAllPHEvent> {
  command = RmList.CROSS_ALL_DIANZAN;

  done(_: unknown, { data: { rank, area } }: CrossAllPHEvent): void {
    const data = seats();
    // The player may have switched to another zone before the answer came. Then no row is marked,
    // since the same rank there is another player, but the like still counts in `dzNum`.
    const liked = data.sid === area && data.ranking.find((row) => row.rank === rank);
    if (liked) Object.assign(liked, { like: true, num: (liked.num ?? 0) + 1 });
    data.dzNum++;
    // The row was changed in place and `ranking` is not watched, so this is what makes the screen
    // redraw.
    data.paihAll++;
  }
}

class CrossAllPHRwCommand extends ServerCommand<CrossAllPHRwEvent> {
  command = RmList.CROSS_ALL_DIANZANREWARD;
  override payload = () => ({});

  done(): void {
    seats().award = 1;
    ShowRwPanel.instance.show(tuningText(LIKE_REWARD));
    seats().paihAll++;
  }
}

class CrossAllRzhCommand extends ServerQuery<CrossAllRzhEvent, [id: number, params: string, time: number][]> {
  command = RmList.CROSS_ALL_RIZHI;
  override payload = () => ({});

  /**
   * The lines go to the callback that came with the event, not into `SeatData`. If the answer is
   * not a list, the callback is not called.
   */
  done(lines: unknown, { data }: CrossAllRzhEvent): void {
    if (Array.isArray(lines)) data.take(lines.map(([id, name, time]) => ({ id, name, time })));
  }
}

class CrossAllPHCommand1 extends PageQuery<CrossAllPHEvent1, CrossAllVo[] | undefined> {
  command = RmList.CROSS_ALL_PHSIDCHAX;

  done(rows: CrossAllVo[] | undefined, { data }: CrossAllPHEvent1): void {
    if (!rows) return;
    // The zone changes together with its rows and not when the request is sent, so `sid` and
    // `ranking` belong together. Without an answer the old zone stays.
    seats().sid = data.area;
    seats().rankAll(rows);
    seats().paihAll++;
  }
}

export class CrossAllCommand implements ICommand<CrossAllEvent> {
  execute({ data }: CrossAllEvent): void {
    const { type = 0, status = 0, startTime } = data ?? {};
    const { instance } = SeatData;
    instance.status = status;
    enter(type);
    // A start time counts only while waiting with status 1. In other cases 0 removes the countdown
    // and the icon in the city.
    instance.endTime = type === SeatPhase.waiting && status === 1 ? until(startTime) : 0;
    // The city shows an icon until then.
    dotsChangeAt(instance, [instance.endTime]);
    HongDianData.instance.update++;
  }
}

export class CrossAllChaCommand1 implements ICommand<CrossAllChaEvent1> {
  execute({ data }: CrossAllChaEvent1): void {
    takeAll(data);
  }
}

/** Sends the requests of the fight for the seats. */
export class SeatController extends FrontController {
  constructor() {
    // Only the player's requests are registered here. The commands for the two pushed events are
    // listed in feature.ts.
    super(Constants.UI_ID_CROSSSERVICE);
    this.addCommand(CrossAllChaEvent, CrossAllChaCommand);
    this.addCommand(CrossAllZhDEvent, CrossAllZhDCommand);
    this.addCommand(CrossAllPHEvent, CrossAllPHCommand);
    this.addCommand(CrossAllPHRwEvent, CrossAllPHRwCommand);
    this.addCommand(CrossAllRzhEvent, CrossAllRzhCommand);
    this.addCommand(CrossAllPHEvent1, CrossAllPHCommand1);
  }
}
