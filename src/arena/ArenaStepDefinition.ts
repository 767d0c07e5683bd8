import { type Key, table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';

/** A grade of the graded arena. */
export class ArenaStepVo extends record({
  id: num(),
  /** So many slots for stars. */
  star: num(),
  /** The points that fill it. */
  point_max: num(),
  name: text(),
  pic: num(),
  reward: text(),
}) {}

export class ArenaStepDefinition extends table('wf_jjc_dw', ArenaStepVo, 'id') {
  declare static readonly instance: ArenaStepDefinition;

  /** The highest first. */
  get grades(): readonly ArenaStepVo[] {
    return [...this.rows].reverse();
  }

  /** There is no player without a grade: whoever has none that the table knows stands in its highest. */
  override row(id: Key): Readonly<ArenaStepVo> {
    return this.list[id] ?? this.grades[0] ?? new ArenaStepVo();
  }
}
