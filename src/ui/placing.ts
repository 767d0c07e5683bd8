import type { Button, DisplayObject, Label, Point } from '../engine';

/** Puts those that are visible side by side, in the middle of the screen or around another place. */
export function centreRow(parts: readonly DisplayObject[], gap = 40, middle = 320): void {
  const shown = parts.filter((part) => part.visible);
  const width = shown.reduce((sum, part) => sum + part.width, gap * (shown.length - 1));
  let x = middle - width / 2;
  for (const part of shown) {
    part.x = x;
    x += part.width + gap;
  }
}

/** Makes a long text smaller until it keeps to its label's height. */
export function fitText(label: Label, size = 24, least = 16): void {
  label.size = size;
  while (label.textHeight > label.height && label.size > least) label.size -= 2;
}

/** Writes a word on a tab; a long one gets smaller, so that it keeps clear of the edges. */
export function writeTab(tab: Button, word: string, size = 22): void {
  tab.label = word;
  tab.caption.size = Math.min(size, Math.floor((tab.width - 26) / word.length));
}

/** Places for so many cells around a point, clockwise from the top. */
export function onCircle(
  count: number,
  { x, y, radius, size }: { x: number; y: number; radius: number; size: number },
): Point[] {
  return Array.from({ length: count }, (_, i) => {
    const turn = (i / count) * 2 * Math.PI;
    return { x: x + radius * Math.sin(turn) - size / 2, y: y - radius * Math.cos(turn) - size / 2 };
  });
}
