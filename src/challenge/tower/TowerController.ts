/*
 * Connects the tower events with their server requests and writes the outcome into `TowerData`.
 * The three queries store what the server answers and do nothing if the answer is empty. The other
 * commands ignore the content of the answer and work out the change from the event that was sent,
 * so no second query is needed after a success. Views follow the counters `update`, `update1` and
 * `bazhUpdate`, which are raised once the new data is in place. Most changes also raise the
 * counter of the red dots.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { FunVo } from '../../core/tables/FunVo';
import { TaskBoxDefinition } from '../../core/tables/TaskBoxDefinition';
import { HongDianData } from '../../mainscreen/HongDianData';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { askTries, triesUsed } from '../../ui/tries/counters';
import { type Climb, type Overview, type Seats, SWEEPS, TowerData } from './TowerData';
import { GIFTS, TOWERS, TowerDefinition } from './TowerDefinition';
import {
  TowerBaZHCdEvent,
  TowerBaZHCleanEvent,
  TowerBaZHEvent,
  TowerBaZHRecGiftEvent,
  TowerBaZHStartEvent,
  TowerBossRWEvent,
  TowerEvent,
  TowerMainEvent,
} from './TowerEvents';

/**
 * Each field may be absent. `done` then falls back to empty values, or to levels known from
 * before.
 */
interface MainReply {
  totalLevel?: number;
  boxLvs?: number[];
  towers?: Partial<Record<number, Overview>>;
}

class TowerMainCommand extends ServerQuery<TowerMainEvent, MainReply | undefined> {
  command = RmList.WAR_STAGETOWERMAIN;
  /**
   * The main query asks about all towers at once, so it sends no fields.
   */
  override payload = () => ({});

  done(reply: MainReply | undefined): void {
    if (!reply) return;
    const { boxLvs = [], towers = {} } = reply;
    const data = TowerData.instance;
    Object.assign(data, { boxLvs, baozhuList: towers });
    // Object keys arrive as strings, hence `Number`. A tower without `myLevel` keeps the level
    // known so far.
    for (const [tower, overview] of Object.entries(towers))
      data.lvList[Number(tower)] = overview?.myLevel ?? data.getCountryLv(Number(tower));
    // This comes after the loop, so that the sum can count the levels just stored. With cleared
    // floors 30, 12 and 0 it would be 42.
    data.totalLevel = reply.totalLevel ?? TOWERS.reduce((sum, tower) => sum + data.getCountryLv(tower), 0);
    data.update1++;
    HongDianData.instance.update++;
  }
}

class TowerCommand extends ServerQuery<TowerEvent, (Climb & { level: number }) | undefined> {
  command = RmList.WAR_STAGETOWER;

  done(reply: (Climb & { level: number }) | undefined, { data: { bossType } }: TowerEvent): void {
    if (!reply) return;
    const data = TowerData.instance;
    // Both parts may be absent from the answer. The empty defaults let a claimed chest be added to
    // `rewardList` later without a check.
    const { level, rewardList = [], towerMap = {} } = reply;
    data.lvList[bossType] = level;
    data.climbs[bossType] = { rewardList, towerMap };
    data.update++;
    HongDianData.instance.update++;
    // The red dot needs to know whether one of the tower's seats is free.
    if (!data.seats[bossType] && FunVo.getFunVo(bossType)) dispatch(new TowerBaZHEvent({ bossType }));
  }
}

class TowerBossRWCommand extends ServerCommand<TowerBossRWEvent> {
  command = RmList.WAR_STAGELINGQU;

  done(_reply: unknown, { data: chest }: TowerBossRWEvent): void {
    const { bossType, level } = chest;
    ShowRwPanel.instance.show(TowerDefinition.instance.row(level, bossType).boss_reward);
    const data = TowerData.instance;
    // Keeps a chest from being listed twice. If the tower's climb was never loaded there is no
    // list to extend, and the level is left out.
    if (!data.isClaimed(bossType, level)) data.climbs[bossType]?.rewardList.push(level);
    // Set before the counter goes up, so that a view that reacts to `update` can tell which chest
    // was opened.
    data.opened = chest;
    data.update++;
    HongDianData.instance.update++;
  }
}

class TowerBaZHRecGiftCommand extends ServerCommand<TowerBaZHRecGiftEvent> {
  command = RmList.WAR_STAGERECGIFT;

