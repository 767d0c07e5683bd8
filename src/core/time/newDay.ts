import { offered } from '../features';
import { askAgain } from '../net/askAgain';
import { LoginData } from '../net/LoginData';

declare module '../features' {
  interface Feature {
    /** What is set back when the server's clock comes to a new day. All `queries` are asked anew then. */
    resets?: readonly (() => void)[];
  }
}

export function beginNewDay(): void {
  for (const reset of offered('resets')) reset();
  LoginData.instance.updateInfo++;
  askAgain();
}
