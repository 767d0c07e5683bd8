import { table } from '../core/tables/Definition';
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
export class ShenBingDefinition extends table('hero_mq', ShenBingVo, 'type', 'star') {
  declare static readonly instance: ShenBingDefinition;

  /** The highest level of a type. */
  getMaxLevel(type: number): number | undefined {
    return this.by('type', Number(type)).find((row) => row.star_max === 1)?.star;
  }
}
