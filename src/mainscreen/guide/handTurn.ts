import { shared } from '../../ui/areas';
import { words } from './skipPlace';

/** What the hand covers when it comes from below at the right, seen from the place that it points at. */
const HAND = { x: 18, y: 20, width: 76, height: 80 };

/** Beside the screen, where only half a hand would be seen. */
const OUTSIDE = [-200, 640].map((x) => ({ x, y: 0, width: 200, height: 1136 }));

/** From where it can come, the usual first. */
const TURNS = [
  { scaleX: 1, scaleY: 1 },
  { scaleX: -1, scaleY: 1 },
  { scaleX: 1, scaleY: -1 },
  { scaleX: -1, scaleY: -1 },
];

/** How the hand is turned to cover least of what the player reads around the place. */
export function handTurn(x: number, y: number): { scaleX: number; scaleY: number } {
  const taken = [...OUTSIDE, ...words()];
  const covered = TURNS.map(({ scaleX, scaleY }) => {
    const hand = {
      ...HAND,
      x: x + (scaleX > 0 ? HAND.x : -HAND.x - HAND.width),
      y: y + (scaleY > 0 ? HAND.y : -HAND.y - HAND.height),
    };
    return taken.reduce((sum, box) => sum + shared(hand, box), 0);
  });
  return TURNS[covered.indexOf(Math.min(...covered))]!;
}
