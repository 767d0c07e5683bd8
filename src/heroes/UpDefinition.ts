import { table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';

/** A level that heroes of one quality can reach. */
export class UpVo extends record({
  level: num(),
  /** Hero experience needed to leave the level. */
  exp: num(),
  quality: num(),
  /** Attributes at this level: attack, defence and health come first. */
  level_effect: text(),
  /** Attributes gained by the breakthrough at this level. */
  evolve_effect: text(),
  /** Cost of the breakthrough for heroes of each country, as "country,rewards|country,rewards". */
  evolve_cost: text(),
  /** 1: the hero must break through before it can rise further. */
  evolve: num(),
  /** 1: the last level of the quality. */
  max_level: num(),
}) {}

/** The levels of heroes, by level and quality. */
export class UpDefinition extends table('hero_level_exp', UpVo, 'level', 'quality') {
  declare static readonly instance: UpDefinition;

  /** The highest level of a quality. */
  getMaxLevel(quality: number): number | undefined {
    return this.by('quality', Number(quality)).find((row) => row.max_level === 1)?.level;
  }
}
