import { everySecond } from '../core/mvc/life';
import { Button, List, type Point, type Scroller, tween } from '../engine';

const SIZE = 40;
/** The lowest y of the arrow. Lists that reach further down would push it off the screen. */
const LOWEST = 1136 - SIZE - 4;
/** If fewer points than this are hidden, the player misses no row, and no arrow shows. */
const LEAST = 30;
/** Share of the visible height by which a tap scrolls. */
const STEP = 0.8;

/** Shows an arrow at the foot of a long list or text until its end is in view. A tap on it scrolls on. */
export function pointBelow(bar: Scroller): void {
  point(bar, 'down', {
    // Half of the arrow lies outside, so that it hides no amount.
    place: () => ({
      x: bar.x + (bar.width - SIZE) / 2,
      y: Math.min(bar.y + bar.height - SIZE / 2, LOWEST),
    }),
    left: () => bar.maxV - bar.scrollV,
    goOn: () => tween(bar).to({ scrollV: Math.min(bar.maxV, bar.scrollV + STEP * bar.height) }, 300),
  });
}

/** Like `pointBelow`, but at the end of a row. A tap scrolls to the first cell that is not wholly in view. */
export function pointBeside(bar: Scroller): void {
  point(bar, 'right', {
    place: () => ({ x: bar.x + bar.width - SIZE / 3, y: bar.y + (bar.height - SIZE) / 2 }),
    left: () => bar.maxH - bar.scrollH,
    goOn: () => tween(bar).to({ scrollH: Math.min(bar.maxH, nextCell(bar)) }, 300),
  });
}

function nextCell({ viewport, scrollH, maxH }: Scroller): number {
  if (!(viewport instanceof List)) return maxH;
  const end = scrollH + viewport.contentSize.x - maxH;
  return viewport.cells.find(({ x, width }) => x > scrollH && x + width > end)?.x ?? end;
}

interface Way {
  place(): Point;
  /** How many points of the content are yet to come into view. */
  left(): number;
  goOn(): void;
}

function point(bar: Scroller, sign: 'down' | 'right', { place, left, goOn }: Way): void {
  const arrow = new Button();
  arrow.icon = `btn_json.${sign}`;
  Object.assign(arrow, { width: SIZE, height: SIZE, visible: false });
  bar.parent?.addChildAt(arrow, bar.parent.children.indexOf(bar) + 1);

  const show = () => Object.assign(arrow, place(), { visible: bar.visible && left() > LEAST });
  bar.on('scroll', show);
  everySecond(bar, show);
  arrow.on('tap', (touch) => {
    // Otherwise the tap would reach the row around the arrow, which may be for sale.
    touch.handled = true;
    goOn();
  });
}
