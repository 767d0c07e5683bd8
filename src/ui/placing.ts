import type { Button, DisplayObject, Label, Point } from '../engine';

/** Puts the visible parts side by side, centred on the screen or on x = `middle`. */
export function centreRow(parts: readonly DisplayObject[], gap = 40, middle = 320): void {
  const shown = parts.filter((part) => part.visible);
  const width = shown.reduce((sum, part) => sum + part.width, gap * (shown.length - 1));
  let x = middle - width / 2;
  for (const part of shown) {
    part.x = x;
    x += part.width + gap;
  }
}

/** Shrinks a text until it fits the height of its label. */
export function fitText(label: Label, size = 24, least = 16): void {
  label.size = size;
  while (label.textHeight > label.height && label.size > least) label.size -= 2;
}

/** Writes a word on a tab. A long word gets smaller, so that it keeps clear of the edges. */
export function writeTab(tab: Button, word: string, size = 22): void {
  tab.label = word;
  tab.caption.size = Math.min(size, Math.floor((tab.width - 26) / word.length));
}

/** Positions for `count` cells of a `size` around a point, clockwise from the top. */
export function onCircle(
  count: number,
  { x, y, radius, size }: { x: number; y: number; radius: number; size: number },
): Point[] {
  return Array.from({ length: count }, (_, i) => {
    const turn = (i / count) * 2 * Math.PI;
    return { x: x + radius * Math.sin(turn) - size / 2, y: y - radius * Math.cos(turn) - size / 2 };
  });
}
