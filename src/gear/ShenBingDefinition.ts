import { reader, Table } from '../core/tables/Definition';
import { num, record } from '../core/tables/record';

/** A famed weapon at one level. */
export class ShenBingVo extends record({
  id: num(),
  type: num(),
  /** The level. */
  star: num(),
  /** 1: the last level of its type. */
  star_max: num(),
}) {}

/** The levels of the famed weapons, by type and level. */
export class ShenBingDefinition extends Table<ShenBingVo> {
  static get instance() {
    return reader(ShenBingDefinition);
  }

  constructor() {
    super('hero_mq', ShenBingVo, 'type', 'star');
  }

  /** The highest level of a type. */
  getMaxLevel(type: number): number | undefined {
    return this.rows.find((row) => row.star_max === 1 && row.type === Number(type))?.star;
  }
}
