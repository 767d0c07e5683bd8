import type { Point } from '../../engine';
import type { Path } from '../../ui/anim/Figure';

const way = (...places: [x: number, y: number][]): Path => places.map(([x, y]) => ({ x, y }));

/** The roads of the carts, by the difficulty of the escort. */
export const macheMovePosList: Readonly<Record<number, Path>> = {
  1: way([1350, 912], [1250, 950], [966, 784], [1036, 734], [702, 532], [862, 432], [592, 270], [712, 196]),
  2: way([918, 1171], [999, 1114], [699, 938], [609, 993], [291, 784], [948, 387], [1038, 433], [1270, 307]),
  3: way([412, 538], [545, 629], [281, 783], [612, 980], [682, 932], [1015, 1105], [1125, 1182]),
};

/** The ways of the patrol out of its guardhouse. */
export const patrolWays: readonly Path[] = [
  way([910, 574], [849, 619], [706, 528], [954, 382], [1043, 429], [1307, 286]),
  way([910, 574], [849, 619], [706, 528], [285, 786], [620, 1001], [710, 945], [999, 1122]),
  way([910, 574], [849, 619], [1041, 736], [960, 788], [1260, 972], [1375, 897]),
];

/**
 * Where robbers (1) and customers (2) stand, by the place that the server names. None of them hides the sign of a
 * building.
 */
export const mcPosArr: Readonly<Record<number, readonly Point[]>> = {
  1: way([364, 786], [491, 775], [1065, 1332], [1455, 1165], [1302, 584], [1175, 485]),
  2: way([295, 1330], [444, 1040], [865, 350], [985, 540], [1135, 1060], [1365, 1300]),
};

/** The direction in which somebody looks while walking. */
export enum Facing {
  southEast = 1,
  southWest,
  northWest,
  northEast,
}

export function facingOf(from: Point, to: Point): Facing {
  if (to.x === from.x || to.y === from.y) return Facing.southEast;
  if (to.x > from.x) return to.y > from.y ? Facing.southEast : Facing.northEast;
  return to.y > from.y ? Facing.southWest : Facing.northWest;
}
