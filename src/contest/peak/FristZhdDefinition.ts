import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A rank of the peak contest: everybody with so many points has it. */
export class FristZhdVo extends record({
  id: num(),
  segment_name: text(),
  score_min: num(),
  score_max: num(),
  sign: num(),
  /** Its badge, on the contest's own sheet. */
  picture: text(),
  /** 1: the top rank, which has no end. */
  max_segment: num(),
}) {}

/** The ranks of the peak contest. */
export class FristZhdDefinition extends table('hd_peakedness', FristZhdVo, 'id') {
  declare static readonly instance: FristZhdDefinition;

  rankOf(points: number): Readonly<FristZhdVo> | undefined {
    return this.rows.find((row) => row.score_min <= points && points <= row.score_max);
  }
}
