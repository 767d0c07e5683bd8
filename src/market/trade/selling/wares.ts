import { ShopData } from '../../../shop/ShopData';
import type { ShopVo } from '../../../shop/ShopDefinition';
import { amountOf, firstOf, type Thing } from '../../../ui/cells/things';
import { holdingOf } from '../../../ui/holdings';
import type { MarketShopVo } from '../../ShiChangData';

/** What the player hands in, and what he gets for it. */
export const askedOf = ({ price }: ShopVo): Thing | undefined => firstOf(price);
export const givenFor = ({ reward }: ShopVo): Thing | undefined => firstOf(reward);

export function heldOf(goods: ShopVo): number {
  const asked = askedOf(goods);
  return asked ? holdingOf(asked) : 0;
}

/** How often the player can hand in what one exchange takes. */
export function exchangesOf(goods: ShopVo): number {
  const asked = askedOf(goods);
  const need = asked ? amountOf(asked) : 0;
  return need > 0 ? Math.min(Math.floor(heldOf(goods) / need), ShopData.instance.left(goods)) : 0;
}

/** What one exchange brings: at a stall the price of the day, if it has one for these goods. */
export function worthOf(goods: ShopVo, stall?: MarketShopVo): number {
  const given = givenFor(goods);
  const today = goods.random ? 0 : stall?.marketGoodsInfoMap?.[goods.id]?.changePer;
  return today || (given ? amountOf(given) : 0);
}

/** By how many percent the price of the day lies above the usual one. */
export function riseOf(goods: ShopVo, stall?: MarketShopVo): number {
  const usual = worthOf(goods);
  return usual > 0 ? Math.ceil((100 * worthOf(goods, stall)) / usual) - 100 : 0;
}

/** What the player has comes first, goods of the day after the others, then by their number. */
export const byHolding = (a: ShopVo, b: ShopVo): number =>
  Number(heldOf(b) > 0) - Number(heldOf(a) > 0) ||
  (heldOf(a) > 0 ? Number(!!a.random) - Number(!!b.random) : 0) ||
  a.id - b.id;

/** What a stall buys today: its usual goods, and one of those that change. */
export function goodsAt({ id, randomShopId }: MarketShopVo): ShopVo[] {
  const all = ShopData.instance.goodsOf(Number(id));
  return all.filter((goods) => !goods.random || goods.id === Number(randomShopId)).sort(byHolding);
}
