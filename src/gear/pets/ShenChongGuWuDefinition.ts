import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** What a complete group gives each of its pets, as soon as all of them have reached a level. */
export class ShenChongGuWuVo extends record({
  /** The grade, from 1 on. */
  id: num(),
  level: num(),
  /** 1: the last grade. */
  max_level: num(),
  inspire: text(),
}) {}

export class ShenChongGuWuDefinition extends table('pet_inspire', ShenChongGuWuVo, 'id') {}
