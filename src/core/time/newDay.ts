import { BossData } from '../../campaign/BossData';
import { offered } from '../features';
import { askAgain } from '../net/askAgain';
import { LoginData } from '../net/LoginData';
import { VipData } from '../tries/VipData';

declare module '../features' {
  interface Feature {
    /** What is set back when the server's clock comes to a new day. All `queries` are asked anew then. */
    resets?: readonly (() => void)[];
  }
}

export function beginNewDay(): void {
  for (const reset of offered('resets')) reset();
  // Whatever may be done so often a day can be done anew.
  for (const counters of [BossData.instance, VipData.instance])
    counters.reqNum(Object.keys(counters.timesList).map(Number));
  LoginData.instance.updateInfo++;
  askAgain();
}
