import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';
import type { Point } from '../../engine';

/** The `point_type` of points where nothing ever stands. */
const BARE = 3;
const DIFFICULTIES = 3;
export const FIRST_CHAPTER = 2;
/** The number of points on each map. */
export const POINTS = 60;

/** A point of a map. */
export class MiJingPosVo extends record({
  id: num(),
  point_type: num(),
  /** The place on the map, as "x;y". */
  point_coordinate: text(),
}) {
  get isBare(): boolean {
    return this.point_type === BARE;
  }

  get place(): Point {
    const [x = 0, y = 0] = this.point_coordinate.split(';').map(Number);
    return { x, y };
  }
}

export class MiJingPosDefinition extends table('secret_point', MiJingPosVo, 'id') {}

/** The ids of the points on a chapter's map at a difficulty. */
export function pointIds(stage: number, type: number): number[] {
  const before = POINTS * (DIFFICULTIES * (stage - FIRST_CHAPTER) + type - 1);
  return Array.from({ length: POINTS }, (_, i) => before + i + 1);
}
