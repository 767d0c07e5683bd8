type Points = readonly (readonly [x: number, y: number])[];

/** Where the strongholds of a chapter stand, in each of the five landscapes. */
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

/** Where the bubble of a stronghold can hang, from the best place on: beside its roof, or lower. */
const PLACES = [
  [98, -22],
  [-10, -22],
  [110, 10],
  [-22, 10],
] as const;

/** The first place, in points of the stronghold, where no other one's name lies over the bubble. */
export function bubblePlace(points: Points, index: number): readonly [x: number, y: number] {
  const [x = 0, y = 0] = points[index] ?? [];
  const isFree = ([left, top]: readonly [number, number]) =>
    !points.some(([px, py]) => Math.abs(px - x - left + 39) < 99 && Math.abs(py - y - top + 117) < 56);
  return PLACES.find(isFree) ?? PLACES[0];
}
