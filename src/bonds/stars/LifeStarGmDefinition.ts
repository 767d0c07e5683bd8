import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** What a hero gains when all his life stars have reached a level. */
export class LifeStarGmVo extends record({
  id: num(),
  level: num(),
  /** 1: the highest. */
  max_level: num(),
  /** Percentages. */
  effect: text(),
}) {}

/** All levels of that resonance. */
export class LifeStarGmDefinition extends table('hero_fate_resonate', LifeStarGmVo, 'id') {
  declare static readonly instance: LifeStarGmDefinition;

  getMaxLevel(): number {
    return this.rows.find((row) => row.max_level === 1)?.id ?? 0;
  }
}
