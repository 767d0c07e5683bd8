import { Data, watched } from '../../core/mvc/Data';
import { tuning } from '../../core/tables/ConfigDefinition';
import { only } from '../../core/util/only';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { EquipjewelDefinition, type EquipjewelVo } from './EquipjewelDefinition';
import type { Gem1956Param } from './GemEvents';

/** The holder of what no hero wears. */
const BAG = 0;
const HOLES = 4;
/** Tuning value: from so many gems on the player is reminded to merge them. */
const IDLE = 576;

/** So many gems become one of the next level. */
export const MERGED = 3;

type Holes = (EquipjewelVo | null)[];
const NOTHING_WORN: Readonly<Holes> = Array<null>(HOLES).fill(null);

/** What merging uses up, and what it makes; the least gems first. */
export interface MergePlan {
  spent: EquipjewelVo[];
  made: EquipjewelVo[];
}

/** How the player's gems are listed. */
export enum GemOrder {
  level = 0,
  type = 1,
}

/** The gems in the bag, and those that heroes wear. */
export class GemData extends Data {
  static get instance(): GemData {
    return only(GemData);
  }

  /** By their number in the table, then by who has them: 0 is the bag. */
  EquipjewelVos: Record<number, Record<number, EquipjewelVo>> = {};
  /** Numbers in the table by the ids that the server gives gems. */
  idList: Record<number, number | undefined> = {};

  // What the player has chosen; the server keeps it

  sortIdx = GemOrder.type;
  /** Merging all at once goes up to this level. */
  saveLv = 2;

  // Made anew by `updateAllList`

  /** The stacks in the bag, the highest level first. */
  readonly bagJewelList: EquipjewelVo[] = [];
  /** What heroes wear in their four holes. */
  onJewelList: Record<number, Holes | undefined> = {};
  /** How many there are of a gem, and how many of them heroes wear. */
  jewelNumList: Record<number, [all: number, worn: number] | undefined> = {};
  typeNums: Record<number, number | undefined> = {};
  /** The levels and the types of which there are any. */
  dataLt0: number[] = [];
  dataLt1: number[] = [];
  /** Gems in the bag that could become better ones. */
  idleNums = 0;

  /** Gems came, went or changed hands; the lists are right by the time anybody hears of it. */
  get Chaangeupdate(): number {
    return this._Chaangeupdate;
  }
  set Chaangeupdate(value: number) {
    this.updateAllList();
    this.changeValue('Chaangeupdate', '_Chaangeupdate', value);
  }
  private _Chaangeupdate = 0;
  /** Three gems have become one, of the kind `afterIdx`. */
  @watched update = 0;
  /** Many gems have been merged at once. */
  @watched effupdate = 0;
  /** A hero has put on a gem. */
  @watched effupdate1 = 0;
  /** What was merged last, by its number in the table. */
  afterIdx = 0;
  /** The screen for merging is open: places of heroes need not flash. */
  flag1 = false;

  /** Takes in how many of a gem its holder has now. Raise `Chaangeupdate` after the last one. */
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

  /** A hero puts a gem on. It comes from the bag or from another hero; what he wore there goes to the bag. */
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

  /** Copies of all that there are, by their number in the table and their holder. */
  private get all(): EquipjewelVo[] {
    const gems = Object.values(this.EquipjewelVos).flatMap((holders) => Object.values(holders));
    return gems.filter(({ num }) => num > 0).map(copyOf);
  }

  // What there is

  /** What a hero wears in his four holes. */
  getRoleGemList(hero: number): Holes {
    const worn = this.onJewelList[hero] ?? NOTHING_WORN;
    return worn.map((gem) => gem && copyOf(gem));
  }

  /** A gem that a hero wears, or for 0 its stack in the bag. */
  getGem(holder: number, id: number): EquipjewelVo | undefined {
    const gem = this.EquipjewelVos[id]?.[holder];
    return gem && copyOf(gem);
  }

  /** All of a type, except those of one hero; with a level only those of that level. */
  getGemsByType(type: number, except = 0, level = 0): EquipjewelVo[] {
    return this.all.filter(
      (gem) => gem.type === type && (!except || gem.s_heroId !== except) && (!level || gem.level === level),
    );
  }

  /** How many there are of a gem: all, those worn (1), those in the bag (2). */
  getGemNum(id: number, mode: 0 | 1 | 2 = 0): number {
    const [all, worn] = this.jewelNumList[id] ?? [0, 0];
    return [all, worn, all - worn][mode] ?? 0;
  }

  getGemTypeExist(hero: number, type: number): boolean {
    return !!this.onJewelList[hero]?.some((gem) => gem?.type === type);
  }

  /** By which id the server knows a gem. */
  getGemIdx(id: number): number | undefined {
    const known = Object.keys(this.idList).find((key) => this.idList[Number(key)] === id);
    return known === undefined ? undefined : Number(known);
  }

  // What merging would make

  /** All gems in the bag that can become better ones, up to a level. What is made on the way is used first. */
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

  /** One gem of the next level, made of this kind and of those below; nothing if there are too few. */
  getQuickMake(id: number): MergePlan | undefined {
    const gem = EquipjewelDefinition.instance.rowById(id);
    const next = gem && EquipjewelDefinition.instance.nextOf(gem);
    const spent: EquipjewelVo[] = [];
    return next && this.getEnough(gem, MERGED, spent) >= MERGED
      ? { spent, made: [counted(next, 1)] }
      : undefined;
  }

  /** How many of a gem there can be, with those that are made of lesser ones; `spent` takes in what that uses. */
  private getEnough(gem: EquipjewelVo, need: number, spent: EquipjewelVo[]): number {
    const idle = this.getGemNum(gem.id, 2);
    add(spent, gem, Math.min(idle, need));
    const below = EquipjewelDefinition.instance.belowOf(gem);
    if (idle >= need || !below) return idle;
    return idle + Math.floor(this.getEnough(below, MERGED * (need - idle), spent) / MERGED);
  }

  // What heroes could wear

  /** The best gems in the bag for a hero: better ones of the types that he wears, and others for his empty holes. */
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

  // What lights red dots

  /** There is a better gem of its type in the bag; for 0, something better for any hole of a hero. */
  setNote0(id: number, hero: number): boolean {
    if (!id) return this.getEquipGems(hero).length > 0;
    const gem = EquipjewelDefinition.instance.rowById(id);
    return this.bagJewelList.some(
      (other) => other.type === gem?.type && other.level > gem.level && isWearable(other),
    );
  }

  /** A worn gem and two from the bag could become a better one. */
  setNote1(id: number): boolean {
    return EquipjewelDefinition.instance.rowById(id)?.max_level !== 1 && this.getGemNum(id, 2) >= 2;
  }

  /** Many gems wait to be merged, and some of them can be. */
  setNote2(): boolean {
    const canMerge = ({ num, max_level }: EquipjewelVo) => num >= MERGED && max_level !== 1;
    return this.idleNums >= tuning(IDLE) && this.bagJewelList.some(canMerge);
  }

  /** Something can be done with the gems of a hero. */
  setNoteAll(hero: number): boolean {
    return this.setNote0(0, hero) || !!this.onJewelList[hero]?.some((gem) => gem && this.setNote1(gem.id));
  }
}

/** The player's level is high enough for a gem. */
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
