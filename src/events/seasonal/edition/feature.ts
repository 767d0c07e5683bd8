/*
 * Defines five pages that sell packs in event shops. Two are built here from the shop data: one
 * lists packs by the player's level, the other has a section for each day. The other three leave
 * their list to `exchange`. Most purchases go through `buyPack`, which checks the price first,
 * while the hero packs use `buyWithCoins`.
 */
import { ActivityData } from '../../../activity/ActivityData';
import { exchange, offers, type Section, stillOpen } from '../../../activity/offers/kinds';
import { Can, exchangeOffer, type GoodsOffer } from '../../../activity/offers/Offer';
import { buyWithCoins } from '../../../activity/timed/coins';
import { Constants } from '../../../core/Constants';
import type { Feature } from '../../../core/features';
import { Fun } from '../../../core/tables/Fun';
import { lang } from '../../../core/text/lang';
import { RoleData } from '../../../heroes/RoleData';
import { askShop } from '../../../shop/askShop';
import { goodsSold } from '../../../shop/goodsSold';
import { ShopData } from '../../../shop/ShopData';
import { ShopDefinition, type ShopVo } from '../../../shop/ShopDefinition';
import { buyPack } from './buying';

const [EVENTS, HUB, TIMED] = [Constants.UI_ID_HUODONG, Constants.UI_ID_ACTIVITY, Constants.UI_ID_TIMEHUODONG];
const BY_LEVEL = 58;
const BY_DAY = 59;
const [FROM_LEVEL, NEXT_LEVEL, DAY] = [1004860, 1004858, 1004622];
const NOT_YET = 100209;

const isSoldOut = (goods: ShopVo) => ShopData.instance.left(goods) <= 0;

/** The packs up to the player's level, and the next one, which shows when it unlocks. Sold-out packs come last. */
function levelPacks(): ShopVo[] {
  // `group` is the level a pack needs. The search stops at the first pack above the player's
  // level, so it relies on goods in rising order. With groups 10, 20, 30, 40, 50 and level 35,
  // `next` is 3 and the first four are listed.
  const goods = goodsSold(BY_LEVEL);
  const next = goods.findIndex(({ group }) => group > RoleData.instance.level);
  // Both branches make a copy, because `sort` works in place and would otherwise reorder the array
  // that `goodsSold` returned.
  const listed = next < 0 ? [...goods] : goods.slice(0, next + 1);
  return listed.sort((a, b) => Number(isSoldOut(a)) - Number(isSoldOut(b)) || a.group - b.group);
}

/**
 * A pack above the player's level stays visible but has to wait, and its note names the level it
 * needs.
 */
function levelOffer(goods: ShopVo): GoodsOffer {
  const offer = exchangeOffer(goods, buyPack);
  if (goods.group <= RoleData.instance.level) return offer;
  return { ...offer, can: Can.wait, note: lang(FROM_LEVEL, goods.group) };
}

/**
 * Here `group` is a day, both of the event and of its packs. Without a running event, day 1 counts
 * as today. On day 2, the sections of days 1 and 2 are open, the page starts at day 2, and day 3
 * is locked.
 */
function days(): Section[] {
  const today = ActivityData.instance.actList[BY_DAY]?.group ?? 1;
  const groups = new Set(ShopDefinition.instance.getShopBuyType(BY_DAY).map(({ group }) => group));
  return [...groups]
    .sort((a, b) => a - b)
    .map((day) => ({
      name: lang(DAY, day),
      locked: day > today ? NOT_YET : undefined,
      starts: day === today,
      // Reads the goods at each call and not when the sections are built, so a later shop reply is
      // included.
      offers: (id) =>
        stillOpen(
          id,
          goodsSold(BY_DAY)
            .filter(({ group }) => group === day)
            .map((goods) => exchangeOffer(goods, buyPack)),
        ),
    }));
}

/**
 * Packs that one edition sells for in-game currencies. They take the tabs where other editions sell packs for real
 * money.
 */
export const feature: Feature = {
  hubPages: [
    exchange({
      window: EVENTS,
      tab: 2,
      runs: [{ activity: 57 }],
      unlisted: true,
      hero: 'taishici',
      buy: buyPack,
    }),
    offers({
      window: EVENTS,
      tab: 5,
      runs: [{ activity: BY_LEVEL }],
      unlisted: true,
      hero: 'xuhuang',
      ask: askShop,
      offers: (id) => stillOpen(id, levelPacks().map(levelOffer)),
      // Names the level that unlocks the next pack. If that pack is sold out or no pack is left
      // above the player's level, the line stays empty.
      total() {
        const next = levelPacks().find((goods) => goods.group > RoleData.instance.level && !isSoldOut(goods));
        return next ? [{ text: lang(NEXT_LEVEL, next.group) }] : [];
      },
    }),
    exchange({
      window: HUB,
      tab: 1,
      runs: [{ activity: 60, gate: Fun.editionHeroPacks }],
      name: 1004602,
      icon: '232_json.232_3',
      hero: 'zhangfei',
      buy: buyWithCoins,
      page: () => import('../../hub/HuoDong4').then((m) => m.HuoDong4),
    }),
    offers({
      window: TIMED,
      tab: 10,
      runs: [{ activity: BY_DAY, gate: Fun.editionDayPacks }],
      unlisted: true,
      hero: 'dianwei',
      ask: askShop,
      sections: days,
    }),
    exchange({
      window: TIMED,
      tab: 3,
      runs: [{ kind: 44, gate: Fun.editionDirectPacks }],
      unlisted: true,
      hero: 'xiahoudun',
      shared: true,
      buy: buyPack,
    }),
  ],
};
