import { Common } from '../../core/Common';
import type { Point } from '../../engine';
import { shared } from '../../ui/areas';
import { words } from './skipPlace';

/** The area that the hand covers when it comes from the lower right, relative to the place at which it points. */
const HAND = { x: 18, y: 20, width: 76, height: 80 };

/** The areas around the screen. Only a part of the hand would be seen there. */
const outside = ({ stageWidth: width, stageHeight: height } = Common) => [
  { x: -200, y: 0, width: 200, height },
  { x: width, y: 0, width: 200, height },
  { x: 0, y: -200, width, height: 200 },
  { x: 0, y: height, width, height: 200 },
];

/** The directions from which the hand can come, the usual one first. */
const TURNS = [
  { scaleX: 1, scaleY: 1 },
  { scaleX: -1, scaleY: 1 },
  { scaleX: 1, scaleY: -1 },
  { scaleX: -1, scaleY: -1 },
];

/**
 * Turns the hand so that it covers as little as possible of what the player reads. `x` and `y` are the place on the
 * stage at which it points.
 */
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
