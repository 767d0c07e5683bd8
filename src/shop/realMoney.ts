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

/** What the player can do about a pack that is paid for first and claimed then. */
export enum Pack {
  buy,
  claim,
  soldOut,
}

/** `bought` is how many of it count against its limit: all those of its place for some, see `HuoDongData.getState1`. */
export function packState(goods: ShopVo, bought = HuoDongData.instance.getState(goods)): Pack {
  if (stepOf(goods) === Step.waits) return Pack.claim;
  const isLimited = goods.buy_type > 0 && goods.buy_number > 0;
  return isLimited && bought >= goods.buy_number ? Pack.soldOut : Pack.buy;
}

/** A button that says what something costs in real money: see `showPrice`. */
export const priceButton = (options: ButtonOptions) =>
  mainButton(options, { xb: image(COIN, { x: 10, y: 14, width: 34, height: 34, visible: false }) });

/** The price as the edition writes it: "¥6". */
export function priceText(rmb: number): string {
  if (Channel.isOtherCurrency()) return String(rmb * Channel.rmbRate);
  const unit = Channel.loginVars.monetaryunit;
  return unit ? `${rmb}${unit}` : `${lang(1004521)}${rmb}`;
}

/** Writes the price on a button. `text` is one that the price stands in. */
export function showPrice(button: Button & { xb: Picture }, rmb: number, text?: number): void {
  button.xb.visible = Channel.isOtherCurrency();
  button.xb.source = COIN;
  button.label = text && !button.xb.visible ? lang(text, rmb) : priceText(rmb);
  keepClear(button);
}

/** Writes on such a button what goods cost of what the player has. */
export function showCost(button: Button & { xb: Picture }, goods: ShopVo): void {
  const price = priceOf(goods);
  button.xb.visible = !!price;
  if (price) button.xb.source = iconOf(price);
  button.label = price ? AutoUtil.getNumberStr(amountOf(price)) : '';
  keepClear(button);
}

/** A long price moves aside for the coin before it. */
function keepClear({ caption, width, xb }: Button & { xb: Picture }): void {
  const end = xb.x + xb.width;
  const isLong = xb.visible && caption.textWidth > width - 2 * end;
  caption.anchor = { left: isLong ? end : 0, right: 0, top: 0, bottom: 0 };
}
