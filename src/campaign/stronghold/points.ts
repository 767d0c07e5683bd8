type Points = readonly (readonly [x: number, y: number])[];

/** Positions of a chapter's strongholds, in each of the five landscapes. */
export const POINTS: Readonly<Record<number, Points>> = {
  1: [
    [469, 761],
    [242, 728],
    [556, 620],
    [415, 499],
    [152, 530],
    [256, 354],
  ],
  2: [
    [402, 713],
    [166, 618],
    [492, 544],
    [430, 398],
    [274, 292],
    [158, 444],
  ],
  3: [
    [455, 848],
    [274, 766],
    [512, 616],
    [546, 332],
    [258, 308],
    [180, 522],
  ],
  4: [
    [288, 708],
    [466, 821],
    [469, 652],
    [134, 566],
    [238, 324],
    [463, 404],
  ],
  5: [
    [382, 879],
    [166, 754],
    [448, 602],
    [135, 544],
    [403, 186],
    [218, 366],
  ],
};

/** Where a bubble can hang beside its stronghold, the best place first: near the roof, or lower. */
const PLACES = [
  [98, -22],
  [-10, -22],
  [110, 10],
  [-22, 10],
] as const;

/** The first place where no name of another stronghold covers the bubble. It is relative to the stronghold. */
export function bubblePlace(points: Points, index: number): readonly [x: number, y: number] {
  const [x = 0, y = 0] = points[index] ?? [];
  const isFree = ([left, top]: readonly [number, number]) =>
    !points.some(([px, py]) => Math.abs(px - x - left + 39) < 99 && Math.abs(py - y - top + 117) < 56);
  return PLACES.find(isFree) ?? PLACES[0];
}
