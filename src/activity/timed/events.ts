/*
 * Describes the pages of the timed events window as one list of plain entries, built by helpers
 * such as `tiers`, `packs` and `exchange`. An entry's `runs` name the event kinds or activities it
 * belongs to, some with a gate, and its `tab` gives its place. Similar events spread a shared set
 * of fields and add what differs. Conditions such as `dot` and `kept` are functions, so they read
 * the role, shop and event data when called. Two entries share tab 11, one for kind 47 and one for
 * kind 48.
 */
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { tuningText } from '../../core/tables/ConfigDefinition';
import { Fun } from '../../core/tables/Fun';
import { GoodsVo } from '../../core/tables/GoodsDefinition';
import { ItemVo } from '../../core/tables/ItemDefinition';
import { LanguageManager } from '../../core/text/LanguageManager';
import { HuoDongData } from '../../events/HuoDongData';
import { RoleData } from '../../heroes/RoleData';
import { chooseHowMany, purchase } from '../../shop/buying';
import { canBuy, priceOf } from '../../shop/prices';
import { ShopData } from '../../shop/ShopData';
import { ShopDefinition, type ShopVo } from '../../shop/ShopDefinition';
import type { HubPage } from '../../ui/window/HubPageVo';
import { ActivityData, toppedUp } from '../ActivityData';
import { draws, exchange, offers, own, packs, tiers } from '../offers/kinds';
import { TimeHdData } from '../TimeHdData';
import { buyWithCoins } from './coins';
import { openingDays } from './openingDays';
import { rebate } from './rebates';

/**
 * Hides the browser's global `window` in this module, so that entries can use the shorthand
 * property.
 */
const window = Constants.UI_ID_TIMEHUODONG;

/** Background that several tabs share. */
const HALL = 'activityBg_jpg';

/** Tuning value: the bonus on top of what the player pays for. */
const BONUS = 445;
/**
 * A function, so the tuning table is read when a text is needed, not while this module loads.
 */
const withBonus = (text: string) => LanguageManager.getInstance().getReplaceString(text, tuningText(BONUS));

/** Whether the player can buy something for tokens or items. */
const affordable = (kind: number) => () =>
  ShopDefinition.instance.getShopBuyType(TimeHdData.instance.idOf({ kind })).some((goods) => {
    // Goods with any other sort of price, or with none, do not count, even if the player could buy
    // them. The shop id is looked up from the kind at each call.
    const price = priceOf(goods);
    return (price instanceof GoodsVo || price instanceof ItemVo) && canBuy(goods);
  });

/**
 * Serves both as the activity that runs the page and as the shop id under which its goods are
 * found.
 */
const SHOWCASE = 30;
/** Goods without a limit light no red dot, because it would never go out. */
const showcaseSells = () =>
  ShopData.instance.goodsOf(SHOWCASE).some((goods) => goods.buy_type > 0 && canBuy(goods));

/**
 * Used for both `dot` and `kept` of tab 10, so the two cannot disagree.
 */
const dailyPackWaits = () => ActivityData.instance.setNote4();

/**
 * Shared by the page's `runs` and by `canWish`, so both test the same kind and gate.
 */
const WISHES = { kind: 55, gate: Fun.wishTree };
/**
 * Both parts are needed: with the event on and `hd_xuyuan` at 0 the answer is false, and wishes
 * left over after the event do not count either.
 */
const canWish = () => TimeHdData.instance.isOn(WISHES) && RoleData.instance.hd_xuyuan > 0;

// Fields that similar events share

const daily = (kind: number) => ({
  window,
  runs: [{ kind, gate: Fun.dailyPacks }],
  name: 1006320,
  icon: '247_json.247_1',
  paid: true,
  // Progress and display use different numbers: with `dayMaxNum` 6 and `dayNum` 2, `reached` gives
  // 6 and `shown` gives 2. A missing field counts as 0.
  reached: ({ dayMaxNum = 0 }) => dayMaxNum,
  shown: ({ dayNum = 0 }) => dayNum,
  total: 1006369,
  intro: withBonus,
});
/**
 * An object, not a function of the kind, because each entry brings its own `runs`: tab 4 has a
 * gate, while tabs 34 to 36 have none.
 */
