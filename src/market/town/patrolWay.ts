import type { Point } from '../../engine';
import { pointOn } from '../../ui/anim/path';
import { type Facing, facingOf, patrolWays } from './roads';

/** How long a soldier is on his way out, and back again, and how long all rest then; in ms. */
const WALK = 60_000;
const REST = 30_000;
/** On each way they follow one another by so many ms. */
const DELAYS = [1720, 1200, 1860];
const SOLDIERS = 4;
/** All of them are out, back and rested after that time, whichever way they took. */
const ROUND = 2 * WALK + REST + 2 * SOLDIERS * Math.max(...DELAYS);

/** Which way a round goes: each is as likely as the others, and the same for whoever looks. */
function wayOf(round: number): number {
  const chance = Math.abs(Math.sin(round * 12.9898) * 43758.5453) % 1;
  return Math.floor(chance * patrolWays.length);
}

export interface Walker extends Point {
  facing: Facing;
}

/** Where the soldiers of the patrol are at a moment of the server's clock. Who has not set out, or is back, is nowhere. */
export function patrolAt(now: number): (Walker | undefined)[] {
  const way = wayOf(Math.floor(now / ROUND));
  const out = patrolWays[way]!;
  const back = [...out].reverse();
  const delay = DELAYS[way]!;
  // They wait for the last one before they turn back.
  const turn = WALK + SOLDIERS * delay;
  return Array.from({ length: SOLDIERS }, (_, i) => {
    const time = (now % ROUND) - i * delay;
    if (time < 0 || time >= turn + WALK) return undefined;
    const path = time < turn ? out : back;
    const { segment, ...at } = pointOn(path, (time < turn ? time : time - turn) / WALK);
    return { ...at, facing: facingOf(path[segment]!, path[segment + 1]!) };
  });
}
