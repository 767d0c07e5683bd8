import { type DisplayObject, ease, type List, stopTweens, tween } from '../../engine';

interface Reveal {
  /** How long one takes, and how much later the next one begins. */
  ms?: number;
  apart?: number;
  wait?: number;
  /** How far they slide in from the right; without it they only fade in. */
  slide?: number;
  /** So many come one by one, and all others with the last of them. */
  most?: number;
  /** What of a cell comes in, when that is not the whole. */
  of?: (cell: DisplayObject) => DisplayObject;
}

/** Lets the cells of a list come in one after the other, tiles row by row. Called again, it begins anew. */
export function revealRows(list: List, options: Reveal = {}): void {
  const { ms = 450, apart = 150, wait = 0, slide = 0, most = 5, of = (cell) => cell } = options;
  const isTiled = list.layout?.type === 'tile';
  const rows = [...new Set(list.cells.map((cell) => cell.y))];
  list.cells.forEach((cell, i) => {
    const place = isTiled ? rows.indexOf(cell.y) : i;
    const part = of(cell);
    stopTweens(part);
    part.alpha = 0;
    // The list itself places its cells by x.
    if (slide) part.pivotX = -slide;
    tween(part)
      .wait(wait + apart * Math.min(place, most - 1))
      .to({ alpha: 1, pivotX: slide ? 0 : part.pivotX }, ms, ease.quadOut);
  });
}
