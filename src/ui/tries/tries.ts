import { BossData } from '../../campaign/BossData';
import { watch, whileOnStage } from '../../core/mvc/life';
import { panel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import type { DisplayObject, Words } from '../../engine';
import { BuyTimesPanel, type SaleWords } from '../popups/BuyTimesPanel';
import { askTries, type Counter } from './counters';
import { VipData } from './VipData';
import { VipPowerDefinition } from './VipPowerDefinition';
import { WanjNumDefinition } from './WanjNumDefinition';

function left(counter: Counter): number {
  if (typeof counter === 'number') return BossData.instance.getWanjNum(counter);
  return VipData.instance.getLastTime(counter.vip);
}

const rowOf = (counter: Counter) =>
  typeof counter === 'number'
    ? WanjNumDefinition.instance.row(counter)
    : VipPowerDefinition.instance.row(counter.vip);

/** Attempts left, out of those that a day gives: "2/3". */
export function triesLeft(counter: Counter): string {
  return `${left(counter)}/${rowOf(counter).base_num}`;
}

/** Like `triesLeft`, but in a text that has a place for each of the two numbers. */
export const triesText = (counter: Counter, text: Words): string =>
  lang(text, ...triesLeft(counter).split('/'));

/**
 * Asks the server for a counter at each opening of a screen. `draw` runs at each opening, and whenever the number of
 * attempts changes.
 */
export function watchTries<P extends DisplayObject>(
  part: P,
  counter: Counter,
  draw: (this: P) => void,
): void {
  whileOnStage(part, () => askTries(counter));
  if (typeof counter === 'object') watch(part, VipData.instance, 'update', draw);
  else watch(part, BossData.instance, 'numChange', draw);
}

/**
 * Makes a button sell more attempts. The more the player has bought today, the dearer they are, so each opening asks
 * the server.
 */
export function sellTries(button: DisplayObject, counter: Counter, words?: SaleWords): void {
  whileOnStage(button, () => askTries(counter));
  button.on('tap', () => buyTries(counter, words));
}

/**
 * Lets the player buy more attempts for today. If energy is sold instead, `words` are the title and a line that
 * says how much.
 */
export function buyTries(counter: Counter, words?: SaleWords): void {
  BuyTimesPanel.instance.show(rowOf(counter), words);
}

/**
 * Whether the player has an attempt left. If not, the text of `errorCode` shows. Without a code the player can buy
 * more.
 */
export function needTry(counter: Counter, errorCode?: number): boolean {
  if (left(counter) > 0) return true;
  if (errorCode) panel('ErrorCode')?.addCode(errorCode);
  else buyTries(counter);
  return false;
}
