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

/** How often the player may do it today, of how often a day: "2/3". */
export function triesLeft(counter: Counter): string {
  return `${left(counter)}/${rowOf(counter).base_num}`;
}

/** The same in a text that has a place for each of the two numbers. */
export const triesText = (counter: Counter, text: Words): string =>
  lang(text, ...triesLeft(counter).split('/'));

/** Asks the server for them at each opening of a screen, and draws them then and whenever there are more or fewer. */
export function watchTries<P extends DisplayObject>(
  part: P,
  counter: Counter,
  draw: (this: P) => void,
): void {
  whileOnStage(part, () => askTries(counter));
  if (typeof counter === 'object') watch(part, VipData.instance, 'update', draw);
  else watch(part, BossData.instance, 'numChange', draw);
}

/** Has a button sell more of them. The more the player has bought today the dearer they are: each opening asks. */
export function sellTries(button: DisplayObject, counter: Counter, words?: SaleWords): void {
  whileOnStage(button, () => askTries(counter));
  button.on('tap', () => buyTries(counter, words));
}

/** Sells more of them for today. What is no attempt but strength comes with a title and a line about how much it is. */
export function buyTries(counter: Counter, words?: SaleWords): void {
  BuyTimesPanel.instance.show(rowOf(counter), words);
}

/** Whether the player may do it once more. When not, he reads the text of the error code, or can buy more. */
export function needTry(counter: Counter, errorCode?: number): boolean {
  if (left(counter) > 0) return true;
  if (errorCode) panel('ErrorCode')?.addCode(errorCode);
  else buyTries(counter);
  return false;
}
