import { after, type Button, cancel, type DisplayObject, type TouchInput } from '../engine';

const SLOW_STEPS = 3;
const FAST = 10;

/**
 * Calls `step` once for a tap. While the button is held, `step` repeats. The first three repeats come `slow` ms
 * apart, all others `fast` ms apart.
 */
export function stepWhileHeld(button: Button, step: () => void, slow = 150, fast = FAST): void {
  let next = 0;
  let steps = 0;
  const wait = () => {
    next = after(steps < SLOW_STEPS ? slow : fast, () => {
      steps++;
      wait();
      step();
    });
  };
  const stop = () => cancel(next);
  button.on('begin', () => {
    stop();
    steps = 0;
    wait();
  });
  // The window may close while the finger is down.
  for (const end of ['end', 'endOutside', 'removed'] as const) button.on(end, stop);
  button.on('tap', () => {
    if (steps === 0) step();
  });
}

/** Blocks taps on the part and everything inside it while `isBusy` returns true. */
export function ignoreTapsWhile(part: DisplayObject, isBusy: () => boolean): void {
  const hold = (touch: TouchInput) => {
    if (isBusy()) touch.stop();
  };
  part.on('tap', hold, undefined, { capture: true });
}