const topUps = {
  window,
  name: 1006315,
  icon: '247_json.247_5',
  background: 'activityBg3_jpg',
  reached: toppedUp,
  total: 1004842,
};
/**
 * Sets no icon, since each of these pages has its own and adds it in its entry.
 */
const heroes = (kind: number) => ({
  window,
  runs: [{ kind, gate: Fun.directPacks }],
  name: 1006314,
  paid: true,
  shared: true,
  background: HALL,
});
/**
 * `as const` keeps the literal type of 'pictures'. Otherwise it would widen to `string` in the
 * returned object.
 */
const values = (kind: number) => ({
  window,
  runs: [{ kind, gate: Fun.valuePacks }],
  name: 1006300,
  icon: '247_json.247_7',
  paid: true,
  cells: 'pictures' as const,
});
/**
 * The kind goes into both `runs` and `dot`, so `trade(136)` lights its dot for goods of kind 136
 * alone.
 */
const trade = (kind: number) => ({
  window,
  runs: [{ kind, gate: Fun.timedExchange }],
  name: 1006316,
  icon: '247_json.247_6',
  cells: 'tiles' as const,
  dot: affordable(kind),
});
/**
 * Buys a single piece at once, without asking for a number. Like the other unlisted pages, those
 * with these fields have tabs (28 and 29) that are absent from `ORDER` in `TimeHdModule`; a listed
 * page needs its tab there.
 */
const swap = { window, cells: 'swaps', unlisted: true, buy: (goods: ShopVo) => purchase(goods, 1) } as const;

