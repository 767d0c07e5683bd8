import { type Key, table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';

/** A grade of the graded arena. */
export class ArenaStepVo extends record({
  id: num(),
  /** How many slots for stars the grade has. */
  star: num(),
  /** Points that make one star. */
  point_max: num(),
  name: text(),
  pic: num(),
  reward: text(),
}) {}

export class ArenaStepDefinition extends table('wf_jjc_dw', ArenaStepVo, 'id') {
  declare static readonly instance: ArenaStepDefinition;

  /** All grades, the highest first. */
  get grades(): readonly ArenaStepVo[] {
    return [...this.rows].reverse();
  }

  /** The row of a grade. An unknown grade counts as the highest one. */
  override row(id: Key): Readonly<ArenaStepVo> {
    return this.list[id] ?? this.grades[0] ?? new ArenaStepVo();
  }
}
