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
  /** In pixels. */
  frames: Placed[];
}

const gap = 2;

/** Lays pictures in rows, the tall ones first. */
function rows(
  sizes: readonly { name: string; w: number; h: number }[],
  scale: number,
  width: number,
): Packed {
  const frames: Placed[] = [];
  let [x, y, row] = [gap, gap, 0];
  for (const { name, w, h } of [...sizes].sort((a, b) => b.h - a.h || b.w - a.w)) {
    const [pw, ph] = [Math.max(1, Math.round(w * scale)), Math.max(1, Math.round(h * scale))];
    if (x + pw + gap > width) {
      x = gap;
      y += row + gap;
      row = 0;
    }
    frames.push({ name, x, y, w: pw, h: ph });
    x += pw + gap;
    row = Math.max(row, ph);
  }
  return { width, height: y + row + gap, scale, frames };
}

/** As sharp as fits on 2048 × 2048 pixels: larger pictures hold up the start. */
export function pack(sizes: readonly { name: string; w: number; h: number }[], sharpest = 2): Packed {
  const widest = Math.max(1, ...sizes.map((size) => size.w));
  for (const scale of [sharpest, 1.5, 1].filter((s) => s <= sharpest))
    for (const width of [256, 512, 1024, 2048]) {
      if (widest * scale + gap * 2 > width) continue;
      const packed = rows(sizes, scale, width);
      if (packed.height <= width) return packed;
    }
  return rows(sizes, 1, Math.max(2048, Math.ceil(widest) + gap * 2));
}

/** With exactly that many pixels a point. */
export function packAt(sizes: readonly { name: string; w: number; h: number }[], scale: number): Packed {
  const widest = Math.max(1, ...sizes.map((size) => size.w)) * scale + gap * 2;
  for (const width of [128, 256, 512, 1024]) {
    const packed = widest <= width ? rows(sizes, scale, width) : undefined;
    if (packed && packed.height <= width * 1.2) return packed;
  }
  return rows(sizes, scale, Math.max(2048, Math.ceil(widest)));
}
