import { ShopData } from '../../../shop/ShopData';
import type { ShopVo } from '../../../shop/ShopDefinition';
import { amountOf, firstOf, type Thing } from '../../../ui/cells/things';
import { holdingOf } from '../../../ui/holdings';
import type { MarketShopVo } from '../../ShiChangData';

/** What the player hands in; `givenFor`: what they get for it. */
export const askedOf = ({ price }: ShopVo): Thing | undefined => firstOf(price);
export const givenFor = ({ reward }: ShopVo): Thing | undefined => firstOf(reward);

export function heldOf(goods: ShopVo): number {
  const asked = askedOf(goods);
  return asked ? holdingOf(asked) : 0;
}

/** How many exchanges the player has enough for, within the shop's limit. */
export function exchangesOf(goods: ShopVo): number {
  const asked = askedOf(goods);
  const need = asked ? amountOf(asked) : 0;
  return need > 0 ? Math.min(Math.floor(heldOf(goods) / need), ShopData.instance.left(goods)) : 0;
}

/** What one exchange brings. At a stall this is the price of the day, if these goods have one. */
export function worthOf(goods: ShopVo, stall?: MarketShopVo): number {
  const given = givenFor(goods);
  const today = goods.random ? 0 : stall?.marketGoodsInfoMap?.[goods.id]?.changePer;
  return today || (given ? amountOf(given) : 0);
}

/** How far the price of the day lies above the usual one, in percent. */
export function riseOf(goods: ShopVo, stall?: MarketShopVo): number {
  const usual = worthOf(goods);
  return usual > 0 ? Math.ceil((100 * worthOf(goods, stall)) / usual) - 100 : 0;
}

/** Sorts goods that the player has first, with the special offer last among them. Otherwise they go by their id. */
export const byHolding = (a: ShopVo, b: ShopVo): number =>
  Number(heldOf(b) > 0) - Number(heldOf(a) > 0) ||
  (heldOf(a) > 0 ? Number(!!a.random) - Number(!!b.random) : 0) ||
  a.id - b.id;

/** What a stall buys today: its usual goods, and one special offer. */
export function goodsAt({ id, randomShopId }: MarketShopVo): ShopVo[] {
  const all = ShopData.instance.goodsOf(Number(id));
  return all.filter((goods) => !goods.random || goods.id === Number(randomShopId)).sort(byHolding);
}
