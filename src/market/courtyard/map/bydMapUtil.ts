import type { Point } from '../../../engine';
import type { Path } from '../../../ui/anim/Figure';
import { pointOn, stepsOf } from '../../../ui/anim/path';

/** Where everything lies in the courtyard, in points of its land, and how fast guests walk. */

/** Size of the land's picture. All other places count from `top` points below its upper edge. */
export const LAND = { width: 1400, height: 2000, top: 290 };

const at = (x: number, y: number): Point => ({ x, y });

/** The gate, the places of the queue, and the front desk at its end. */
export const QUEUE: readonly Point[] = [
  at(162.5, 1350),
  at(232.5, 1340),
  at(282.5, 1310),
  at(332.5, 1280),
  at(382.5, 1250),
  at(510, 1157),
];
export const DESK = QUEUE.length - 1;
/** Where guests leave the courtyard. */
export const EXIT = at(384, 1358);

/** The door of each building. */
export const DOORS: Record<number, Point> = {
  1: at(604, 770),
  2: at(1049, 460),
  3: at(284, 403),
  4: at(1100, 950),
  5: at(821, 272),
};

/** Where guests wait beside a building, from the door outwards. Further ones stand at the last place. */
export const WAITING: Record<number, readonly Point[]> = {
  1: [at(644, 790), at(684, 810), at(724, 830)],
  2: [at(1089, 480), at(1129, 500), at(1169, 520)],
  3: [at(264, 443), at(244, 483), at(224, 523)],
  4: [at(1000, 910), at(952, 945), at(897, 993)],
  5: [at(760, 282), at(720, 302), at(680, 322)],
};

/** Start, bend and end of a curve. */
type Curve = readonly [x0: number, y0: number, bendX: number, bendY: number, x1: number, y1: number];

/** Ways from the fork near the desk to a door (10 × building + 1), and from the door back to it (10 × building). */
const WAYS: Record<number, readonly Curve[]> = {
  11: [
    [704, 1003, 761, 941, 685, 917],
    [685, 917, 498, 829, 604, 770],
  ],
  10: [
    [604, 770, 498, 829, 685, 917],
    [685, 917, 797, 955, 754, 1030],
  ],
  21: [
    [704, 1003, 745, 984, 816, 997],
    [816, 997, 982, 888, 1149, 780],
    [1149, 780, 1257, 657, 1055, 562],
    [1055, 562, 982, 510, 1049, 460],
  ],
  20: [
    [1049, 460, 982, 510, 1055, 562],
    [1055, 562, 1257, 657, 1149, 780],
    [1149, 780, 982, 888, 816, 997],
    [816, 997, 785, 1013, 754, 1030],
  ],
  31: [
    [704, 1003, 761, 941, 685, 917],
    [685, 917, 486, 781, 288, 646],
    [288, 646, 244, 544, 328, 497],
    [328, 497, 351, 426, 284, 403],
  ],
  30: [
    [284, 403, 351, 426, 328, 497],
    [328, 497, 244, 544, 288, 646],
    [288, 646, 486, 781, 658, 917],
    [659, 917, 757, 955, 754, 1030],
  ],
  41: [
    [704, 1003, 745, 984, 816, 997],
    [816, 997, 950, 829, 1100, 950],
  ],
  40: [
    [1100, 950, 950, 829, 816, 997],
    [816, 997, 785, 1013, 754, 1030],
  ],
  51: [
    [704, 1003, 761, 941, 685, 917],
    [685, 917, 486, 781, 288, 646],
    [288, 646, 244, 544, 328, 497],
    [328, 497, 410, 355, 550, 360],
    [550, 360, 830, 350, 821, 272],
  ],
  50: [
    [821, 272, 830, 350, 550, 360],
    [550, 360, 410, 355, 328, 497],
    [328, 497, 244, 544, 288, 646],
    [288, 646, 486, 781, 685, 917],
    [685, 917, 797, 955, 754, 1030],
  ],
};
const FROM_DESK: Curve = [510, 1157, 586, 972, 704, 1003];
const TO_EXIT: readonly Curve[] = [
  [754, 1030, 663, 1021, 587, 1196],
  [587, 1196, 485, 1272, 384, 1358],
];

