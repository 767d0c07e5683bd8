import { initObject } from '../../core/tables/record';
import { serverNow } from '../../core/time/serverNow';
import { HaiYuWfDefinition, HaiYuWfVo, SHARED } from './HaiYuDefinition';

/** One place looks the same whatever lies there. */
const SIGHT = { place: 2, clip: 'gudingkuangdong' };

export enum IslandState {
  idle = 0,
  /** Its reward waits. */
  explored = 1,
  done = 2,
  running = 3,
  /** The time is over, and how far the heroes have got is to be seen. */
  over = 4,
  /** A shared island that nobody has woken yet. */
  asleep = 5,
  gathering = 6,
}

/** How an island stands, as the server tells. */
export interface IslandEntry {
  islandId: number;
  taskType?: IslandState;
  /** A moment of the server's clock. */
  endTime?: number;
  heroPids?: number[];
  inPid?: number[];
  percentage?: number;
  oldPercentage?: number;
  islandTime?: number;
}

/** An island on the player's way, or one where he helps. */
export class Island extends HaiYuWfVo {
  /** The place where it lies. */
  posID = 0;
  taskType = IslandState.idle;
  endTime = 0;
  /** The heroes on it, by their own ids. */
  heroPids: number[] = [];
  /** Who explores a shared one, its host first. */
  inPid: number[] = [];
  /** How far it is explored, and how far it will be by those who are on it. */
  percentage = 0;
  oldPercentage = 0;
  /** How long it takes, in ms. */
  islandTime = 0;

  static of(entry: IslandEntry, posID: number): Island {
    const island = new Island();
    initObject(island, HaiYuWfDefinition.instance.row(entry.islandId));
    initObject(island, entry);
    island.posID = Number(posID);
    return island;
  }

  get isShared(): boolean {
    return this.type === SHARED;
  }

  /** The server need not be asked to know that the time is over. */
  get state(): IslandState {
    const isOver = this.taskType === IslandState.running && !this.isShared && this.endTime <= serverNow();
    return isOver ? IslandState.over : this.taskType;
  }

  /** Whether something waits there for the player. */
  get waits(): boolean {
    return this.state === IslandState.explored || this.state === IslandState.over;
  }

  /** The clip that shows it. */
  get look(): string {
    return this.posID === SIGHT.place ? SIGHT.clip : this.pic;
  }

  get title(): string {
    return `${this.name} Lv.${this.island_level}`;
  }
}
