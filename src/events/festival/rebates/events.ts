/*
 * Builds a tab for each shop in `SHOPS` and turns its packs into offers. `ask` requests the shop's
 * state, the reply lands in `JieRiRBHdData`, and `offerOf` reads it to choose between buying,
 * claiming and no action. Two deadlines apply: buying stops at `sellsUntil`, claiming at the end
 * of the activity.
 */
import { offers } from '../../../activity/offers/kinds';
import { Can, exchangeOffer, type Offer } from '../../../activity/offers/Offer';
import { Constants } from '../../../core/Constants';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { panel } from '../../../core/panels';
import { lang } from '../../../core/text/lang';
import { serverNow } from '../../../core/time/serverNow';
import { ShopDefinition, type ShopVo } from '../../../shop/ShopDefinition';
import { canPay } from '../../../ui/holdings';
import type { HubPage } from '../../../ui/window/HubPageVo';
import { HuoDongData } from '../../HuoDongData';
import { JieRiRBHdData, Rebate } from './JieRiRBHdData';
import { JieRiRBHdEvent, JieRiRBHdGmEvent, JieRiRBHdRwEvent } from './JieRiRBHdEvents';

const CLAIMS = 1006342;
const ENDED = 1007515;
const [TOO_LATE, TOO_LITTLE] = [100237, 100170];

function buy({ id: goodsId, shopId, price }: ShopVo): void {
  const rebates = JieRiRBHdData.instance;
  // 0 means that the server has not sent the deadline yet. Without this line, `isSelling` would be
  // false and the player would see `TOO_LATE` by mistake.
  if (!rebates.sellsUntil(shopId)) return;
  if (!rebates.isSelling(shopId)) panel('ErrorCode')?.addCode(TOO_LATE);
  else if (canPay(price, TOO_LITTLE)) dispatch(new JieRiRBHdGmEvent({ goodsId }));
}

function offerOf(goods: ShopVo): Offer {
  const rebates = JieRiRBHdData.instance;
  const offer = {
    ...exchangeOffer(goods, buy, 0),
    count: `${lang(CLAIMS)}${rebates.claims(goods)}/${goods.weight}`,
  };
  const state = rebates.stateOf(goods);
  if (state === Rebate.forSale) return offer;
  // Covers `claimed` and `finished`. A claimed pack with payouts left stays here until a reply no
  // longer lists it as bought.
  if (state !== Rebate.waits) return { ...offer, can: Can.nothing };
  if (HuoDongData.instance.endOf(goods.shopId) <= serverNow())
    return { ...offer, can: Can.wait, note: lang(ENDED) };
  return { ...offer, can: Can.claim, act: () => dispatch(new JieRiRBHdRwEvent({ goodsId: goods.id })) };
}

const SHOPS = [
  [19, 68, 'yuanshao'],
  [20, 69, 'zhouyu'],
  [21, 70, 'sunquan'],
] as const;

/** Shops for packs that pay out more than they cost, after each purchase. */
export const rebateEvents: readonly HubPage[] = SHOPS.map(([tab, kind, hero]) =>
  offers({
    window: Constants.UI_ID_TIMEHUODONG,
    tab,
    runs: [{ kind }],
    unlisted: true,
    hero,
    // The reply is stored under this id, but `stateOf` looks it up by the pack's `shopId`, so the
    // two must be equal.
    ask: (id) => dispatch(new JieRiRBHdEvent({ id })),
    offers: (id) => ShopDefinition.instance.getShopBuyType(id).map(offerOf),
    page: () => import('./JieRiRBHd5').then((m) => m.JieRiRBHd5),
  }),
);
