import { Common } from '../../core/Common';
import type { Point } from '../../engine';
import { shared } from '../../ui/areas';
import { words } from './skipPlace';

/** What the hand covers when it comes from below at the right, seen from the place that it points at. */
const HAND = { x: 18, y: 20, width: 76, height: 80 };

/** Around the screen, where only half a hand would be seen. */
const outside = ({ stageWidth: width, stageHeight: height } = Common) => [
  { x: -200, y: 0, width: 200, height },
  { x: width, y: 0, width: 200, height },
  { x: 0, y: -200, width, height: 200 },
  { x: 0, y: height, width, height: 200 },
];

/** From where it can come, the usual first. */
const TURNS = [
  { scaleX: 1, scaleY: 1 },
  { scaleX: -1, scaleY: 1 },
  { scaleX: 1, scaleY: -1 },
  { scaleX: -1, scaleY: -1 },
];

/** How the hand is turned to cover least of what the player reads around that place of the stage. */
export function handTurn({ x, y }: Point): { scaleX: number; scaleY: number } {
  const taken = [...outside(), ...words()];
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
