import type { Point } from '../../engine';

/** Grid sizes for the ring of prizes, each with the most places it has. */
const RINGS = [
  { most: 8, columns: 3, rows: 3 },
  { most: 10, columns: 4, rows: 3 },
  { most: 12, columns: 5, rows: 3 },
  { most: 14, columns: 5, rows: 4 },
] as const;
const CELL = 90;

/** Positions for `count` prizes on the edge of an area, clockwise from the upper left. */
export function ringPlaces(count: number, width: number, height: number): Point[] {
  const { most, columns, rows } = RINGS.find((ring) => count <= ring.most) ?? RINGS[RINGS.length - 1]!;
  const places = Array.from({ length: most }, (_, i) => {
    if (i < columns) return [i, 0];
    if (i < columns + rows - 1) return [columns - 1, i - columns + 1];
    if (i < 2 * columns + rows - 2) return [2 * columns + rows - 3 - i, rows - 1];
    return [0, most - i];
  });
  const [stepX, stepY] = [(width - CELL) / (columns - 1), (height - CELL) / (rows - 1)];
  return places.slice(0, count).map(([x = 0, y = 0]) => ({ x: x * stepX, y: y * stepY }));
}

/** How long the light stays at each step until it stops at `place`, in ms. It slows down at the end. */
export function walkOf(place: number, count: number): number[] {
  const [quick, slow] = count > 10 ? [50, 100] : [90, 150];
  const rounds = Math.ceil(40 / count);
  return Array.from({ length: rounds * count + place + 1 }, (_, step) => (step < 28 ? quick : slow));
}
