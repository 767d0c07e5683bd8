import { table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';

/** A workshop at one level: what it makes from then on, and what the next level costs. */
export class ShiChangVo extends record({
  id: num(),
  name: text(),
  /** The workshop, 101 to 109. */
  build: num(),
  level: num(),
  /** Rows of one workshop and type make the same product, at better and better chances for the rare one. */
  type: num(),
  /** What it costs to get from this level to the next. */
  consume: text(),
  /** What one production takes. */
  produce_consume: text(),
  /** How long one takes, in s. */
  produce_time: num(),
  reward: text(),
  /** The chance of the rare product, in hundredths of a percent. */
  probability: num(),
  rare_reward: text(),
  /** With a place for the chance. */
  intro: text(),
}) {}

export class ShiChangDefinition extends table('market_build', ShiChangVo, 'id') {
  declare static readonly instance: ShiChangDefinition;

  /** A workshop at a level, if there is such a level. */
  getVo1(build: number, level: number): ShiChangVo | undefined {
    return this.by('build', build)
      .filter((row) => row.level === level)
      .pop();
  }
}
