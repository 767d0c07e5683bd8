import type { Way } from '../../activity/offers/Offer';
import { TimeHdData } from '../../activity/TimeHdData';
import { Constants } from '../../core/Constants';
import { Fun } from '../../core/tables/Fun';
import { lang } from '../../core/text/lang';
import { buyOne } from '../../shop/buying';
import { priceOf } from '../../shop/prices';
import type { ShopVo } from '../../shop/ShopDefinition';
import { ask } from '../../ui/dialogs/ask';
import { isHeld } from '../../ui/holdings';
import { openWindow } from '../../ui/window/openWindow';

const TOO_FEW = 1004644;
const GET_TOKENS = 1004818;
const PACKS = 1;

const sellsTokens = () => TimeHdData.instance.isOn({ activity: 18, gate: Fun.claimPacks });

/** Leads to the packs that contain tokens. */
export const toTokens: Way = {
  label: GET_TOKENS,
  leads: sellsTokens,
  go: () => openWindow(Constants.UI_ID_ACTIVITY, PACKS),
};

/** Buys goods for event tokens. If the player has too few, offers to open the packs that contain some. */
export function buyWithTokens(goods: ShopVo): void {
  if (!sellsTokens() || isHeld(priceOf(goods))) buyOne(goods);
  else ask(lang(TOO_FEW), { ok: toTokens.go });
}
