import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** Each tower is of a country, and has its number. */
export const TOWERS = [1, 2, 3, 4];
/** Every so many floors there is a chest, and above the first few of them a seat for a lord. */
export const MILESTONE = 5;
/** The gifts for floors cleared in all towers, among the chests of `TaskBoxDefinition`. */
export const GIFTS = 20;

/** A floor of a tower. */
export class TowerVo extends record({
  id: num(),
  type: num(),
  /** Which floor it is, from 1. */
  level: num(),
  monster_group: num(),
  /** 1: the monsters show before the fight, else only their leader. */
  show_type: num(),
  map_pic: num(),
  /** What a victory brings, and what lies in the chest of a milestone. */
  reward: text(),
  boss_reward: text(),
  /** What a sweep brings; floors without it cannot be swept. */
  sd_reward: text(),
  /** So many heroes may fight, and so many must be of the tower's country. */
  pre_type: num(),
  country_num: num(),
  /** So many floors must be cleared in all towers before. */
  need_floor: num(),
}) {}

/** The floors of all towers, by floor and tower. */
export class TowerDefinition extends table('stage_tower', TowerVo, 'level', 'type') {
  declare static readonly instance: TowerDefinition;

  /** The floors of a tower, from the lowest up. */
  getType(tower: number): TowerVo[] {
    return [...this.by('type', tower)].sort((a, b) => a.level - b.level);
  }

  heightOf(tower: number): number {
    return this.by('type', tower).length;
  }

  /** What can be swept up to a cleared floor, the highest first, and what the next few floors will add to it. */
  getCleanArr(tower: number, cleared: number): TowerVo[] {
    const floors = this.getType(tower).filter(({ sd_reward }) => sd_reward);
    const next = floors.filter(({ level }) => level > cleared && level <= cleared + MILESTONE);
    return [...floors.filter(({ level }) => level <= cleared).reverse(), ...next];
  }
}

/** A seat on a floor of a tower: who holds it is a lord. */
export class TowerLordVo extends record({
  type: num(),
  /** Its floor. */
  need_level: num(),
  /** What it brings each day. */
  reward: text(),
}) {}

/** The seats of all towers, by floor and tower. */
export class TowerLordDefinition extends table('stage_tower_lord', TowerLordVo, 'need_level', 'type') {
  declare static readonly instance: TowerLordDefinition;

  /** The seats of a tower, the highest first. */
  getList(tower: number): TowerLordVo[] {
    return [...this.by('type', tower)].sort((a, b) => b.need_level - a.need_level);
  }
}