/** All curves on which guests walk. The picture of the land has a path there. */
export const allWays = (): readonly Curve[] => [...Object.values(WAYS).flat(), FROM_DESK, ...TO_EXIT];

const PIECES = 12;

/** Turns curves that follow each other into points. */
function pointsOf(curves: readonly Curve[]): Point[] {
  return curves.flatMap(([x0, y0, bendX, bendY, x1, y1], n) =>
    Array.from({ length: PIECES + 1 }, (_, i) => {
      const t = i / PIECES;
      const [a, b, c] = [(1 - t) ** 2, 2 * t * (1 - t), t ** 2];
      return at(a * x0 + b * bendX + c * x1, a * y0 + b * bendY + c * y1);
    }).slice(n && 1),
  );
}

const isInward = (way: number) => way % 10 === 1;

/** A guest's way: from the desk to the door of a building (10 × building + 1), or from there to the exit. */
export function getRoleWalkBezier(way: number): Path {
  const own = WAYS[way] ?? [];
  return pointsOf(isInward(way) ? [FROM_DESK, ...own] : [...own, ...TO_EXIT]);
}

const DROPS = 11;

/** Where a lost thing lies on the way to a building, by its number from 0 to 9. */
export function getRewPos(group: number, index: number): Point {
  return pointOn(pointsOf(WAYS[10 * group + 1] ?? []), (index + 1) / DROPS);
}

/** ms a guest takes for each point of the way, in the queue and elsewhere in the courtyard. */
const [PACE, STROLL] = [4, 13 / 3];

const lengthOf = (points: Path) => stepsOf(points).reduce((sum, step) => sum + step, 0);

export const getWalkTime = (from: Point, to: Point): number => PACE * lengthOf([from, to]);
export const strollTime = (way: Path): number => STROLL * lengthOf(way);

/**
 * Where a service shows on the map. `clip` is the stem of its clips. They play at `busy` while a guest is there, and
 * otherwise at `idle`.
 */
export interface Spot {
  clip: string;
  busy: Point;
  idle?: Point;
}

export const SPOTS: Record<number, Spot> = {
  11: { clip: 'xizhao', busy: at(780, 810) },
  12: { clip: 'xizhao', busy: at(580, 610) },
  13: { clip: 'hanzheng', busy: at(685, 567) },
  14: { clip: 'xizhao', busy: at(920, 690) },
  21: { clip: 'tuina', busy: at(1085, 294), idle: at(1115, 300) },
  22: { clip: 'aijiu', busy: at(1150, 341) },
  23: { clip: 'zuliao', busy: at(1245, 452) },
  24: { clip: 'caibei', busy: at(1295, 560), idle: at(1288, 555) },
  31: { clip: 'paocha', busy: at(155, 438) },
  32: { clip: 'shufa', busy: at(437, 254) },
  33: { clip: 'xiaqi', busy: at(162, 272) },
  34: { clip: 'tanqin', busy: at(272, 155) },
  41: { clip: 'chaofan', busy: at(1288, 1045) },
  42: { clip: 'jiaozi', busy: at(1074, 1082) },
  43: { clip: 'chaofan', busy: at(1250, 915) },
  44: { clip: 'jiaozi', busy: at(1200, 1152) },
  51: { clip: 'tingqu', busy: at(640, 200), idle: at(619, 180) },
  52: { clip: 'chuidi', busy: at(1010, 197), idle: at(1020, 180) },
  53: { clip: 'kalaok', busy: at(926, 142), idle: at(945, 130) },
  54: { clip: 'yiji', busy: at(790, 133), idle: at(825, 95) },
};
