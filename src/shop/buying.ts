import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { panel, withPanel } from '../core/panels';
import { lang } from '../core/text/lang';
import { RoleData } from '../heroes/RoleData';
import { amountOf, type Thing } from '../ui/cells/things';
import { ask } from '../ui/dialogs/ask';
import { canPay } from '../ui/holdings';
import { codeOf, priceOf, shortCode } from './prices';
import { type Limited, ShopData } from './ShopData';
import { ShopDefinition, type ShopVo } from './ShopDefinition';
import { ShopExchangeInfoEvent } from './ShopEvents';

const NEEDS_VIP = 1004829;
const ALL_BOUGHT = 100116;

/** Buys goods. If they cost gold, the player may have to confirm it first. */
export function purchase(goods: Limited & Pick<ShopVo, 'price' | 'discount'>, count: number): void {
  const price = priceOf(goods);
  const buy = () => dispatch(new ShopExchangeInfoEvent(goods.shopId, goods.id, count));
  if (price && codeOf(price) === 'gold') panel('Alert')?.showGoldTip(amountOf(price) * count, buy);
  else buy();
}

/**
 * Lets the player choose how many of some goods to buy. `goods` can be an id. The popup shows the balance of two
 * currencies: by default gold, and the currency of the goods or copper.
 */
export function chooseHowMany(goods: ShopVo | number, currency1?: string, currency2?: string): void {
  const vo = typeof goods === 'number' ? ShopDefinition.instance.getVo(goods) : goods;
  const code = currency1 ? '' : codeOf(priceOf(vo));
  const second = currency2 ?? (code && code !== 'gold' ? code : undefined);
  withPanel('ShopUsePanel', (popup) => popup.show(vo, currency1, second));
}

/** Whether the player's VIP level is too low for these goods. If so, a message says it. */
export function lacksVip({ vip }: ShopVo): boolean {
  if (vip <= RoleData.instance.vip) return false;
  ask(lang(NEEDS_VIP, vip), { onlyOk: true });
  return true;
}

/** Whether the player can pay for this many. If not, a message says what is missing and shows where to get it. */
export function affords(price: Thing, times = 1): boolean {
  return canPay([price], shortCode(price), { times, ways: codeOf(price) !== 'gold' });
}

/**
 * Buys one item, for goods without a quantity choice. If the player can't buy it, a message says why. Pass `left` if
 * an activity counts the limit itself.
 */
export function buyOne(goods: ShopVo, left = ShopData.instance.left(goods)): void {
  const price = priceOf(goods);
  if (lacksVip(goods)) return;
  if (left <= 0) panel('ErrorCode')?.addCode(ALL_BOUGHT);
  else if (!price || affords(price)) purchase(goods, 1);
}
