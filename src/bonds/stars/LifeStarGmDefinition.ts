import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** The resonance of a hero's life stars: the bonus when all of them have reached a level. */
export class LifeStarGmVo extends record({
  id: num(),
  level: num(),
  /** 1 for the highest level. */
  max_level: num(),
  /** Attributes, in hundredths of a percent. */
  effect: text(),
}) {}

/** The levels of the resonance. */
export class LifeStarGmDefinition extends table('hero_fate_resonate', LifeStarGmVo, 'id') {
  declare static readonly instance: LifeStarGmDefinition;

  getMaxLevel(): number {
    return this.rows.find((row) => row.max_level === 1)?.id ?? 0;
  }
}
