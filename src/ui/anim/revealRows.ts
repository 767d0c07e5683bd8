import { type DisplayObject, ease, type List, stopTweens, tween } from '../../engine';

interface Reveal {
  /** ms that one cell takes (`ms`), between two cells (`apart`), and before the first (`wait`). */
  ms?: number;
  apart?: number;
  wait?: number;
  /** Distance that the cells slide in from the right. Without it they only fade in. */
  slide?: number;
  /** Number of rows that come one by one. All others come with the last of these. */
  most?: number;
  /** The part of a cell that comes in, if it is not the whole cell. */
  of?: (cell: DisplayObject) => DisplayObject;
}

/** Lets the cells of a list come in one after the other, and tiles row by row. Another call begins anew. */
export function revealRows(list: List, options: Reveal = {}): void {
  const { ms = 450, apart = 150, wait = 0, slide = 0, most = 5, of = (cell) => cell } = options;
  const isTiled = list.layout?.type === 'tile';
  const rows = [...new Set(list.cells.map((cell) => cell.y))];
  list.cells.forEach((cell, i) => {
    const place = isTiled ? rows.indexOf(cell.y) : i;
    const part = of(cell);
    stopTweens(part);
    part.alpha = 0;
    // The cell moves by its pivot, because the list sets its x.
    if (slide) part.pivotX = -slide;
    tween(part)
      .wait(wait + apart * Math.min(place, most - 1))
      .to({ alpha: 1, pivotX: slide ? 0 : part.pivotX }, ms, ease.quadOut);
  });
}