/** The pages of the window of the timed events. */
export const timedEvents: readonly HubPage[] = [
  own({
    window,
    tab: 2,
    runs: [{ activity: SHOWCASE }],
    name: 1006302,
    icon: '247_json.247_3',
    hero: 'xunyu',
    background: HALL,
    dot: showcaseSells,
    // Imported when the page is asked for, which keeps its code out of the initial load.
    page: () => import('./exchange/TimeHd2').then((m) => m.TimeHd2),
  }),
  exchange({
    window,
    tab: 1,
    runs: [{ activity: 29 }],
    name: 1006301,
    icon: '247_json.247_2',
    hero: 'diaochan',
    background: '247_3_bg_jpg',
    cells: 'tiles',
    buy: chooseHowMany,
    // The number in the class name does not follow the tab: tab 1 shows `TimeHd3`, and tab 14
    // shows `TimeHd7`.
    page: () => import('./exchange/TimeHd3').then((m) => m.TimeHd3),
  }),
  tiers({ ...daily(143), tab: 0, nr: 1, hero: 'caocao', flag: 'isTrue6' }),
  tiers({ ...daily(144), tab: 43, nr: 2, hero: 'luxun', flag: 'isTrue34' }),
  tiers({
    ...topUps,
    tab: 4,
    nr: 1,
    runs: [{ kind: 26, gate: Fun.topUpTiers }],
    paid: true,
    hero: 'huangzhong',
    flag: 'isTrue5',
  }),
  tiers({ ...topUps, tab: 34, nr: 2, runs: [{ kind: 133 }], hero: 'xuhuang', flag: 'isTrue5v1' }),
  tiers({ ...topUps, tab: 35, nr: 3, runs: [{ kind: 134 }], hero: 'huatuo', flag: 'isTrue5v2' }),
  tiers({ ...topUps, tab: 36, nr: 4, runs: [{ kind: 135 }], hero: 'yuanshao', flag: 'isTrue5v3' }),
  packs({ ...heroes(18), tab: 3, nr: 1, icon: '247_json.247_4', hero: 'guanyu', flag: 'isTrue8' }),
  packs({ ...heroes(130), tab: 31, nr: 2, icon: '247_json.247_32', hero: 'zhangliao', flag: 'isTrue25' }),
  packs({ ...heroes(131), tab: 32, nr: 3, icon: '247_json.247_33', hero: 'zhouyu', flag: 'isTrue26' }),
  packs({ ...heroes(132), tab: 33, nr: 4, icon: '247_json.247_34', hero: 'lvbu', flag: 'isTrue27' }),
  exchange({ ...trade(136), tab: 5, nr: 1, hero: 'zhaoyun', flag: 'isTrue9' }),
  exchange({ ...trade(137), tab: 37, nr: 2, hero: 'caoren', flag: 'isTrue28' }),
  exchange({ ...trade(138), tab: 38, nr: 3, hero: 'taishici', flag: 'isTrue29' }),
  exchange({ ...trade(139), tab: 39, nr: 4, hero: 'machao', flag: 'isTrue30' }),
  packs({ ...values(31), tab: 6, nr: 1, hero: 'ganning', flag: 'isTrue10' }),
  packs({ ...values(140), tab: 40, nr: 2, hero: 'xuchu', flag: 'isTrue31' }),
  packs({ ...values(141), tab: 41, nr: 3, hero: 'zhugeliang', flag: 'isTrue32' }),
  packs({ ...values(142), tab: 42, nr: 4, hero: 'sunce', flag: 'isTrue33' }),
  rebate({
    window,
    tab: 26,
    runs: [{ kind: 88, gate: Fun.spendingRebate }],
    name: 1006355,
    icon: '247_json.247_n1_1',
    hero: 'sunquan',
  }),
  rebate({
    window,
    tab: 27,
    runs: [{ kind: 89, gate: Fun.spendingRebate2 }],
    name: 1006356,
    icon: '247_json.247_n1_1',
    hero: 'guojia',
  }),
  draws({
    window,
    tab: 9,
    runs: [{ kind: 39, gate: Fun.editionWheel }],
    name: 1006322,
    icon: '247_json.247_10',
    hero: 'zhangjiao',
    request: RmList.RIBENZHUANPAN_DRAW,
    // The shop id is fixed and equals `chests` below, so the two should change together. The draw
    // type is the part that varies.
    payload: (type) => ({ shopId: 56, type }),
    times: [1, 5],
    chests: 56,
  }),
  offers({
    window,
    tab: 10,
    runs: [{ kind: 36, gate: Fun.openingPurchases }],
    unlisted: true,
    hero: 'liubei',
    flag: 'isTrue13',
    dot: dailyPackWaits,
    kept: dailyPackWaits,
    sections: openingDays,
  }),
  packs({
    window,
    tab: 11,
    runs: [{ kind: 47, gate: Fun.timedPacks }],
    unlisted: true,
    hero: 'dongzhuo',
    flag: 'isTrue18',
  }),
  exchange({
    window,
    tab: 11,
    runs: [{ kind: 48, gate: Fun.timedExchange2 }],
    unlisted: true,
    hero: 'simayi',
    flag: 'isTrue18',
    buy: buyWithCoins,
  }),
  tiers({
    window,
    tab: 13,
    runs: [{ kind: 50, gate: Fun.timedTopUp }],
    unlisted: true,
    hero: 'zhoutai',
    flag: 'isTrue20',
    background: 'activityBg1_jpg',
    reached: toppedUp,
    total: 1004842,
    wait: 1004846,
    // Claimed steps come last.
    steps: (id, activity) =>
      ShopDefinition.instance.getShopBuyType1(id, activity?.group || 1).sort(HuoDongData.instance.sort),
  }),
  own({
    window,
    tab: 14,
    runs: [WISHES],
    unlisted: true,
    hero: 'xiaoqiao',
    flag: 'isTrue22',
    dot: canWish,
    kept: canWish,
    background: '247_55_bg_jpg',
    // The flag `isTrue22` is tied to kind 55 in `dayFlags` as well, so a new kind in `WISHES` has
    // to be entered there too. The same holds for the other flags listed there.
    page: () => import('./exchange/TimeHd7').then((m) => m.TimeHd7),
  }),
  exchange({ ...swap, tab: 28, runs: [{ kind: 90 }], hero: 'huanggai' }),
  exchange({ ...swap, tab: 29, runs: [{ kind: 91 }], hero: 'lvmeng' }),
];
