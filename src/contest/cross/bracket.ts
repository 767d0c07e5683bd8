export interface Spot {
  x: number;
  y: number;
}

/** From the players at both sides to the final in the middle. */
const COLUMNS = [58, 138, 196, 252, 320];
const [TOP, STEP, WIDTH] = [242, 95, 640];

/** Where a match stands in the bracket, by its level and slot; level 0 are the players themselves. */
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
