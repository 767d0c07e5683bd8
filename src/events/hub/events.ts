/*
 * Describes the pages of two windows as data, which the feature hands on as its hub pages. The
 * kinds fund, packs, offers and exchange build each page from its entry. Entries hold functions
 * where the answer depends on the player, so dots, offers and totals are worked out from the
 * current data when called. Cells' page classes are imported only when a page is opened.
 */
import { ActivityData } from '../../activity/ActivityData';
import { exchange, fund, offers, packs, stillOpen } from '../../activity/offers/kinds';
import { TimeHdData } from '../../activity/TimeHdData';
import { Constants } from '../../core/Constants';
import { Fun } from '../../core/tables/Fun';
import { lang } from '../../core/text/lang';
import { RoleData } from '../../heroes/RoleData';
import { ShopData } from '../../shop/ShopData';
import { ShopDefinition } from '../../shop/ShopDefinition';
import { tint } from '../../ui/kit';
import type { HubPage } from '../../ui/window/HubPageVo';
import { HuoDongData } from '../HuoDongData';
import { levelGift } from './levelGift';
import { buyWithTokens, toTokens } from './tokens';

const NEXT_LEVEL = 1004858;

const window = Constants.UI_ID_HUODONG;
const hub = Constants.UI_ID_ACTIVITY;
const background = 'activityBg1_jpg';

const packsRun = { activity: 16, gate: Fun.eventPacks };
/**
 * Used by the page's runs and by its kept test, so both ask about the same activity and gate.
 */
const tokensRun = { activity: 17, gate: Fun.exchangeEvent };

const events = () => HuoDongData.instance;

/** Packs and funds of the hub, and the exchange shop for the tokens that some packs contain. */
export const panelEvents: readonly HubPage[] = [
  fund({
    window,
    tab: 1,
    runs: [{ activity: 13, gate: Fun.dailyFund }],
    unlisted: true,
    name: 1004802,
    icon: '234_json.234_1',
    hero: 'huatuo',
    background,
    pack: 1300,
  }),
  fund({
    window,
    tab: 6,
    runs: [{ activity: 72, gate: Fun.dragonTreasure }],
    unlisted: true,
    name: 1004861,
    icon: '234_json.234_6',
    hero: 'zhaoyun',
    background,
    pack: 22501,
  }),
  packs({
    window,
    tab: 2,
    runs: [packsRun],
    unlisted: true,
    name: 1004803,
    icon: '234_json.234_2',
    hero: 'ganning',
    flag: 'isTrue',
    background,
    once: true,
    // Goods are chosen by the group of the running activity. Group 1 applies while no entry for
    // the activity has been received.
    goods: (id) => ShopDefinition.instance.getShopBuyType1(id, ActivityData.instance.actList[id]?.group ?? 1),
  }),
  offers({
    window,
    tab: 5,
    runs: [{ activity: 32, gate: Fun.levelGifts }],
    unlisted: true,
    name: 1004857,
    icon: '234_json.234_5',
    hero: 'sunce',
    flag: 'isTrue7',
    background,
    dot: () => events().setNote3(),
    // The same test as for the dot, so the page is kept as long as a gift calls for attention.
    kept: () => events().setNote3(),
    page: () => import('./HuoDong7').then((m) => m.HuoDong7),
    offers: (id) => stillOpen(id, events().getRoleLw().map(levelGift)),
    total() {
      // The 0 covers an empty list, for which Math.max alone would give -Infinity.
      const last = Math.max(
        0,
        ...events()
          .getRoleLw()
          .map(({ group }) => group),
      );
      // At level 25 with gifts for 10, 20 and 30 the line names level 30. Once the player has
      // reached the highest level in the list, there is no line.
      return last > RoleData.instance.level ? [{ text: lang(NEXT_LEVEL, last) }] : [];
    },
  }),
  packs({
    window: hub,
    tab: 1,
    runs: [{ activity: 18, gate: Fun.claimPacks }],
    name: 1004602,
    icon: '232_json.232_3',
    hero: 'machao',
    flag: 'isTrue1',
    background,
    page: () => import('./HuoDong4').then((m) => m.HuoDong4),
  }),
  exchange({
    window: hub,
    tab: 0,
    runs: [tokensRun],
    unlisted: true,
    name: 1004601,
    icon: '232_json.232_2',
    hero: 'diaochan',
    background: 'activityBg2_jpg',
    cells: 'tiles',
    page: () => import('./HuoDong3').then((m) => m.HuoDong3),
    // Separate from kept: the dot asks HuoDongData, while kept looks at the token count and the
    // activity.
    dot: () => events().setNote1(),
    // The page stays listed while the player has tokens to spend.
    kept: () => ShopData.instance.value > 0 && TimeHdData.instance.isOn(tokensRun),
    buy: buyWithTokens,
    source: toTokens,
    total: () => [{ text: '活动代币：' }, { text: String(ShopData.instance.value), color: tint.gold }],
  }),
];
