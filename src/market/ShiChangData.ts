import { Data, watched } from '../core/mvc/Data';
import { tuningText } from '../core/tables/ConfigDefinition';
import { TaskBoxDefinition } from '../core/tables/TaskBoxDefinition';
import { serverNow } from '../core/time/serverNow';
import { only } from '../core/util/only';
import { RoleData } from '../heroes/RoleData';
import { HongDianData, RedDot } from '../mainscreen/HongDianData';
import { TargetData } from '../tasks/TargetData';
import { TaskState } from '../tasks/TaskDefinition';
import { firstOf, thingsOf } from '../ui/cells/things';
import { isHeld } from '../ui/holdings';
import { ShiChangDefinition } from './ShiChangDefinition';
import { Caravan, Progress, ShiChangTaskDefinition, type ShiChangTaskVo } from './ShiChangTaskDefinition';

/** Something that a workshop is making, or has made. */
export interface ShiChangGoodsVo {
  /** The row of its recipe. */
  id: number;
  /** Not 0: it is ready. */
  status: number;
  /** When it will be, in s. */
  endTime: number;
}

/** A workshop of the player. */
export interface MarketBuilderVo {
  /** 101 to 109. */
  build: number;
  /** The row of its level. */
  id: number;
  /** The rows of its recipes. */
  ids: number[];
  goods: ShiChangGoodsVo[];
}

/** A player's stall, as its visitor sees it. */
export interface MarketShopVo {
  /** The shop whose goods it takes. */
  id: number;
  /** Which of the goods that change each day. */
  randomShopId: number;
  saleNum: number;
  targetQuantitySold: number;
  quantitySold: number;
  award: string;
  /** For each of its goods what one of them brings, where that is not what the table says. */
  marketGoodsInfoMap: Record<number, { changePer: number }>;
}

/** What the server tells of a caravan's task. */
export interface CaravanEntry {
  /** Its row. */
  id: number;
  index: number;
  status?: number;
  endTime?: number;
  site?: number;
  finishType?: Progress;
}

export interface MarketReply {
  marketBuilderVoMap?: Record<number, MarketBuilderVo>;
  marketShopVo?: MarketShopVo;
  bagLevel?: number;
}

/** Tuning: from how much experience the exchange shop has which level. */
const EXCHANGE_LEVELS = 564;
/** The kinds of the market's tasks, and of their boxes. */
const [TASKS, BOXES] = [7, 21];

/** Whether it is ready to be collected. */
export const isMade = ({ status, endTime }: ShiChangGoodsVo): boolean =>
  status > 0 || endTime * 1000 <= serverNow();

/** What was raised last: a workshop, or the warehouse. */
export interface Raised {
  /** 0: the warehouse. */
  build: number;
  level: number;
}

/** The market town: workshops, the warehouse, stalls, the market's tasks and its caravans. */
export class ShiChangData extends Data {
  static get instance(): ShiChangData {
    return only(ShiChangData);
  }

  // Workshops and warehouse

  /** The workshops by their id, 101 to 109. */
  marketList: Record<number, MarketBuilderVo | undefined> = {};
  bagLv = 1;
  /** All of the market has been asked for anew. */
  @watched update = 0;
  /** Something is being made or was collected. */
  @watched machupdate = 0;
  /** A workshop or the warehouse was raised: celebrate it, and close what it was raised in. */
  @watched raised: Raised | undefined;

  take({ marketBuilderVoMap, marketShopVo, bagLevel }: MarketReply): void {
    if (marketBuilderVoMap) {
      this.marketList = {};
      for (const workshop of Object.values(marketBuilderVoMap)) this.keep(workshop);
    }
    this.takeStall(0, marketShopVo);
    if (marketShopVo?.id) this.myShopId = marketShopVo.id;
    this.bagLv = bagLevel || 1;
    this.update++;
  }

  takeWorkshop(workshop: MarketBuilderVo): void {
    this.keep(workshop);
    this.machupdate++;
  }

  /** The server leaves out what there is nothing of. */
  private keep(workshop: MarketBuilderVo): void {
    const { build, ids = [], goods = [] } = workshop;
    this.marketList[build] = { ...workshop, ids, goods };
  }

  /** The level of a workshop; 0 as long as nobody knows it. */
  levelOf(build: number): number {
    const workshop = this.marketList[build];
    return workshop ? ShiChangDefinition.instance.row(workshop.id).level : 0;
  }

  /** What a workshop makes by a recipe just now. */
  getGongFangXX(build: number, recipe: number): ShiChangGoodsVo | undefined {
    return this.marketList[build]?.goods.find(({ id }) => Number(id) === Number(recipe));
  }

  /** Whether something waits in a workshop to be collected. */
  getGongFangReard(build: number): boolean {
    return !!this.marketList[build]?.goods.some(isMade);
  }

  /** Whether the player has all that the first recipe of a workshop takes. One that takes nothing calls for nobody. */
  canStart(build: number): boolean {
    const [recipe = 0] = this.marketList[build]?.ids ?? [];
    const price = recipe ? thingsOf(ShiChangDefinition.instance.row(recipe).produce_consume) : [];
    return price.length > 0 && price.every((thing) => isHeld(thing));
  }

