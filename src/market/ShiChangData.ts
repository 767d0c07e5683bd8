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

/** A product that a workshop is making, or has made. */
export interface ShiChangGoodsVo {
  /** The row of its recipe in `ShiChangDefinition`. */
  id: number;
  /** Not 0 when it is ready. */
  status: number;
  /** When it will be ready, in seconds. */
  endTime: number;
}

/** A workshop of the player. */
export interface MarketBuilderVo {
  /** Id of the workshop, 101 to 109. */
  build: number;
  /** The row of its level in `ShiChangDefinition`. */
  id: number;
  /** The rows of its recipes. */
  ids: number[];
  goods: ShiChangGoodsVo[];
}

/** A player's stall, as a visitor sees it. */
export interface MarketShopVo {
  /** The shop whose goods it buys. */
  id: number;
  /** The special offer that it buys today. */
  randomShopId: number;
  saleNum: number;
  targetQuantitySold: number;
  quantitySold: number;
  award: string;
  /** Today's price of each of its goods, by their id, where it is not that of the table. */
  marketGoodsInfoMap: Record<number, { changePer: number }>;
}

/** A caravan's task, as the server sends it. */
export interface CaravanEntry {
  /** Its row in `ShiChangTaskDefinition`. */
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

/** Tuning value: how much experience each level of the exchange shop takes. */
const EXCHANGE_LEVELS = 564;
/** Types of the market's tasks, and of their chests. */
const [TASKS, BOXES] = [7, 21];

/** Whether the product can be collected. */
export const isMade = ({ status, endTime }: ShiChangGoodsVo): boolean =>
  status > 0 || endTime * 1000 <= serverNow();

/** What was raised last: a workshop, or the warehouse. */
export interface Raised {
  /** The workshop; 0: the warehouse. */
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
  /** Rises when the whole market has been loaded again. */
  @watched update = 0;
  /** Rises when a workshop has begun a product, or one was collected. */
  @watched machupdate = 0;
  /**
   * The workshop or warehouse that was just raised. The town celebrates it, and the screen where it was raised
   * closes.
   */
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

  /** The server leaves out empty lists. */
  private keep(workshop: MarketBuilderVo): void {
    const { build, ids = [], goods = [] } = workshop;
    this.marketList[build] = { ...workshop, ids, goods };
  }

  /** The level of a workshop; 0 until the server has sent it. */
  levelOf(build: number): number {
    const workshop = this.marketList[build];
    return workshop ? ShiChangDefinition.instance.row(workshop.id).level : 0;
  }

  /** The product that a workshop is making, or has made, by a recipe. */
  getGongFangXX(build: number, recipe: number): ShiChangGoodsVo | undefined {
    return this.marketList[build]?.goods.find(({ id }) => Number(id) === Number(recipe));
  }

  /** Whether a workshop has a product to collect. */
  getGongFangReard(build: number): boolean {
    return !!this.marketList[build]?.goods.some(isMade);
  }

  /**
   * Whether the player has everything for the first recipe of a workshop. A recipe that takes nothing does not count:
   * it would call the player all the time.
   */
  canStart(build: number): boolean {
    const [recipe = 0] = this.marketList[build]?.ids ?? [];
    const price = recipe ? thingsOf(ShiChangDefinition.instance.row(recipe).produce_consume) : [];
    return price.length > 0 && price.every((thing) => isHeld(thing));
  }

  /** Whether a workshop has a next level, and the player has everything for it. */
  canRaise(build: number): boolean {
    const level = this.levelOf(build);
    const workshops = ShiChangDefinition.instance;
    return !!workshops.getVo1(build, level + 1) && isHeld(firstOf(workshops.getVo1(build, level)?.consume));
  }

  // Stalls

  /** All stalls that the server has sent, by their owner. The player's own is 0. */
  private readonly stalls: Record<number, MarketShopVo | undefined> = {};
  /** The owner of the open stall; 0 is the player. */
  wanjiaPid = 0;
  /** Id of the player's own stall; 0: none. */
  myShopId = 0;
  /** How often the player has shown their stall in the chat today. */
  @watched shareNum = 0;
  /** When the player last showed their stall, in ms of the server's clock. */
  @watched sharedAt = 0;

  /** The open stall. Undefined until the server has answered. */
  get shopList(): MarketShopVo | undefined {
    return this.stalls[this.wanjiaPid];
  }

  takeStall(owner: number | string, stall: MarketShopVo | undefined): void {
    const isOwn = Number(owner) === Number(RoleData.instance.pid);
    if (stall) this.stalls[isOwn ? 0 : Number(owner)] = stall;
  }

  /** Rises when somebody has sold at the player's stall. */
  @watched soldUpdate = 0;

  /** Whether others have sold at the player's stall since the player last read its log. */
  get hasSold(): boolean {
    return HongDianData.instance.getState(RedDot.marketLog) || !!RoleData.instance.isTrue35;
  }

  /** Whether the player's stall needs attention: it was not shown today, or somebody has sold there. */
  get stallNote(): boolean {
    return this.shareNum === 0 || this.hasSold;
  }

  /**
   * The level of the exchange shop, and the experience that the next one takes. At the top, `next` is what that level
   * took.
   */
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

  /** Ids of today's tasks; `rwList`: ids of the chests that were opened. */
  taskIds: number[] = [];
  rwList: number[] = [];
  /** When the tasks begin anew, in ms of the server's clock. */
  taskTime = 0;
  @watched taskupdate = 0;

  /** The chests that open for the points of the tasks. */
  get boxes() {
    return TaskBoxDefinition.instance.getVosByType(BOXES);
  }

  /** Today's tasks. */
  get tasks() {
    return TargetData.instance.setTask(TASKS).filter(({ taskId }) => this.taskIds.includes(taskId));
  }

  /** Whether a task or a chest can be claimed. */
  setNote(): boolean {
    const { market_point: points } = RoleData.instance;
    if (this.boxes.some(({ id, value }) => value <= points && !this.rwList.includes(id))) return true;
    return this.tasks.some(({ taskState }) => taskState === TaskState.claimable);
  }

  // Caravans

  /** The tasks of the caravans, by their index. */
  readonly RTaskList = new Map<number, ShiChangTaskVo>();
  /** When other tasks come, in ms of the server's clock. */
  RTaskRefreshTime = 0;
  /** Rises when there are other tasks, or one of them has changed. */
  @watched rTaskUpdate = 0;
  /** The task that the player has just taken on. */
  @watched rTaskChuLChange: { readonly index: number } | undefined;

  /**
   * Index of the task whose robbers the player has just beaten. The town shows its reward once the server has sent
   * the tasks.
   */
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

  /** Runs when the player has accepted a task, or paid to have it done. */
  takeOn(index: number, progress: Progress): void {
    const task = this.getMarketTask(index);
    if (!task) return;
    task.taskProcNum = progress;
    if (progress === Progress.paid || task.type === Caravan.delivery) task.taskStatus = 1;
    else task.taskEndTime = serverNow() + task.time * 1000;
    this.rTaskUpdate++;
    this.rTaskChuLChange = { index };
  }

  /** Runs when a caravan has paid its reward. */
  endTask(index: number): void {
    this.RTaskList.delete(Number(index));
    this.rTaskUpdate++;
  }

  /** Whether a delivery still asks for this item. */
  getTaskTipBol(itemId: number): boolean {
    return [...this.RTaskList.values()].some(
      ({ type, taskProcNum, consume }) =>
        type === Caravan.delivery && taskProcNum === Progress.open && thingsOf(consume)[0]?.itemId === itemId,
    );
  }
}
