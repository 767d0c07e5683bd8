import { Data, watched } from '../../core/mvc/Data';
import { tuning } from '../../core/tables/ConfigDefinition';
import { only } from '../../core/util/only';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { EquipjewelDefinition, type EquipjewelVo } from './EquipjewelDefinition';
import type { Gem1956Param } from './GemEvents';

/** The holder id of gems that no hero wears. */
const BAG = 0;
const HOLES = 4;
/** Tuning value: from this many gems on, a red dot reminds the player to merge them. */
const IDLE = 576;

/** How many gems merge into one of the next level. */
export const MERGED = 3;

type Holes = (EquipjewelVo | null)[];
const NOTHING_WORN: Readonly<Holes> = Array<null>(HOLES).fill(null);

/** The gems that merging uses up, and those that it makes. The lowest come first. */
export interface MergePlan {
  spent: EquipjewelVo[];
  made: EquipjewelVo[];
}

/** How the list of gems is grouped. */
export enum GemOrder {
  level = 0,
  type = 1,
}

/** The player's gems, in the bag and on heroes. */
export class GemData extends Data {
  static get instance(): GemData {
    return only(GemData);
  }

  /** The gems by table id, then by holder: a hero, or 0 for the bag. */
  EquipjewelVos: Record<number, Record<number, EquipjewelVo>> = {};
  /** Table ids of gems by the server's ids. */
  idList: Record<number, number | undefined> = {};

  // Settings that the server keeps

  sortIdx = GemOrder.type;
  /** Merging all gems at once stops at this level. */
  saveLv = 2;

  // Rebuilt by `updateAllList`

  /** The stacks in the bag, the highest level first. */
  readonly bagJewelList: EquipjewelVo[] = [];
  /** The gems in the four holes of each hero. */
  onJewelList: Record<number, Holes | undefined> = {};
  /** By table id: how many the player has, and how many of them heroes wear. */
  jewelNumList: Record<number, [all: number, worn: number] | undefined> = {};
  typeNums: Record<number, number | undefined> = {};
  /** The levels and the types of the player's gems. */
  dataLt0: number[] = [];
  dataLt1: number[] = [];
  /** The number of gems in the bag that are not the best of their type. */
  idleNums = 0;

  /** Rises when gems were gained, lost or moved to another hero. The lists are already up to date when watchers run. */
  get Chaangeupdate(): number {
    return this._Chaangeupdate;
  }
  set Chaangeupdate(value: number) {
    this.updateAllList();
    this.changeValue('Chaangeupdate', '_Chaangeupdate', value);
  }
  private _Chaangeupdate = 0;
  /** Rises when three gems have merged into one, `afterIdx`. */
  @watched update = 0;
  /** Rises when many gems were merged at once. */
  @watched effupdate = 0;
  /** Rises when a hero has put on a gem. */
  @watched effupdate1 = 0;
  /** Table id of the gem that was merged last. */
  afterIdx = 0;
  /** Whether the popup for merging is open. The places of heroes do not flash meanwhile. */
  flag1 = false;

  /** Stores how many of a gem its holder has now. Raise `Chaangeupdate` after the last one. */
  updateEquipjewelVos(gem: EquipjewelVo, count = 0): void {
    const { id, s_heroId, s_Id } = gem;
    if (count) {
      this.EquipjewelVos[id] = { ...this.EquipjewelVos[id], [s_heroId]: gem };
      this.idList[s_Id] ??= id;
      return;
    }
    const holders = this.EquipjewelVos[id];
    if (!holders) return;
    delete holders[s_heroId];
    if (Object.keys(holders).length > 0) return;
    delete this.EquipjewelVos[id];
    for (const [known, gemId] of Object.entries(this.idList)) {
      if (gemId === id) delete this.idList[Number(known)];
    }
  }

  /** Puts a gem on a hero, from the bag or from another hero. The gem that it replaces goes to the bag. */
  wear({ heroPid, jewelPid, hole, oldHeroPid }: Gem1956Param): void {
    const id = this.idList[jewelPid];
    if (!id) return;
    const worn = Object.values(this.EquipjewelVos).flatMap((holders) => holders[heroPid] ?? []);
    for (const gem of [...worn.filter((one) => one.s_hole === hole), this.EquipjewelVos[id]?.[oldHeroPid]]) {
      if (gem && gem.s_heroId !== BAG) this.takeOff(gem);
    }
    this.putInBag(id, jewelPid, -1);
    const gem = EquipjewelDefinition.instance.getVoById(id);
    this.updateEquipjewelVos(Object.assign(gem, { s_Id: jewelPid, s_heroId: heroPid, s_hole: hole }), 1);
  }