  /** Whether a workshop has a next level and the player all that it takes. */
  canRaise(build: number): boolean {
    const level = this.levelOf(build);
    const workshops = ShiChangDefinition.instance;
    return !!workshops.getVo1(build, level + 1) && isHeld(firstOf(workshops.getVo1(build, level)?.consume));
  }

  // Stalls

  /** What the server has told of stalls, by their owner; 0 is the player himself. */
  private readonly stalls: Record<number, MarketShopVo | undefined> = {};
  /** Whose stall it is; 0 for the player's own. */
  wanjiaPid = 0;
  /** The player's own stall; 0 for none. */
  myShopId = 0;
  /** How often the player has shown his stall today. */
  @watched shareNum = 0;
  /** When he did so last, in ms of the server's clock. */
  @watched sharedAt = 0;

  /** The stall that is open; nothing before its answer has come. */
  get shopList(): MarketShopVo | undefined {
    return this.stalls[this.wanjiaPid];
  }

  takeStall(owner: number | string, stall: MarketShopVo | undefined): void {
    const isOwn = Number(owner) === Number(RoleData.instance.pid);
    if (stall) this.stalls[isOwn ? 0 : Number(owner)] = stall;
  }

  /** Rises when somebody has sold there. */
  @watched soldUpdate = 0;

  /** Whether others have sold at the player's stall since he looked into its log. */
  get hasSold(): boolean {
    return HongDianData.instance.getState(RedDot.marketLog) || !!RoleData.instance.isTrue35;
  }

  /** Whether the player's stall calls for him: nobody knows of it today, or somebody has sold there. */
  get stallNote(): boolean {
    return this.shareNum === 0 || this.hasSold;
  }

  /** The level of the exchange shop, and how much experience the next one takes; at the top, what the top has taken. */
  getZbgLevelInfo(): { level: number; next: number } {
    const levels = tuningText(EXCHANGE_LEVELS).split(';');
    const steps = levels.filter(Boolean).map((pair) => pair.split(',').map(Number));
    let level = 1;
    let next = 0;
    for (const [reached = 0, experience = 0] of steps) {
      next = experience;
      if (RoleData.instance.zbg_exp < experience) break;
      level = reached;
    }
    return { level, next };
  }

  // Tasks of the market

  /** The ids of today's tasks, and of the boxes that were opened. */
  taskIds: number[] = [];
  rwList: number[] = [];
  /** When they begin anew, in ms of the server's clock. */
  taskTime = 0;
  @watched taskupdate = 0;

  /** The boxes that open for the points of the tasks. */
  get boxes() {
    return TaskBoxDefinition.instance.getVosByType(BOXES);
  }

  /** What is to be done today. */
  get tasks() {
    return TargetData.instance.setTask(TASKS).filter(({ taskId }) => this.taskIds.includes(taskId));
  }

  /** Whether a task or a box can be claimed. */
  setNote(): boolean {
    const { market_point: points } = RoleData.instance;
    if (this.boxes.some(({ id, value }) => value <= points && !this.rwList.includes(id))) return true;
    return this.tasks.some(({ taskState }) => taskState === TaskState.claimable);
  }

  // Caravans

  /** What is asked of the player on the roads, by its index. */
  readonly RTaskList = new Map<number, ShiChangTaskVo>();
  /** When other tasks come, in ms of the server's clock. */
  RTaskRefreshTime = 0;
  /** There are other tasks, or one of them stands otherwise. */
  @watched rTaskUpdate = 0;
  /** The task that the player has just taken on. */
  @watched rTaskChuLChange: { readonly index: number } | undefined;

  /** The task whose robbers the player has just beaten: the town tells of it as soon as it knows. */
  wonTask: number | undefined;

  takeCaravans(entries: readonly CaravanEntry[]): void {
    this.RTaskList.clear();
    for (const { id, index, status = 0, endTime = 0, site = 0, finishType = Progress.open } of entries) {
      const task = Object.assign(ShiChangTaskDefinition.instance.getVo(id), {
        taskIndex: Number(index),
        taskStatus: status,
        taskEndTime: endTime * 1000,
        taskSite: site,
        taskProcNum: finishType,
      });
      this.RTaskList.set(task.taskIndex, task);
    }
    this.rTaskUpdate++;
  }

  getMarketTask(index: number): ShiChangTaskVo | undefined {
    return this.RTaskList.get(Number(index));
  }

  /** The player has taken a task on, or paid for it to be done. */
  takeOn(index: number, progress: Progress): void {
    const task = this.getMarketTask(index);
    if (!task) return;
    task.taskProcNum = progress;
    if (progress === Progress.paid || task.type === Caravan.delivery) task.taskStatus = 1;
    else task.taskEndTime = serverNow() + task.time * 1000;
    this.rTaskUpdate++;
    this.rTaskChuLChange = { index };
  }

  /** A caravan has paid for what it asked. */
  endTask(index: number): void {
    this.RTaskList.delete(Number(index));
    this.rTaskUpdate++;
  }

  /** Whether a delivery still asks for that item. */
  getTaskTipBol(itemId: number): boolean {
    return [...this.RTaskList.values()].some(
      ({ type, taskProcNum, consume }) =>
        type === Caravan.delivery && taskProcNum === Progress.open && thingsOf(consume)[0]?.itemId === itemId,
    );
  }
}
