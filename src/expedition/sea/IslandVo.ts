import { initObject } from '../../core/tables/record';
import { serverNow } from '../../core/time/serverNow';
import { HaiYuWfDefinition, HaiYuWfVo, SHARED } from './HaiYuDefinition';

/** On this place, every island shows the same clip. */
const SIGHT = { place: 2, clip: 'gudingkuangdong' };

export enum IslandState {
  idle = 0,
  /** The reward waits. */
  explored = 1,
  done = 2,
  running = 3,
  /** The time is over, but the player has not seen the result yet. */
  over = 4,
  /** A shared island that nobody has woken yet. */
  asleep = 5,
  gathering = 6,
}

/** An island as the server sends it. */
export interface IslandEntry {
  islandId: number;
  taskType?: IslandState;
  /** When the heroes' time is over, in ms of the server's clock. */
  endTime?: number;
  heroPids?: number[];
  inPid?: number[];
  percentage?: number;
  oldPercentage?: number;
  islandTime?: number;
}

/** An island in the player's sea, or another player's shared island. */
export class Island extends HaiYuWfVo {
  /** The place where it lies. */
  posID = 0;
  taskType = IslandState.idle;
  endTime = 0;
  /** The heroes on the island, by `HeroVo.id`. */
  heroPids: number[] = [];
  /** The players on a shared island. The owner comes first. */
  inPid: number[] = [];
  /** How far the island is explored, and how far the heroes on it will get. */
  percentage = 0;
  oldPercentage = 0;
  /** How long the exploration takes, in ms. */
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

  /** The current state. It changes to `over` by the clock, without a new answer. */
  get state(): IslandState {
    const isOver = this.taskType === IslandState.running && !this.isShared && this.endTime <= serverNow();
    return isOver ? IslandState.over : this.taskType;
  }

  /** Whether a result or a reward waits on the island. */
  get waits(): boolean {
    return this.state === IslandState.explored || this.state === IslandState.over;
  }

  /** The island's clip. */
  get look(): string {
    return this.posID === SIGHT.place ? SIGHT.clip : this.pic;
  }

  get title(): string {
    return `${this.name} Lv.${this.island_level}`;
  }
}
