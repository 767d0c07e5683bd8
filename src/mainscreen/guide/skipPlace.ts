import { Common } from '../../core/Common';
import { BitmapLabel, Container, type DisplayObject, isPage, Label } from '../../engine';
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

/** The height at which the button covers least of what the player reads or taps: the usual one, or else the next. */
export function skipPlace(): number {
  const screen = onTop() ?? SceneManager.sceneList[Common.scene.nowSceneId];
  const wanted = screen ? wantedIn(screen) : [];
  let best = { y: USUAL, covered: Number.POSITIVE_INFINITY };
  for (let away = 0; away <= FARTHEST && best.covered > 0; away += STEP) {
    for (const y of [USUAL - away, USUAL + away]) {
      const covered = wanted.reduce((sum, box) => sum + coveredAt(y, box), 0);
      if (covered < best.covered) best = { y, covered };
    }
  }
  return best.y;
}

function coveredAt(y: number, { left, right, top, bottom }: Box): number {
  const width = Math.min(right, WIDTH) - Math.max(left, 0);
  const height = Math.min(bottom, y + HEIGHT / 2) - Math.max(top, y - HEIGHT / 2);
  return Math.max(0, width) * Math.max(0, height);
}

/** All texts, and all that hears a tap. */
function wantedIn(part: DisplayObject): Box[] {
  if (!part.visible) return [];
  const isText = part instanceof Label || part instanceof BitmapLabel;
  if (isText || (part.hears('tap') && !isPage(part))) {
    const width = isText ? part.textWidth : part.width;
    const x = isText ? Math.max(0, part.width - width) * SHARE[part.align] : 0;
    const { x: left, y: top } = part.toStage(x, 0);
    const { x: right, y: bottom } = part.toStage(x + width, part.height);
    return [{ left, right, top, bottom }];
  }
  return part instanceof Container ? part.children.flatMap(wantedIn) : [];
}
