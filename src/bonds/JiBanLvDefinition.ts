import { table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';

/** A level of the garden. */
export class JiBanLvVo extends record({
  id: num(),
  level: num(),
  /** Needed to leave the level. */
  exp: num(),
  /** Not 0: the highest level. */
  max_level: num(),
  /** The gift for reaching it. */
  reward: text(),
}) {}

export class JiBanLvDefinition extends table('yoke_garden', JiBanLvVo, 'level') {
  declare static readonly instance: JiBanLvDefinition;

  /** The levels that come with a gift: nobody has to reach the first. */
  get gifts(): JiBanLvVo[] {
    return this.rows.filter(({ level }) => level > 1);
  }

  /** What is needed to leave a level; the highest shows what led to it. */
  need(level: number): number {
    return this.row(this.row(level).max_level ? level - 1 : level).exp;
  }
}
