import { cssColor } from './color';
import type { Layout, Line, Piece } from './layout';
import { cssFont } from './measure';

/**
 * Draws lines with their upper left corner at x, y. `share` says how much of the free room of a shorter line lies
 * before it: 0 aligns it left, 1 right.
 */
export function drawText(
  pen: CanvasRenderingContext2D,
  layout: Layout,
  x: number,
  y: number,
  share: number,
): void {
  pen.lineJoin = 'round';
  pen.textBaseline = 'alphabetic';
  // Outlines first: otherwise each would cover the letters before it.
  for (const outline of [true, false]) {
    for (const line of layout.lines) {
      const start = x + (layout.width - line.width) * share;
      for (const piece of line.pieces) {
        const { style } = piece;
        if (!piece.text || (outline && !style.stroke)) continue;
        const left = start + piece.x;
        pen.font = cssFont(style);
        if (outline) {
          pen.strokeStyle = cssColor(style.strokeColor);
          pen.lineWidth = style.stroke * 2;
          pen.strokeText(piece.text, left, y + line.baseline);
        } else {
          pen.fillStyle = cssColor(style.color);
          pen.fillText(piece.text, left, y + line.baseline);
        }
        if (style.underline) underline(pen, piece, left, y + line.baseline, outline);
      }
    }
  }
}

function underline(
  pen: CanvasRenderingContext2D,
  piece: Piece,
  x: number,
  baseline: number,
  outline: boolean,
): void {
  const { size } = piece.style;
  const y = baseline + size * 0.14;
  const height = Math.max(1, size / 16);
  if (outline) pen.strokeRect(x, y, piece.width, height);
  else pen.fillRect(x, y, piece.width, height);
}

/** The link of the run at a point, counted from the upper left corner of the lines. */
export function linkAt(layout: Layout, x: number, y: number, share: number): string | undefined {
  const line = layout.lines.find((l: Line) => y >= l.y && y < l.y + l.height);
  if (!line) return undefined;
  const at = x - (layout.width - line.width) * share;
  return line.pieces.find((piece) => at >= piece.x && at < piece.x + piece.width)?.link;
}
