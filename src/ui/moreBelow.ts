import { everySecond } from '../core/mvc/life';
import { Button, type Scroller, tween } from '../engine';

const SIZE = 40;
/** Lists that end there would have it below the screen. */
const LOWEST = 1136 - SIZE - 4;
/** Less than this is no row that somebody could miss. */
const LEAST = 30;
/** A tap goes on by so much of what is in view. */
const STEP = 0.8;

/** Shows an arrow at the foot of a long list or text until its end is in view. A tap on it scrolls on. */
export function pointBelow(bar: Scroller): void {
  const arrow = new Button();
  arrow.icon = 'btn_json.down';
  Object.assign(arrow, { width: SIZE, height: SIZE, visible: false });
  bar.parent?.addChildAt(arrow, bar.parent.children.indexOf(bar) + 1);

  const show = () => {
    arrow.x = bar.x + (bar.width - SIZE) / 2;
    // Astride the edge, so that it hides no amount.
    arrow.y = Math.min(bar.y + bar.height - SIZE / 2, LOWEST);
    arrow.visible = bar.visible && bar.maxV - bar.scrollV > LEAST;
  };
  bar.on('scroll', show);
  everySecond(bar, show);
  arrow.on('tap', () => tween(bar).to({ scrollV: Math.min(bar.maxV, bar.scrollV + STEP * bar.height) }, 300));
}
