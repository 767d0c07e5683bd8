import { tuning } from '../../../core/tables/ConfigDefinition';
import { TRACK } from './skins';

const [SPEED, WIDTH] = [500, 501];
/** Width of the pointer. All of it must lie in the zone. */
const POINTER = 10;

export interface Zone {
  x: number;
  width: number;
}

/** Where the pointer is after it has swung to and fro for this time. */
export function pointerAt(ms: number): number {
  const way = ((ms / 1000) * TRACK * tuning(SPEED)) / 100;
  const there = way % (2 * TRACK);
  return there <= TRACK ? there : 2 * TRACK - there;
}

/** The zone to hit with a stroke, the first being 0. Each is narrower than the last. */
export function zoneFor(stroke: number, random = Math.random()): Zone {
  const width = (TRACK * tuning(WIDTH + stroke)) / 100;
  return { x: Math.floor((TRACK - width) * random), width };
}

export const isPerfect = (pointer: number, { x, width }: Zone): boolean =>
  pointer > x && pointer < x + width - POINTER;
