import { GoodsVo } from '../core/tables/GoodsDefinition';
import { NO_GOLD } from '../core/text/errorTexts';
import { lang } from '../core/text/lang';
import { RoleData } from '../heroes/RoleData';
import { amountOf, type Thing, thingsOf } from '../ui/cells/things';
import { isHeld } from '../ui/holdings';
import { type Limited, OFFER_SHOP, ShopData } from './ShopData';
import type { ShopVo } from './ShopDefinition';

/** Text for each kind of limit (`buy_type`): per day, in total, per week, per month. */
const LIMITS = [0, 1002705, 1002706, 1002729, 1002730];
const LIMIT_OF_OFFER = 1002704;

/** Error code for each currency when the player has too little of it. The one for gold leads to where gold is sold. */
const TOO_LITTLE: Partial<Record<string, number>> = {
  gold: NO_GOLD,
  copper: 100124,
  dragon_coin: 100170,
  devote: 100194,
  hd_gold1: 100218,
};
const TOO_LITTLE_OF_ANOTHER = 13610;
const ITEM_SHORT = 100117;

/** Price of one item, with the discount. Undefined for goods that cost real money or nothing. */
export function priceOf({ price, discount }: Pick<ShopVo, 'price' | 'discount'>): Thing | undefined {
  const [first] = thingsOf(price);
  if (first && discount) first.num = Math.ceil((amountOf(first) * discount) / 100);
  return first;
}

/** The text for the purchase limit, such as "今日限购 2/5". Empty without a limit. `count` is how many were bought. */
export function limitText(goods: Limited, count = ShopData.instance.bought(goods)): string {
  if (goods.shopId === OFFER_SHOP) return lang(LIMIT_OF_OFFER, count, 1);
  const text = LIMITS[goods.buy_type];
  return text && goods.buy_number ? lang(text, count, goods.buy_number) : '';
}

export const codeOf = (price: Thing | undefined) => (price instanceof GoodsVo ? price.coding : '');

/** The error code for too little of this currency or item. */
export function shortCode(price: Thing | undefined): number {
  if (price && !(price instanceof GoodsVo)) return ITEM_SHORT;
  return TOO_LITTLE[codeOf(price)] ?? TOO_LITTLE_OF_ANOTHER;
}

/** Whether the player may buy one and can afford it. Used for red dots. */
export function canBuy(goods: ShopVo): boolean {
  const price = priceOf(goods);
  if (!price || ShopData.instance.left(goods) <= 0 || goods.vip > RoleData.instance.vip) return false;
  return isHeld(price);
}
