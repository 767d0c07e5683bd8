import { BitmapLabel, type DisplayObject, isPage, List, Picture } from '../../engine';
import { areasIn, type Box, shared } from '../../ui/areas';
import { onTop } from '../../ui/managers/onTop';
import { SceneManager } from '../../ui/managers/SceneManager';
import { TipManager } from '../../ui/popups/TipManager';
import { TipManager1 } from '../../ui/popups/TipManager1';

/** Usual y of the centre of the tutorial's skip button, which hangs at the left edge. */
const USUAL = 500;
const WIDTH = 112;
const HEIGHT = 52;
/**
 * How far the button may be from `USUAL`, up or down. Further away it would cover the window's title, or what
 * somebody says.
 */
const FARTHEST = 340;
const STEP = 10;
/** A text may stand on a plate, which reaches about this far beyond it. */
const PLATE = 16;

/** The place at which the hand points: its centre and its size. */
export interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
}

/**
 * Finds the y at which the skip button covers as little as possible of what the player reads or taps, and of the
 * place at which the hand points. The search starts at `from`, and the nearest y wins.
 */
export function skipPlace({ x, y, width, height }: Place, from = USUAL): number {
  const target = { x: x - width / 2, y: y - height / 2, width, height };
  // Words count in addition to what can be tapped, so the button spares them even on a cell that can be tapped
  // everywhere.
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

/** Numbers, and words in pictures such as the signs of buildings. */
const isSign = (part: DisplayObject) =>
  part instanceof BitmapLabel || (part instanceof Picture && part.source.includes('.sign_'));

/**
 * Whether the player may tap a part. A list listens for the taps on its cells, and the stage for those on parts with
 * a tip.
 */
const isTapped = (part: DisplayObject) =>
  TipManager.instance.has(part) ||
  TipManager1.instance.has(part) ||
  (!isPage(part) && (part.hears('tap') || part.parent instanceof List));
