import { ShopData } from '../../shop/ShopData';
import { TimeUtil } from './TimeUtil';

/** Notes in the browser of when something was last done, for what happens once a day by the server's clock. */

export function doneToday(key: string): boolean {
  const time = localStorage.getItem(key);
  return !!time && sameDay(Number(time), ShopData.instance.now);
}

export function noteToday(key: string): void {
  localStorage.setItem(key, String(ShopData.instance.now));
}

/** Days are those of the player's own time zone. */
export function sameDay(a: number, b: number): boolean {
  return TimeUtil.getTimeString1(a) === TimeUtil.getTimeString1(b);
}
