/*
 * Builds a section of packs for each opening day and tells the owner code how to read, claim and
 * mark such a pack. Both halves rest on `ActivityData`, where a pack's `buy` entry holds its
 * state.
 */
import { lang } from '../../core/text/lang';
import { ShopDefinition } from '../../shop/ShopDefinition';
import { ActivityData, DAILY_PACK, Step } from '../ActivityData';
import { ActivityDrawEvent2 } from '../ActivityEvents';
import type { Section } from '../offers/kinds';
import { packOffer } from '../offers/Offer';
import type { Owner } from '../owners';

const DAY = 1004622;
const NOT_YET = 100209;

/** The packs of the server's first days, one section for each day. Their state is in `actList2`. */
export function openingDays(): Section[] {
  const activities = ActivityData.instance;
  // A day of 0 counts as day 1, so the first section is open in any case. On day 3, section 4 is
  // locked and section 3 is the one to start with.
  const today = Math.max(1, activities.mvcDay);
  const days = new Set(ShopDefinition.instance.getShopBuyType(DAILY_PACK).map(({ group }) => group));
  return [...days]
    .sort((a, b) => a - b)
    .map((day) => {
      const goods = ShopDefinition.instance.getShopBuyType1(DAILY_PACK, day);
      return {
        name: lang(DAY, day),
        locked: today < day ? NOT_YET : undefined,
        starts: today === day,
        // Worked out on each call, unlike `locked` and `starts`, which keep the values from when
        // the sections were built.
        dot: () => goods.some((pack) => activities.getNote2(pack)),
        offers: () => goods.map((pack) => packOffer(pack, activities.getZDLnum(pack))),
      };
    });
}

export const openingOwner: Owner = {
  activity: DAILY_PACK,
  changed({ group = 0 }) {
    ActivityData.instance.tellDay(group);
  },
  stepOf({ id, shopId }) {
    // No entry means the pack is still running, 1 that it waits to be claimed, and any other value
    // that it was taken.
    const state = ActivityData.instance.actList2[shopId]?.buy?.[id];
    if (state === undefined) return Step.running;
    return state === 1 ? Step.waits : Step.taken;
  },
  claim: ({ shopId, id }) => new ActivityDrawEvent2(shopId, id),
  draw(goodsId) {
    const { actList2 } = ActivityData.instance;
    actList2[DAILY_PACK] ??= {};
    // Writes 0, which `stepOf` reads as taken, and keeps the entries of the other packs.
    actList2[DAILY_PACK].buy = { ...actList2[DAILY_PACK].buy, [goodsId]: 0 };
  },
};
