import type { Point } from '../../engine';

/** Rings in a grid, by how many places they have at most. */
const RINGS = [
  { most: 8, columns: 3, rows: 3 },
  { most: 10, columns: 4, rows: 3 },
  { most: 12, columns: 5, rows: 3 },
  { most: 14, columns: 5, rows: 4 },
] as const;
const CELL = 90;

/** The places of so many prizes, clockwise from the upper left, evenly on the edge of an area. */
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

/** How many steps the light makes until it stops on a place, and how long it stays on each: it gets slower. */
export function walkOf(place: number, count: number): number[] {
  const [quick, slow] = count > 10 ? [50, 100] : [90, 150];
  const rounds = Math.ceil(40 / count);
  return Array.from({ length: rounds * count + place + 1 }, (_, step) => (step < 28 ? quick : slow));
}
