import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { ShopDefinition, type ShopVo } from '../../shop/ShopDefinition';
import { AutoUtil } from '../../ui/AutoUtil';
import { amountOf, thingsOf } from '../../ui/cells/things';
import type { HubPage } from '../../ui/window/HubPageVo';
import { ActivityData } from '../ActivityData';
import { type EventRow, offers } from '../offers/kinds';
import { Can, type Offer } from '../offers/Offer';
import { claimOf, type Owner } from '../owners';
import { TimeHdData } from '../TimeHdData';

const TAKEN = 1006342;
const NOT_YET = 1004314;

/**
 * The player's progress towards a rebate: the amount needed, how much is spent towards the next claim, and how often
 * it was claimed.
 */
function progressOf({ id, shopId, price }: ShopVo) {
  const [cost] = thingsOf(price);
  const step = cost ? amountOf(cost) : 0;
  const { consume = 0, takeCnt = 0 } = ActivityData.instance.actList[shopId]?.consumeMap?.[id] ?? {};
  const taken = Math.max(0, takeCnt);
  return { cost, step, taken, reached: consume - step * taken };
}

function canClaim(goods: ShopVo): boolean {
  const { step, taken, reached } = progressOf(goods);
  return step > 0 && taken < goods.buy_number && reached >= step;
}

function rebateOffer(goods: ShopVo): Offer {
  const { id, intro, reward, buy_number } = goods;
  const { cost, step, taken, reached } = progressOf(goods);
  const name = `${intro || `${cost?.name ?? ''} ${step}`}  ${lang(TAKEN)}${taken}/${buy_number}`;
  const offer = { id, name, reward };
  if (taken >= buy_number) return { ...offer, can: Can.nothing };
  return {
    ...offer,
    count: `${AutoUtil.getNumberStr(reached)}/${AutoUtil.getNumberStr(step)}`,
    can: canClaim(goods) ? Can.claim : Can.wait,
    act: () => dispatch(claimOf(goods)),
    reached,
    needed: step,
    note: lang(NOT_YET),
  };
}

const goodsOf = (activity: number) => ShopDefinition.instance.getShopBuyType(activity);

/** An event that returns part of what the player spends. Each step can be claimed several times. */
export function rebate(row: EventRow): HubPage {
  const waits = () => goodsOf(TimeHdData.instance.idOf(...row.runs)).some(canClaim);
  return offers({ dot: waits, kept: waits, ...row, offers: (id) => goodsOf(id).map(rebateOffer) });
}

/** Rebates store their number of claims in `consumeMap`, next to the amount spent. */
export const rebateOwners: readonly Owner[] = [114, 115].map((activity) => ({
  activity,
  draw(goodsId) {
    const one = ActivityData.instance.actList[activity]?.consumeMap?.[goodsId];
    if (one) one.takeCnt = Math.max(0, one.takeCnt ?? 0) + 1;
  },
}));