  private takeOff(gem: EquipjewelVo): void {
    this.putInBag(gem.id, gem.s_Id, 1);
    this.updateEquipjewelVos(gem);
  }

  private putInBag(id: number, s_Id: number, more: number): void {
    const stack = this.EquipjewelVos[id]?.[BAG];
    const num = Math.max(0, (stack?.num ?? 0) + more);
    const gem = stack ?? Object.assign(EquipjewelDefinition.instance.getVoById(id), { s_Id });
    this.updateEquipjewelVos(Object.assign(gem, { num }), num);
  }

  updateAllList(): void {
    this.bagJewelList.length = 0;
    this.onJewelList = {};
    this.jewelNumList = {};
    this.typeNums = {};
    this.idleNums = 0;
    const levels = new Set<number>();
    const types = new Set<number>();
    for (const gem of this.all) {
      const { id, num, type, level, s_heroId, s_hole } = gem;
      const isWorn = s_heroId !== BAG;
      if (isWorn) {
        this.onJewelList[s_heroId] ??= [...NOTHING_WORN];
        this.onJewelList[s_heroId][s_hole - 1] = gem;
      } else {
        this.bagJewelList.push(gem);
        if (gem.max_level !== 1) this.idleNums += num;
      }
      const [all, worn] = this.jewelNumList[id] ?? [0, 0];
      this.jewelNumList[id] = [all + num, worn + (isWorn ? 1 : 0)];
      this.typeNums[type] = (this.typeNums[type] ?? 0) + num;
      levels.add(level);
      types.add(type);
    }
    this.dataLt0 = [...levels].sort((a, b) => a - b);
    this.dataLt1 = [...types].sort((a, b) => a - b);
    this.bagJewelList.sort((a, b) => b.level - a.level);
    HongDianData.instance.update++;
  }

  /** Copies of all gems, sorted by table id and holder. */
  private get all(): EquipjewelVo[] {
    const gems = Object.values(this.EquipjewelVos).flatMap((holders) => Object.values(holders));
    return gems.filter(({ num }) => num > 0).map(copyOf);
  }

  // Queries

  /** The gems in the four holes of a hero. */
  getRoleGemList(hero: number): Holes {
    const worn = this.onJewelList[hero] ?? NOTHING_WORN;
    return worn.map((gem) => gem && copyOf(gem));
  }

  /** The gem that a hero wears, or its stack in the bag if `holder` is 0. */
  getGem(holder: number, id: number): EquipjewelVo | undefined {
    const gem = this.EquipjewelVos[id]?.[holder];
    return gem && copyOf(gem);
  }

  /** All gems of a type, and of a level if one is given. Leaves out those of the hero `except`. */
  getGemsByType(type: number, except = 0, level = 0): EquipjewelVo[] {
    return this.all.filter(
      (gem) => gem.type === type && (!except || gem.s_heroId !== except) && (!level || gem.level === level),
    );
  }

  /** The number of gems with this table id: all (0), worn (1), or in the bag (2). */
  getGemNum(id: number, mode: 0 | 1 | 2 = 0): number {
    const [all, worn] = this.jewelNumList[id] ?? [0, 0];
    return [all, worn, all - worn][mode] ?? 0;
  }

  getGemTypeExist(hero: number, type: number): boolean {
    return !!this.onJewelList[hero]?.some((gem) => gem?.type === type);
  }

  /** The server's id for the gem with this table id. */
  getGemIdx(id: number): number | undefined {
    const known = Object.keys(this.idList).find((key) => this.idList[Number(key)] === id);
    return known === undefined ? undefined : Number(known);
  }

  // Merging

