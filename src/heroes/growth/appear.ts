import { later } from '../../core/mvc/life';
import { type DisplayObject, stopTweens, tween } from '../../engine';

/** Hides parts that `appear` will show later. */
export function hide(...parts: DisplayObject[]): void {
  for (const part of parts) {
    stopTweens(part);
    Object.assign(part, { visible: false, alpha: 0 });
  }
}

/**
 * Fades parts in one after another, each in its own number of ms. Then it calls `then`, unless the screen has closed.
 */
export function appear(
  screen: DisplayObject,
  steps: readonly (readonly [part: DisplayObject, ms: number])[],
  then?: () => void,
): void {
  let wait = 0;
  for (const [part, ms] of steps) {
    tween(part).wait(wait).set({ visible: true }).to({ alpha: 1 }, ms);
    wait += ms;
  }
  if (then) later(screen, wait, then);
}
