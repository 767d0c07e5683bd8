import { ChangeWatcher, type Setter } from './ChangeWatcher';
import type { Data } from './Data';

/** Follows watched properties wherever the player is. What only a screen needs ends with it: see `watch`. */
export class BindUtil {
  /**
   * Calls the setter with each new value, and with `now` also at once with the present one.
   */
  static bindSetter<H extends Data, K extends keyof H & string, S = undefined>(
    setter: (this: S, value: H[K]) => void,
    host: H,
    property: K,
    receiver?: S,
    now = false,
  ): ChangeWatcher {
    if (now) setter.call(receiver as S, host[property]);
    return new ChangeWatcher(host, property, setter as Setter, receiver);
  }
}
