import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A rank of the peak contest, which covers a range of points. */
export class FristZhdVo extends record({
  id: num(),
  segment_name: text(),
  score_min: num(),
  score_max: num(),
  sign: num(),
  /** The rank's badge, on the contest's own sheet. */
  picture: text(),
  /** 1: the highest rank, which has no upper limit. */
  max_segment: num(),
}) {}

/** The ranks of the peak contest. */
export class FristZhdDefinition extends table('hd_peakedness', FristZhdVo, 'id') {
  declare static readonly instance: FristZhdDefinition;

  rankOf(points: number): Readonly<FristZhdVo> | undefined {
    return this.rows.find((row) => row.score_min <= points && points <= row.score_max);
  }
}

export const signed = (n: number) => (n < 0 ? `${n}` : `+${n}`);

/** A player's progress within their rank, as text and from 0 to 1. */
export function standingOf(before: number, now: number): { text: string; part: number } {
  const rank = FristZhdDefinition.instance.rankOf(now);
  const change = now === before ? '' : `(${signed(now - before)})`;
  if (!rank || rank.max_segment) return { text: `${now}${change}`, part: 1 };
  const { score_min, score_max } = rank;
  const first = score_min === 0 ? 0 : score_min - 1;
  const part = Math.min(1, Math.max(0, (now - first) / (score_max - first)));
  return { text: `${now}${change}/${score_max}`, part };
}
