import { table } from '../core/tables/Definition';
import { num, record } from '../core/tables/record';

/** A level of a bond, and of its heroes' bond skill. */
export class JiBanSkillLvVo extends record({
  id: num(),
  skill_level: num(),
  /** Experience needed for the next level. */
  exp: num(),
  /** 1 for the highest level. */
  max_level: num(),
}) {}

/** The levels of the bonds. */
export class JiBanSkillLvDefinition extends table('yoke_skill_level', JiBanSkillLvVo, 'skill_level') {
  declare static readonly instance: JiBanSkillLvDefinition;

  /** The highest level. 0 if the table is empty. */
  get maxLevel(): number {
    return this.rows.find((row) => row.max_level === 1)?.skill_level ?? 0;
  }

  /** The row of a level. A bond that was never raised has level 0; if the table lacks it, level 1 is used. */
  growth(level: number): Readonly<JiBanSkillLvVo> {
    return this.list[level] ?? this.row(1);
  }
}
