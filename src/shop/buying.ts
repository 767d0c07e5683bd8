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

/** Buys, and has the player confirm it where gold is not spent without a question. */
export function purchase(goods: Limited & Pick<ShopVo, 'price' | 'discount'>, count: number): void {
  const price = priceOf(goods);
  const buy = () => dispatch(new ShopExchangeInfoEvent(goods.shopId, goods.id, count));
  if (price && codeOf(price) === 'gold') panel('Alert')?.showGoldTip(amountOf(price) * count, buy);
  else buy();
}

/**
 * Lets the player choose how many he buys of some goods, also by their id in the catalogue. He sees what he has of two
 * currencies: if not these, of gold and of what the goods cost, or copper.
 */
export function chooseHowMany(goods: ShopVo | number, currency1?: string, currency2?: string): void {
  const vo = typeof goods === 'number' ? ShopDefinition.instance.getVo(goods) : goods;
  const code = currency1 ? '' : codeOf(priceOf(vo));
  const second = currency2 ?? (code && code !== 'gold' ? code : undefined);
  withPanel('ShopUsePanel', (popup) => popup.show(vo, currency1, second));
}

/** Whether the player's VIP level is too low for some goods; he reads so. */
export function lacksVip({ vip }: ShopVo): boolean {
  if (vip <= RoleData.instance.vip) return false;
  ask(lang(NEEDS_VIP, vip), { onlyOk: true });
  return true;
}

/** Whether the player can pay so many. If not he reads what is short, and sees where to get it. */
export function affords(price: Thing, times = 1): boolean {
  return canPay([price], shortCode(price), { times, ways: codeOf(price) !== 'gold' });
}

/**
 * The buy button of goods that are sold piece by piece. The player reads why when he cannot have them. An activity may
 * count itself how many are `left`.
 */
export function buyOne(goods: ShopVo, left = ShopData.instance.left(goods)): void {
  const price = priceOf(goods);
  if (lacksVip(goods)) return;
  if (left <= 0) panel('ErrorCode')?.addCode(ALL_BOUGHT);
  else if (!price || affords(price)) purchase(goods, 1);
}
