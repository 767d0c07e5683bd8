import { Constants } from '../../core/Constants';
import { lang } from '../../core/text/lang';
import { buyOne, purchase } from '../../shop/buying';
import { codeOf, priceOf } from '../../shop/prices';
import type { ShopVo } from '../../shop/ShopDefinition';
import { amountOf } from '../../ui/cells/things';
import { ask } from '../../ui/dialogs/ask';
import { isHeld } from '../../ui/holdings';
import { openWindow } from '../../ui/window/openWindow';

const SURE = 1005329;
const GET_MORE = 1005324;
const COIN_TAB = 6;

/**
 * Buys goods for dragon coins after the player has confirmed. If they have too few, offers to open the shop for
 * dragon coins.
 */
export function buyWithCoins(goods: ShopVo): void {
  const price = priceOf(goods);
  if (!price || codeOf(price) !== 'dragon_coin') buyOne(goods);
  else if (isHeld(price)) ask(lang(SURE, amountOf(price)), { ok: () => purchase(goods, 1) });
  else ask(lang(GET_MORE, price.name), { ok: () => openWindow(Constants.UI_ID_SHENMISHOP, COIN_TAB) });
}
