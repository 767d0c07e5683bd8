import { offered } from '../features';
import { askAgain } from '../net/askAgain';
import { LoginData } from '../net/LoginData';

declare module '../features' {
  interface Feature {
    /** Functions that reset something when a new day begins on the server. All `queries` are asked again then. */
    resets?: readonly (() => void)[];
  }
}

export function beginNewDay(): void {
  for (const reset of offered('resets')) reset();
  LoginData.instance.updateInfo++;
  askAgain();
}
