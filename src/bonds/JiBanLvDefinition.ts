import { table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';

/** A level of the garden. */
export class JiBanLvVo extends record({
  id: num(),
  level: num(),
  /** Experience needed for the next level. */
  exp: num(),
  /** Not 0 for the highest level. */
  max_level: num(),
  /** The gift for reaching the level. */
  reward: text(),
}) {}

export class JiBanLvDefinition extends table('yoke_garden', JiBanLvVo, 'level') {
  declare static readonly instance: JiBanLvDefinition;

  /** The levels with a gift. The first level has none, because every garden starts there. */
  get gifts(): JiBanLvVo[] {
    return this.rows.filter(({ level }) => level > 1);
  }

  /** Experience needed for the next level. The highest level shows that of the level before. */
  need(level: number): number {
    return this.row(this.row(level).max_level ? level - 1 : level).exp;
  }
}
