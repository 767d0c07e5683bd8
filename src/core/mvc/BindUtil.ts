import { ChangeWatcher, type Setter } from './ChangeWatcher';
import type { Data } from './Data';

/** Follows watched properties for as long as the game runs. Screens use `watch` instead, which ends when they close. */
export class BindUtil {
  /** Calls the setter with each new value. With `now` it is called at once with the present value, too. */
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