  done(_reply: unknown, { data: { level } }: TowerBaZHRecGiftEvent): void {
    ShowRwPanel.instance.show(TaskBoxDefinition.instance.row(level, GIFTS).reward);
    const data = TowerData.instance;
    // The claimed gift is added here, without asking for the main data again. `update1` then tells
    // the same views that follow the main query.
    data.boxLvs = [...data.boxLvs, level];
    data.update1++;
  }
}

class TowerBaZHCleanCommand extends ServerCommand<TowerBaZHCleanEvent> {
  command = RmList.WAR_STAGECLEAN;
  /** A second sweep before the answer is dropped, because fewer attempts may be left by then. */
  override readonly goesOut = 'alone';

  done(_reply: unknown, { data: { bossType, level, sdCnt } }: TowerBaZHCleanEvent): void {
    // The used attempts are counted here by the number of sweeps: a request for 5 sweeps uses 5.
    triesUsed(SWEEPS, sdCnt);
    ShowRwPanel.instance.show(TowerDefinition.instance.row(level, bossType).sd_reward, sdCnt);
  }

  /**
   * A refusal may mean that the number of attempts known here is out of date, so it is asked for
   * again.
   */
  override refused(): void {
    askTries(SWEEPS);
  }
}

class TowerBaZHCommand extends ServerQuery<TowerBaZHEvent, Seats | undefined> {
  command = RmList.WAR_STAGEBAZHU;

  done(reply: Seats | undefined, { data: { bossType } }: TowerBaZHEvent): void {
    if (!reply) return;
    // Anything but a list counts as no seats taken, so `filter` can't fail.
    const told = Array.isArray(reply.occupyList) ? reply.occupyList : [];
    // A seat without a player is free.
    const occupyList = told.filter(({ pid }) => pid > 0);
    // The rest of the answer is kept as it came, because the panel and its rows also read
    // `fightCd`, `battleArr` and `fightingScore` from it.
    TowerData.instance.seats[bossType] = { ...reply, occupyList };
    SingleRoleData.instance.getsinglexx(occupyList.map(({ pid }) => pid));
    TowerData.instance.bazhUpdate++;
    HongDianData.instance.update++;
  }
}

class TowerBaZHStartCommand extends ServerCommand<TowerBaZHStartEvent> {
  command = RmList.WAR_STAGEBAZHUSTART;
  /**
   * This command claims a seat that has no lord, so there is no opponent to name, and the target
   * is 0.
   */
  override payload = ({ data }: TowerBaZHStartEvent) => ({ ...data, targetPid: 0 });

  done(_reply: unknown, { data: { bossType, level } }: TowerBaZHStartEvent): void {
    // The player's new seat is entered directly, without loading the list of seats again.
    TowerData.instance.sitDown(bossType, level);
    HongDianData.instance.update++;
  }

  /** Another player may have been faster. */
  override refused({ data: { bossType } }: TowerBaZHStartEvent): void {
    dispatch(new TowerBaZHEvent({ bossType }));
  }
}

class TowerBaZHCdCommand extends ServerCommand<TowerBaZHCdEvent> {
  command = RmList.WAR_STAGEBAZHUCD;

  done(_reply: unknown, { data: { bossType } }: TowerBaZHCdEvent): void {
    const { seats } = TowerData.instance;
    // With `fightCd` at 0 the pause lies in the past, so the panel's next draw shows the note
    // instead of the countdown. The other values of the tower's seats are carried over.
    seats[bossType] = { ...TowerData.instance.seatsIn(bossType), fightCd: 0 };
    TowerData.instance.bazhUpdate++;
  }
}

/** Loads the towers, and handles chests, gifts, sweeps and seats. */
export class TowerController extends FrontController {
  /**
   * An event reaches its command through these pairs, so a new tower event needs a line here as
   * well as its command class.
   */
  constructor() {
    super(Constants.UI_ID_TONGQUETAI);
    this.addCommand(TowerMainEvent, TowerMainCommand);
    this.addCommand(TowerEvent, TowerCommand);
    this.addCommand(TowerBossRWEvent, TowerBossRWCommand);
    this.addCommand(TowerBaZHRecGiftEvent, TowerBaZHRecGiftCommand);
    this.addCommand(TowerBaZHCleanEvent, TowerBaZHCleanCommand);
    this.addCommand(TowerBaZHEvent, TowerBaZHCommand);
    this.addCommand(TowerBaZHStartEvent, TowerBaZHStartCommand);
    this.addCommand(TowerBaZHCdEvent, TowerBaZHCdCommand);
  }
}
