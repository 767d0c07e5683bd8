import { after, cancel } from '../../engine';
import { Common } from '../Common';
import { LoadingComponent } from './LoadingComponent';

/** Whoever is being waited for. */
const awaited = new Set<object>();

export const isSpinning = () => awaited.size > 0;

/** Shows the player that something is on its way, until the function is called that this returns. */
export function spin(): () => void {
  const one = {};
  awaited.add(one);
  LoadingComponent.instance.show();
  return () => {
    if (awaited.delete(one) && awaited.size === 0) LoadingComponent.instance.hide();
  };
}

/** Shows the player that what begins here is on its way, until it says that it is done. Nothing if that is at once. */
export function spinUntil(begin: (done: () => void) => void, wait = spin): void {
  let isDone = false;
  let stop: (() => void) | undefined;
  begin(() => {
    isDone = true;
    stop?.();
  });
  if (!isDone) stop = wait();
}

/** A line that slow may be dead: the player gets his screen back. */
const LONGEST = 4000;
let holds = 0;

/** What shows is about to make way: nothing that the player does is meant for it. */
export const areTapsHeld = () => holds > 0;

/** The same, and no tap does anything meanwhile, but not for ever. */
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
