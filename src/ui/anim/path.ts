import type { Point } from '../../engine';
import type { Path } from './Figure';

/** Length of each part of a path. */
export const stepsOf = (points: Path): number[] =>
  points.slice(1).map(({ x, y }, i) => Math.hypot(x - points[i]!.x, y - points[i]!.y));

/** The point at a `share` of a path, from 0 to 1. `segment` is the part of the path on which it lies, from 0. */
export function pointOn(points: Path, share: number): Point & { segment: number } {
  const lengths = stepsOf(points);
  const whole = lengths.reduce((sum, length) => sum + length, 0);
  let left = Math.min(1, Math.max(0, share)) * whole;
  let segment = 0;
  for (const length of lengths.slice(0, -1)) {
    if (left <= length) break;
    left -= length;
    segment++;
  }
  const from = points[segment] ?? { x: 0, y: 0 };
  const to = points[segment + 1] ?? from;
  const length = lengths[segment];
  const part = length ? left / length : 0;
  return { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part, segment };
}
