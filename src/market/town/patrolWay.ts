import type { Point } from '../../engine';
import { pointOn } from '../../ui/anim/path';
import { type Facing, facingOf, patrolWays } from './roads';

/** How long the first of them is on his way out, and back again, how long they stand between, and rest then; in ms. */
const [WALK, STAND, REST] = [60_000, 3000, 30_000];
const ROUND = 2 * WALK + STAND + REST;
/** On each way they follow one another by so many ms: in file, so that nobody hides another one. */
const DELAYS = [3600, 2400, 3300];
const SOLDIERS = 4;

/** Which way a round goes: each is as likely as the others, and the same for whoever looks. */
function wayOf(round: number): number {
  const chance = Math.abs(Math.sin(round * 12.9898) * 43758.5453) % 1;
  return Math.floor(chance * patrolWays.length);
}

export interface Walker extends Point {
  facing: Facing;
}

/**
 * Where the soldiers of the patrol are at a moment of the server's clock. All turn at once, and the last one leads them
 * back. Who has not set out, or is back, is nowhere.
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
