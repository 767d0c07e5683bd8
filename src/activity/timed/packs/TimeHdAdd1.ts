/*
 * Puts a question before a purchase with dragon coins: with enough of them it asks for consent and
 * buys one, otherwise it offers the way to the shop window.
 */
import { Constants } from '../../../core/Constants';
import { lang } from '../../../core/text/lang';
import { purchase } from '../../../shop/buying';
import { codeOf, priceOf } from '../../../shop/prices';
import { amountOf } from '../../../ui/cells/things';
import { ask } from '../../../ui/dialogs/ask';
import { isHeld } from '../../../ui/holdings';
import { openWindow } from '../../../ui/window/openWindow';
import { ExchangePage } from '../../offers/ExchangePage';
import { Can, type Offer } from '../../offers/Offer';

const SURE = 1005329;
const GET_MORE = 1005324;
const COIN_TAB = 6;

/** Goods for dragon coins: the player confirms it, or is led to where he gets more. */
export class TimeHdAdd1 extends ExchangePage {
  protected override take(offer: Offer): void {
    const { goods, can } = offer;
    const price = priceOf(goods);
    // Anything that cannot be exchanged, has no price or costs another currency is left to the
    // base page, so the branches below can rely on a price.
    if (can !== Can.exchange || !price || codeOf(price) !== 'dragon_coin') super.take(offer);
    else if (isHeld(price)) ask(lang(SURE, amountOf(price)), { ok: () => purchase(goods, 1) });
    else ask(lang(GET_MORE, price.name), { ok: () => openWindow(Constants.UI_ID_SHENMISHOP, COIN_TAB) });
  }
}
