import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';
import { HongDianData } from '../../mainscreen/HongDianData';
import { EquipjewelDefinition, type EquipjewelVo } from './EquipjewelDefinition';

/** The holder of what no hero wears. */
const BAG = 0;
const HOLES = 4;

type Holes = (EquipjewelVo | null)[];

/** The gems in the bag, and those that heroes wear. */
export class GemData extends Data {
  static get instance(): GemData {
    return only(GemData);
  }

  /** By their number in the table, then by who has them: 0 is the bag. */
  EquipjewelVos: Record<number, Record<number, EquipjewelVo>> = {};
  /** Numbers in the table by the ids that the server gives gems. */
  idList: Record<number, number | undefined> = {};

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
  @watched update = 0;
  @watched effupdate = 0;
  @watched effupdate1 = 0;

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

  /** Another login, maybe another player: his gems are about to come. */
  forget(): void {
    this.EquipjewelVos = {};
    this.idList = {};
    this.Chaangeupdate++;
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
        this.onJewelList[s_heroId] ??= Array<null>(HOLES).fill(null);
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
    const worn = this.onJewelList[hero] ?? Array<null>(HOLES).fill(null);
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
}

function copyOf(gem: EquipjewelVo): EquipjewelVo {
  const { s_Id, s_bagType, s_heroId, s_hole, num } = gem;
  const copy = EquipjewelDefinition.instance.getVoById(gem.id);
  return Object.assign(copy, { s_Id, s_bagType, s_heroId, s_hole, num });
}
