import { Step } from '../activity/ActivityData';
import { stepOf } from '../activity/owners';
import { Channel } from '../core/boot/Channel';
import { lang } from '../core/text/lang';
import { type Button, type ButtonOptions, image, type Picture } from '../engine';
import { HuoDongData } from '../events/HuoDongData';
import { AutoUtil } from '../ui/AutoUtil';
import { amountOf, iconOf } from '../ui/cells/things';
import { mainButton } from '../ui/kit';
import { priceOf } from './prices';
import type { ShopVo } from './ShopDefinition';

const COIN = 'xingbi_png';

/** What the player can do with a pack that is paid for first and then claimed. */
export enum Pack {
  buy,
  claim,
  soldOut,
}

/**
 * The state of a pack. `bought` is how many count against its limit. Packs that share a place count together, see
 * `HuoDongData.getState1`.
 */
export function packState(goods: ShopVo, bought = HuoDongData.instance.getState(goods)): Pack {
  if (stepOf(goods) === Step.waits) return Pack.claim;
  const isLimited = goods.buy_type > 0 && goods.buy_number > 0;
  return isLimited && bought >= goods.buy_number ? Pack.soldOut : Pack.buy;
}

/** A button for a price in real money, see `showPrice`. */
export const priceButton = (options: ButtonOptions) =>
  mainButton(options, { xb: image(COIN, { x: 10, y: 14, width: 34, height: 34, visible: false }) });

/** The price as the edition writes it, such as "¥6". */
export function priceText(rmb: number): string {
  if (Channel.isOtherCurrency()) return String(rmb * Channel.rmbRate);
  const unit = Channel.loginVars.monetaryunit;
  return unit ? `${rmb}${unit}` : `${lang(1004521)}${rmb}`;
}

/** Writes a real-money price on a button. `text` is a text with a placeholder for the price. */
export function showPrice(button: Button & { xb: Picture }, rmb: number, text?: number): void {
  button.xb.visible = Channel.isOtherCurrency();
  button.xb.source = COIN;
  button.label = text && !button.xb.visible ? lang(text, rmb) : priceText(rmb);
  keepClear(button);
}

/** Writes a price in an in-game currency on a `priceButton`. */
export function showCost(button: Button & { xb: Picture }, goods: ShopVo): void {
  const price = priceOf(goods);
  button.xb.visible = !!price;
  if (price) button.xb.source = iconOf(price);
  button.label = price ? AutoUtil.getNumberStr(amountOf(price)) : '';
  keepClear(button);
}

/** Shifts a long price to the right, so that it does not cover the coin. */
function keepClear({ caption, width, xb }: Button & { xb: Picture }): void {
  const end = xb.x + xb.width;
  const isLong = xb.visible && caption.textWidth > width - 2 * end;
  caption.anchor = { left: isLong ? end : 0, right: 0, top: 0, bottom: 0 };
}
