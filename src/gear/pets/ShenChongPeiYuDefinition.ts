import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** The attributes that pets of one quality gain at a stage of cultivation. */
export class ShenChongPeiYuVo extends record({
  quality: num(),
  cultivate: num(),
  cultivate_cost: text(),
  /** 1: the last stage. */
  max_cultivate: num(),
  effect: text(),
}) {}

export class ShenChongPeiYuDefinition extends table(
  'pet_cultivate',
  ShenChongPeiYuVo,
  'quality',
  'cultivate',
) {
  declare static readonly instance: ShenChongPeiYuDefinition;

  /** The last stage of a quality; 1 if the table has none. */
  getMaxStage(quality: number): number {
    return this.by('quality', quality).find((row) => row.max_cultivate === 1)?.cultivate ?? 1;
  }
}
