import { table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';

/** A workshop at one level: what it can make from then on, and what the next level costs. */
export class ShiChangVo extends record({
  id: num(),
  name: text(),
  /** Id of the workshop, 101 to 109. */
  build: num(),
  level: num(),
  /**
   * The product. Rows of one workshop with the same type make the same thing, with a better chance of the rare one at
   * each level.
   */
  type: num(),
  /** Price of the next level. */
  consume: text(),
  /** What one production takes. */
  produce_consume: text(),
  /** How long one production takes, in seconds. */
  produce_time: num(),
  reward: text(),
  /** The chance of the rare product, in hundredths of a percent. */
  probability: num(),
  rare_reward: text(),
  /** Description, with a placeholder for the chance. */
  intro: text(),
}) {}

export class ShiChangDefinition extends table('market_build', ShiChangVo, 'id') {
  declare static readonly instance: ShiChangDefinition;

  /** The row of a workshop at a level. Undefined when there is no such level. */
  getVo1(build: number, level: number): ShiChangVo | undefined {
    return this.by('build', build)
      .filter((row) => row.level === level)
      .pop();
  }
}
