export interface Spot {
  x: number;
  y: number;
}

/** x of each level, from the players at the side to the final in the middle. */
const COLUMNS = [58, 138, 196, 252, 320];
const [TOP, STEP, WIDTH] = [242, 95, 640];

/** Position of a match in the bracket. Level 0 is that of the players themselves. */
export function placeOf(level: number, slot: number): Spot {
  const perSide = 8 / 2 ** level;
  if (perSide < 1) return { x: WIDTH / 2, y: TOP + 3.5 * STEP };
  const row = slot % perSide;
  const x = COLUMNS[level]!;
  return {
    x: slot < perSide ? x : WIDTH - x,
    y: TOP + (row * 2 ** level + (2 ** level - 1) / 2) * STEP,
  };
}
