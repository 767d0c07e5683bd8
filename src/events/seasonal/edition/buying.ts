import { Constants } from '../../../core/Constants';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { lang } from '../../../core/text/lang';
import { priceOf } from '../../../shop/prices';
import type { ShopVo } from '../../../shop/ShopDefinition';
import { ShopExchangeInfoEvent } from '../../../shop/ShopEvents';
import { ask } from '../../../ui/dialogs/ask';
import { isHeld } from '../../../ui/holdings';
import { openWindow } from '../../../ui/window/openWindow';

const SHORT = 1005324;
/** Tab of the special shop that sells currencies. */
const CURRENCIES = 6;

/** Buys a pack for a currency. If the player has too little, offers to open the shop that sells it. */
export function buyPack(goods: ShopVo): void {
  const price = priceOf(goods);
  if (!price) return;
  if (isHeld(price)) dispatch(new ShopExchangeInfoEvent(goods.shopId, goods.id, 1));
  else ask(lang(SHORT, price.name), { ok: () => openWindow(Constants.UI_ID_SHENMISHOP, CURRENCIES) });
}