  /** Plans to merge all gems in the bag up to a level. Gems that are made on the way are used first. */
  getUnityGems(level: number): MergePlan {
    const plan: MergePlan = { spent: [], made: [] };
    let made = 0;
    for (const gem of EquipjewelDefinition.instance.rows) {
      const merges = gem.level < level && !!EquipjewelDefinition.instance.nextOf(gem);
      const all = made + this.getGemNum(gem.id, 2);
      const used = merges ? all - (all % MERGED) : 0;
      add(plan.spent, gem, used - Math.min(made, used));
      add(plan.made, gem, made - Math.min(made, used));
      made = used / MERGED;
    }
    return plan;
  }

  /** Plans one gem of the next level, from this gem and lower ones. Undefined if there are too few. */
  getQuickMake(id: number): MergePlan | undefined {
    const gem = EquipjewelDefinition.instance.rowById(id);
    const next = gem && EquipjewelDefinition.instance.nextOf(gem);
    const spent: EquipjewelVo[] = [];
    return next && this.getEnough(gem, MERGED, spent) >= MERGED
      ? { spent, made: [counted(next, 1)] }
      : undefined;
  }

  /** How many of a gem the player can get, also by merging lower ones. Adds what that uses up to `spent`. */
  private getEnough(gem: EquipjewelVo, need: number, spent: EquipjewelVo[]): number {
    const idle = this.getGemNum(gem.id, 2);
    add(spent, gem, Math.min(idle, need));
    const below = EquipjewelDefinition.instance.belowOf(gem);
    if (idle >= need || !below) return idle;
    return idle + Math.floor(this.getEnough(below, MERGED * (need - idle), spent) / MERGED);
  }

  // Wearing the best gems

  /** The best gems in the bag for a hero: better ones of the worn types, and new types for empty holes. */
  getEquipGems(hero: number): Gem1956Param[] {
    const holes = this.onJewelList[hero] ?? NOTHING_WORN;
    const types = new Set(holes.map((gem) => gem?.type));
    const wearable = this.bagJewelList.filter(isWearable);
    return holes.flatMap((worn, i) => {
      const better = worn
        ? wearable.find((gem) => gem.type === worn.type && gem.level > worn.level)
        : wearable.find((gem) => !types.has(gem.type));
      if (!better) return [];
      types.add(better.type);
      return { heroPid: hero, jewelPid: better.s_Id, hole: i + 1, oldHeroPid: 0 };
    });
  }

  // Rules for red dots

  /** Whether the bag has a better gem of the same type. With an `id` of 0, a better one for any hole of the hero. */
  setNote0(id: number, hero: number): boolean {
    if (!id) return this.getEquipGems(hero).length > 0;
    const gem = EquipjewelDefinition.instance.rowById(id);
    return this.bagJewelList.some(
      (other) => other.type === gem?.type && other.level > gem.level && isWearable(other),
    );
  }

  /** Whether a worn gem could be merged with two from the bag. */
  setNote1(id: number): boolean {
    return EquipjewelDefinition.instance.rowById(id)?.max_level !== 1 && this.getGemNum(id, 2) >= 2;
  }

  /** Whether the bag has many gems, and some of them can be merged. */
  setNote2(): boolean {
    const canMerge = ({ num, max_level }: EquipjewelVo) => num >= MERGED && max_level !== 1;
    return this.idleNums >= tuning(IDLE) && this.bagJewelList.some(canMerge);
  }

  /** Whether any gem of a hero can be replaced by a better one or merged. */
  setNoteAll(hero: number): boolean {
    return this.setNote0(0, hero) || !!this.onJewelList[hero]?.some((gem) => gem && this.setNote1(gem.id));
  }
}

/** Whether the player's level allows the gem. */
export const isWearable = ({ lord_level }: EquipjewelVo): boolean => lord_level <= RoleData.instance.level;

const counted = ({ id }: EquipjewelVo, num: number) =>
  Object.assign(EquipjewelDefinition.instance.getVoById(id), { num });

function add(gems: EquipjewelVo[], gem: EquipjewelVo, num: number): void {
  if (num > 0) gems.push(counted(gem, num));
}

function copyOf(gem: EquipjewelVo): EquipjewelVo {
  const { s_Id, s_bagType, s_heroId, s_hole, num } = gem;
  const copy = EquipjewelDefinition.instance.getVoById(gem.id);
  return Object.assign(copy, { s_Id, s_bagType, s_heroId, s_hole, num });
}
