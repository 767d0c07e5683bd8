import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** The bonus for each pet of a complete group, once all of them have reached `level`. */
export class ShenChongGuWuVo extends record({
  /** The grade of the bonus, counted from 1. */
  id: num(),
  level: num(),
  /** 1: the last grade. */
  max_level: num(),
  inspire: text(),
}) {}

export class ShenChongGuWuDefinition extends table('pet_inspire', ShenChongGuWuVo, 'id') {}
