import type { Point } from '../../engine';
import { pointOn } from '../../ui/anim/path';
import { type Facing, facingOf, patrolWays } from './roads';

/**
 * A round of the patrol, in ms: the first soldier walks out for `WALK`, stands for `STAND`, walks back for `WALK` and
 * rests for `REST`.
 */
const [WALK, STAND, REST] = [60_000, 3000, 30_000];
const ROUND = 2 * WALK + STAND + REST;
/**
 * Delay from one soldier to the next on each way, in ms. With these they walk in file, and nobody hides another one.
 */
const DELAYS = [3600, 2400, 3300];
const SOLDIERS = 4;

/** The way of a round. It looks random, but is the same for every player. */
function wayOf(round: number): number {
  const chance = Math.abs(Math.sin(round * 12.9898) * 43758.5453) % 1;
  return Math.floor(chance * patrolWays.length);
}

export interface Walker extends Point {
  facing: Facing;
}

/**
 * Where the soldiers of the patrol are at a moment of the server's clock. All turn at once, so the last one leads
 * them back. A soldier who has not set out yet, or is back, is undefined.
 */
export function patrolAt(now: number): (Walker | undefined)[] {
  const round = wayOf(Math.floor(now / ROUND));
  const way = patrolWays[round]!;
  const time = now % ROUND;
  const isBack = time > WALK + STAND;
  const out = isBack ? 2 * WALK + STAND - time : Math.min(time, WALK);
  return Array.from({ length: SOLDIERS }, (_, i) => {
    const own = out - i * DELAYS[round]!;
    if (own < 0) return undefined;
    const { segment, ...at } = pointOn(way, own / WALK);
    const [from, to] = [way[segment]!, way[segment + 1]!];
    return { ...at, facing: isBack ? facingOf(to, from) : facingOf(from, to) };
  });
}
