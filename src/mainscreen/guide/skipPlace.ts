import { BitmapLabel, type DisplayObject, isPage, List, Picture } from '../../engine';
import { areasIn, type Box, shared } from '../../ui/areas';
import { onTop } from '../../ui/managers/onTop';
import { SceneManager } from '../../ui/managers/SceneManager';
import { TipManager } from '../../ui/popups/TipManager';
import { TipManager1 } from '../../ui/popups/TipManager1';

/** The button hangs at the left edge, usually with its middle here. */
const USUAL = 500;
const WIDTH = 112;
const HEIGHT = 52;
/** So far up or down it stays clear of the window's title, and of what somebody says. */
const FARTHEST = 340;
const STEP = 10;
/** A text may stand on a plate, which reaches about so far beyond it. */
const PLATE = 16;

/** Where the hand points: its middle and its size. */
export interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
}

/**
 * The height at which the button covers least of what the player reads or taps, and of the place that the hand points at:
 * the one that it has, by default the usual one, or else the next.
 */
export function skipPlace({ x, y, width, height }: Place, from = USUAL): number {
  const target = { x: x - width / 2, y: y - height / 2, width, height };
  // Where all can be tapped, as on a cell, it still spares the words.
  const wanted = [target, ...areasIn(screenNow(), isTapped), ...words()];
  let best = { y: from, covered: Number.POSITIVE_INFINITY };
  for (let away = 0; away <= 2 * FARTHEST && best.covered > 0; away += STEP) {
    for (const middle of [from - away, from + away]) {
      if (Math.abs(middle - USUAL) > FARTHEST) continue;
      const button = { x: 0, y: middle - HEIGHT / 2, width: WIDTH, height: HEIGHT };
      const covered = wanted.reduce((sum, box) => sum + shared(button, box), 0);
      if (covered < best.covered) best = { y: middle, covered };
    }
  }
  return best.y;
}

const screenNow = () => onTop() ?? SceneManager.now;

/** Where the player reads something. */
export const words = (): Box[] =>
  areasIn(screenNow(), isSign).map((box) => ({ ...box, x: box.x - PLATE, width: box.width + 2 * PLATE }));

/** Numbers and words in pictures, as those of buildings are. */
const isSign = (part: DisplayObject) =>
  part instanceof BitmapLabel || (part instanceof Picture && part.source.includes('.sign_'));

/** Whatever the player may tap. A list hears the taps on its cells, and the stage those that ask for a tip. */
const isTapped = (part: DisplayObject) =>
  TipManager.instance.has(part) ||
  TipManager1.instance.has(part) ||
  (!isPage(part) && (part.hears('tap') || part.parent instanceof List));
