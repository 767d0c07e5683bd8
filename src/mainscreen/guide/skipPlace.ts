import { Common } from '../../core/Common';
import { BitmapLabel, Container, type DisplayObject, isPage, Label, List } from '../../engine';
import { onTop } from '../../ui/managers/onTop';
import { SceneManager } from '../../ui/managers/SceneManager';

/** The button hangs at the left edge, usually with its middle here. */
const USUAL = 500;
const WIDTH = 112;
const HEIGHT = 52;
/** So far up or down it stays clear of the window's title, and of what somebody says. */
const FARTHEST = 340;
const STEP = 10;
const SHARE = { left: 0, center: 0.5, right: 1 };

interface Box {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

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
  const screen = onTop() ?? SceneManager.sceneList[Common.scene.nowSceneId];
  const wanted = screen ? wantedIn(screen) : [];
  wanted.push({ left: x - width / 2, right: x + width / 2, top: y - height / 2, bottom: y + height / 2 });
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

function coveredAt(middle: number, { left, right, top, bottom }: Box): number {
  const width = Math.min(right, WIDTH) - Math.max(left, 0);
  const height = Math.min(bottom, middle + HEIGHT / 2) - Math.max(top, middle - HEIGHT / 2);
  return Math.max(0, width) * Math.max(0, height);
}

/** Whether the player may tap it. A list hears the taps on its cells. */
const isTapped = (part: DisplayObject) => !isPage(part) && (part.hears('tap') || part.parent instanceof List);

/** All texts, and all that can be tapped. */
function wantedIn(part: DisplayObject): Box[] {
  if (!part.visible) return [];
  const isText = part instanceof Label || part instanceof BitmapLabel;
  if (isText || isTapped(part)) {
    const width = isText ? part.textWidth : part.width;
    const x = isText ? Math.max(0, part.width - width) * SHARE[part.align] : 0;
    const { x: left, y: top } = part.toStage(x, 0);
    const { x: right, y: bottom } = part.toStage(x + width, part.height);
    return [{ left, right, top, bottom }];
  }
  return part instanceof Container ? part.children.flatMap(wantedIn) : [];
}
