import { table } from '../core/tables/Definition';
import { num, record } from '../core/tables/record';

/** A level of the bond skills. */
export class JiBanSkillLvVo extends record({
  id: num(),
  skill_level: num(),
  /** Needed to leave the level. */
  exp: num(),
  /** 1: the highest level. */
  max_level: num(),
}) {}

/** The levels of the bond skills. */
export class JiBanSkillLvDefinition extends table('yoke_skill_level', JiBanSkillLvVo, 'skill_level') {
  declare static readonly instance: JiBanSkillLvDefinition;

  /** 0 as long as there are no levels. */
  get maxLevel(): number {
    return this.rows.find((row) => row.max_level === 1)?.skill_level ?? 0;
  }

  /** What a bond grows by. One that was never raised goes by the first level where the table has none before it. */
  growth(level: number): Readonly<JiBanSkillLvVo> {
    return this.list[level] ?? this.row(1);
  }
}
