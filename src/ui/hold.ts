import { after, type Button, cancel, type DisplayObject, type TouchInput } from '../engine';

const SLOW_STEPS = 3;
const FAST = 10;

/** A tap on the button is one step; while it is held the steps go on, three slow ones and then fast ones. */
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
  // Its window may close under the finger.
  for (const end of ['end', 'endOutside', 'removed'] as const) button.on(end, stop);
  button.on('tap', () => {
    if (steps === 0) step();
  });
}

/** Nothing inside the part hears a tap as long as it is busy. */
export function ignoreTapsWhile(part: DisplayObject, isBusy: () => boolean): void {
  const hold = (touch: TouchInput) => {
    if (isBusy()) touch.stop();
  };
  part.on('tap', hold, undefined, { capture: true });
}
