import { BossData } from '../campaign/BossData';
import { panel } from '../core/panels';
import { VipData } from '../core/time/VipData';
import { VipPowerDefinition } from '../core/time/VipPowerDefinition';
import { WanjNumDefinition } from '../core/time/WanjNumDefinition';
import { BuyTimesPanel } from './popups/BuyTimesPanel';

/** What a player may do so often a day: the id in table `permission`, or in `vip_permission`: `{ vip: 6 }`. */
export type Counter = number | { vip: number };

function left(counter: Counter): number {
  if (typeof counter === 'number') return BossData.instance.getWanjNum(counter);
  return VipData.instance.getLastTime(counter.vip);
}

const rowOf = (counter: Counter) =>
  typeof counter === 'number'
    ? WanjNumDefinition.instance.row(counter)
    : VipPowerDefinition.instance.row(counter.vip);

/** How often the player may do it today, of how often a day: "2/3". */
export function triesLeft(counter: Counter): string {
  return `${left(counter)}/${rowOf(counter).base_num}`;
}

/** Sells more of them for today. */
export function buyTries(counter: Counter): void {
  BuyTimesPanel.instance.show(rowOf(counter));
}

/** Whether the player may do it once more. When not, he reads the text of the error code, or can buy more. */
export function needTry(counter: Counter, errorCode?: number): boolean {
  if (left(counter) > 0) return true;
  if (errorCode) panel('ErrorCode')?.addCode(errorCode);
  else buyTries(counter);
  return false;
}
