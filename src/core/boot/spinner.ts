import { after, cancel } from '../../engine';
import { Common } from '../Common';
import { LoadingComponent } from './LoadingComponent';

/** One entry for each thing that the player waits for. */
const awaited = new Set<object>();

export const isSpinning = () => awaited.size > 0;

/** Shows a spinner until the function that it returns is called. */
export function spin(): () => void {
  const one = {};
  awaited.add(one);
  LoadingComponent.instance.show();
  return () => {
    if (awaited.delete(one) && awaited.size === 0) LoadingComponent.instance.hide();
  };
}

/** Runs `begin`, and shows a spinner until that calls `done`. If it does so at once, no spinner shows. */
export function spinUntil(begin: (done: () => void) => void, wait = spin): void {
  let isDone = false;
  let stop: (() => void) | undefined;
  begin(() => {
    isDone = true;
    stop?.();
  });
  if (!isDone) stop = wait();
}

/** ms after which the player can tap again, because the connection may be dead. */
const LONGEST = 4000;
let holds = 0;

/** Whether taps are held back, because another screen is about to replace this one. */
export const areTapsHeld = () => holds > 0;

/** Like `spin`, but taps do nothing meanwhile, at most for the time of `LONGEST`. */
export function holdTaps(): () => void {
  const { stage } = Common;
  const stop = spin();
  let isHeld = true;
  holds++;
  stage.touchChildren = false;
  const release = () => {
    if (!isHeld) return;
    isHeld = false;
    if (--holds === 0) stage.touchChildren = true;
  };
  const limit = after(LONGEST, release);
  return () => {
    cancel(limit);
    release();
    stop();
  };
}
