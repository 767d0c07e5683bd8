import type { Container, TouchInput } from '../engine';

/** The range of y in which swipes count. It is where windows show their hero or thing. */
const [TOP, BOTTOM] = [175, 586];
const USUAL = 120;

export type Swipe = 'left' | 'right';

/**
 * Calls `swiped` when the player swipes sideways over the hero or thing in a window, to turn to the next or the
 * previous one. The tap that ends a swipe is marked as `handled`, so that `onRecordTap` ignores it.
 */
export function onSwipe(window: Container, swiped: (to: Swipe) => void, length = USUAL): void {
  let from = Number.NaN;
  let wasSwipe = false;
  const isWithin = (y: number) => y > TOP && y < BOTTOM;
  window.on(
    'begin',
    ({ stageX, stageY }: TouchInput) => {
      wasSwipe = false;
      from = isWithin(stageY) ? stageX : Number.NaN;
    },
    undefined,
    { capture: true },
  );
  const end = ({ stageX, stageY }: TouchInput) => {
    const way = stageX - from;
    from = Number.NaN;
    wasSwipe = isWithin(stageY) && Math.abs(way) >= length;
    if (wasSwipe) swiped(way < 0 ? 'left' : 'right');
  };
  window.on('end', end, undefined, { capture: true });
  window.on('endOutside', end, undefined, { capture: true });
  window.on(
    'tap',
    (event) => {
      event.handled ||= wasSwipe;
    },
    undefined,
    { capture: true },
  );
}
