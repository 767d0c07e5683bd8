import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** The attributes of pets of one quality at a level. */
export class ShenChongLvVo extends record({
  quality: num(),
  level: num(),
  cost: num(),
  /** 1: the last level. */
  max_level: num(),
  effect: text(),
}) {}

export class ShenChongLvDefinition extends table('pet_level', ShenChongLvVo, 'level', 'quality') {
  declare static readonly instance: ShenChongLvDefinition;

  /** The last level of a quality; 1 if the table has none. */
  getMaxLevel(quality: number): number {
    return this.by('quality', quality).find((row) => row.max_level === 1)?.level ?? 1;
  }
}
