import { TimeInfoEvent } from '../CoreEvents';
import { dispatch } from '../mvc/MvcEventDispatcher';
import { ServerClock, serverNow } from './serverNow';

/** When the app went to the background, by the phone's clock and by the server's. */
let left: { at: number; time: number } | undefined;

/**
 * Keeps the server's clock right while the app is in the background, where all timers stand still. On the return it
 * adds the time that has passed, and then asks the server.
 */
export function keepTime(isHidden: boolean): void {
  const clock = ServerClock.instance;
  if (isHidden) {
    left = { at: Date.now(), time: serverNow() };
    return;
  }
  const before = left;
  left = undefined;
  if (!before?.time) return;
  clock.mvcTime = Math.max(serverNow(), before.time + Date.now() - before.at);
  dispatch(new TimeInfoEvent());
}
