import type { Point } from '../display/geometry';

/** How a list places its cells. Gaps may be negative: later cells then lie over earlier ones. */
export interface ListLayout {
  type: 'horizontal' | 'vertical' | 'tile';
  /** Gap between two cells in both directions. `gapX` or `gapY` replaces it in one of them. */
  gap?: number;
  gapX?: number;
  gapY?: number;
  /** Tiles in a row. Without it there are as many as it takes for `rows` rows, or as many as fit. */
  columns?: number;
  rows?: number;
}

export interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Where the cells of a list lie. */
export interface Arrangement {
  readonly width: number;
  readonly height: number;
  place(index: number): Point;
  /** The cells that an area touches: index of the first one, and of the one after the last. */
  range(area: Area): [from: number, to: number];
}

/** A row or column of cells, each with a size of its own along it. */
export function lineOf(sizes: number[], gap: number, across: number, vertical: boolean): Arrangement {
  const starts: number[] = [];
  let end = 0;
  let next = 0;
  for (const size of sizes) {
    starts.push(next);
    end = Math.max(end, next + size);
    next += size + gap;
  }
  return {
    width: vertical ? across : end,
    height: vertical ? end : across,
    place: (index) => {
      const start = starts[index] ?? 0;
      return vertical ? { x: 0, y: start } : { x: start, y: 0 };
    },
    range: (area) => {
      const from = vertical ? area.y : area.x;
      const to = from + (vertical ? area.height : area.width);
      let first = 0;
      while (first < sizes.length - 1 && starts[first]! + sizes[first]! <= from) first++;
      let last = first;
      while (last < sizes.length && starts[last]! < to) last++;
      return [first, last];
    },
  };
}

/** Rows of tiles, all as large as the largest cell. */
export function tilesOf(count: number, layout: ListLayout, cell: Point, room: number): Arrangement {
  const gapX = layout.gapX ?? layout.gap ?? 0;
  const gapY = layout.gapY ?? layout.gap ?? 0;
  const strideX = cell.x + gapX;
  const strideY = cell.y + gapY;
  const fitting = strideX > 0 && room > 0 ? Math.floor((room + gapX) / strideX) : count;
  const columns = Math.max(1, layout.columns || (layout.rows ? Math.ceil(count / layout.rows) : fitting));
  const rows = Math.ceil(count / columns);
  const used = Math.min(columns, count);
  return {
    width: used > 0 ? used * strideX - gapX : 0,
    height: rows > 0 ? rows * strideY - gapY : 0,
    place: (index) => ({ x: (index % columns) * strideX, y: Math.floor(index / columns) * strideY }),
    range: (area) => {
      if (strideY <= 0) return [0, count];
      const first = Math.floor((area.y - cell.y) / strideY) + 1;
      const last = Math.ceil((area.y + area.height) / strideY);
      return [Math.max(0, first) * columns, Math.min(count, Math.max(0, last) * columns)];
    },
  };
}
