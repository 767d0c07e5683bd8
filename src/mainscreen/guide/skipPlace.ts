import { BitmapLabel, type DisplayObject, isPage, List } from '../../engine';
import { areasIn, type Box } from '../../ui/areas';
import { onTop } from '../../ui/managers/onTop';
import { SceneManager } from '../../ui/managers/SceneManager';

/** The button hangs at the left edge, usually with its middle here. */
const USUAL = 500;
const WIDTH = 112;
const HEIGHT = 52;
/** So far up or down it stays clear of the window's title, and of what somebody says. */
const FARTHEST = 340;
const STEP = 10;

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
  const wanted = areasIn(onTop() ?? SceneManager.now, isWanted);
  wanted.push({ x: x - width / 2, y: y - height / 2, width, height });
  let best = { y: from, covered: Number.POSITIVE_INFINITY };
  for (let away = 0; away <= 2 * FARTHEST && best.covered > 0; away += STEP) {
    for (const middle of [from - away, from + away]) {
      if (Math.abs(middle - USUAL) > FARTHEST) continue;
      const covered = wanted.reduce((sum, box) => sum + coveredAt(middle, box), 0);
      if (covered < best.covered) best = { y: middle, covered };
    }
  }
  return best.y;
}

function coveredAt(middle: number, { x, y, width, height }: Box): number {
  const wide = Math.min(x + width, WIDTH) - Math.max(x, 0);
  const high = Math.min(y + height, middle + HEIGHT / 2) - Math.max(y, middle - HEIGHT / 2);
  return Math.max(0, wide) * Math.max(0, high);
}

/** Numbers in pictures, and whatever the player may tap. A list hears the taps on its cells. */
const isWanted = (part: DisplayObject) =>
  part instanceof BitmapLabel || (!isPage(part) && (part.hears('tap') || part.parent instanceof List));
