export interface Placed {
  name: string;
  x: number;
  y: number;
  w: number;
  h: number;
}

export interface Packed {
  width: number;
  height: number;
  scale: number;
  /** The places of the pictures, in pixels. */
  frames: Placed[];
}

const gap = 2;

/** Longest side of a sheet in pixels. Graphics cards of old phones take no larger pictures. */
const LONGEST = 2048;
/** Largest area of a sheet in pixels. The whole sheet lies on the graphics card, however little of it shows. */
const MOST_PIXELS = 2048 * 1632;

type Size = { name: string; w: number; h: number };

/** Lays the pictures in rows, tallest first. Each goes into the first row that has room for it. */
function rows(sizes: readonly Size[], scale: number, width: number): Packed {
  const frames: Placed[] = [];
  const begun: { x: number; y: number }[] = [];
  let height = gap;
  for (const { name, w, h } of [...sizes].sort((a, b) => b.h - a.h || b.w - a.w)) {
    const [pw, ph] = [Math.max(1, Math.round(w * scale)), Math.max(1, Math.round(h * scale))];
    let row = begun.find(({ x }) => x + pw + gap <= width);
    if (!row) {
      row = { x: gap, y: height };
      begun.push(row);
      height += ph + gap;
    }
    frames.push({ name, x: row.x, y: row.y, w: pw, h: ph });
    row.x += pw + gap;
  }
  return { width, height, scale, frames };
}

const pixels = ({ width, height }: Packed) => width * height;

/** Packs the pictures at exactly this scale, on the smallest sheet that holds them. */
export function packAt(sizes: readonly Size[], scale: number): Packed {
  const widest = Math.ceil(Math.max(1, ...sizes.map(({ w }) => w)) * scale) + gap * 2;
  const all: Packed[] = [];
  for (let width = widest; width <= Math.max(widest, LONGEST); width += 32)
    all.push(rows(sizes, scale, width));
  const fitting = all.filter(({ height }) => height <= LONGEST);
  return (fitting.length > 0 ? fitting : all).reduce((a, b) => (pixels(b) < pixels(a) ? b : a));
}

/** Packs the pictures as sharply as a sheet has room for. */
export function pack(sizes: readonly Size[], sharpest = 2): Packed {
  for (const scale of [sharpest, 1.5, 1.25].filter((s) => s <= sharpest)) {
    const packed = packAt(sizes, scale);
    if (Math.max(packed.width, packed.height) <= LONGEST && pixels(packed) <= MOST_PIXELS) return packed;
  }
  return packAt(sizes, 1);
}
