import { TimeInfoEvent } from '../CoreEvents';
import { dispatch } from '../mvc/MvcEventDispatcher';
import { ServerClock, serverNow } from './serverNow';

/** When the app went to the background: by the phone's clock, and by the server's. */
let left: { at: number; time: number } | undefined;

/**
 * An app in the background stands still, and the server's clock in it. Back on the screen it is right at once: what
 * the server has said meanwhile counts from now on.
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
