import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** The numbers of the towers. Each belongs to the country with the same number. */
export const TOWERS = [1, 2, 3, 4];
/** Every fifth floor is a milestone with a chest. Above the first few of them, it also has a lord's seat. */
export const MILESTONE = 5;
/** The number in `TaskBoxDefinition` of the gifts for floors cleared in all towers. */
export const GIFTS = 20;

/** A floor of a tower. */
export class TowerVo extends record({
  id: num(),
  type: num(),
  /** The number of the floor, from 1. */
  level: num(),
  monster_group: num(),
  /** 1: the line-up shows all monsters. Otherwise it shows only their leader. */
  show_type: num(),
  map_pic: num(),
  /** The reward for a victory, and the contents of a milestone's chest. */
  reward: text(),
  boss_reward: text(),
  /** The reward for a sweep. Floors without one cannot be swept. */
  sd_reward: text(),
  /** How many heroes may fight, and how many of them must be from the tower's country. */
  pre_type: num(),
  country_num: num(),
  /** How many floors must be cleared in all towers before this one. */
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

  /** The floors that can be swept up to a cleared floor, the highest first, and then the next ones to come. */
  getCleanArr(tower: number, cleared: number): TowerVo[] {
    const floors = this.getType(tower).filter(({ sd_reward }) => sd_reward);
    const next = floors.filter(({ level }) => level > cleared && level <= cleared + MILESTONE);
    return [...floors.filter(({ level }) => level <= cleared).reverse(), ...next];
  }
}

/** A lord's seat on a floor of a tower. */
export class TowerLordVo extends record({
  type: num(),
  /** The floor of the seat. */
  need_level: num(),
  /** The daily reward for the holder. */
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
