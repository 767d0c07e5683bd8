import type { Container, TouchInput } from '../engine';

/** Where windows show their hero or thing: swipes count from above this part of the screen to below it. */
const [TOP, BOTTOM] = [175, 586];
const USUAL = 120;

export type Swipe = 'left' | 'right';

/**
 * Calls the function when the player swipes over what the window shows, to turn to the next or the last. The tap that
 * ends a swipe means no record under the finger, see `onRecordTap`.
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
