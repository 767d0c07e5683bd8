import { Definition, reader } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';

/** What a pet of a quality gains from its cultivation. */
export class ShenChongPeiYuVo extends record({
  quality: num(),
  cultivate: num(),
  cultivate_cost: text(),
  /** 1: the last stage. */
  max_cultivate: num(),
  effect: text(),
}) {}

export class ShenChongPeiYuDefinition extends Definition<ShenChongPeiYuVo> {
  static get instance() {
    return reader(ShenChongPeiYuDefinition);
  }

  constructor() {
    super('pet_cultivate', ShenChongPeiYuVo, 'quality', 'cultivate');
  }

  /** The last stage of a quality; 1 when the table names none. */
  getMaxStage(quality: number): number {
    return this.rows.find((row) => row.quality === quality && row.max_cultivate === 1)?.cultivate ?? 1;
  }
}
