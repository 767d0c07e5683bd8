import { ActivityData } from '../activity/ActivityData';
import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { Fun } from '../core/tables/Fun';
import type { ShopVo } from '../core/tables/ShopDefinition';
import { askShop } from './askShop';
import { COIN_SHOP, DRAGON_RECRUITING, ShenMiShopData } from './ShenMiShopData';
import { ShopController, ShopUpdateInfoCommand } from './ShopController';
import { ShopData } from './ShopData';
import { ShopUpdateInfoEvent } from './ShopEvents';
import { shopGoods } from './shopGoods';

declare module '../core/panels' {
  interface LazyPanels {
    /** Lets the player choose how many of some goods he buys. */
    ShopUsePanel: { show(goods: ShopVo, currency1?: string, currency2?: string): void };
  }
}

/** The exchange shop that has a currency of its own. */
const EXCHANGE = 17;

/** Shops that are there only while their event runs. */
function askWhileOn(shop: number): void {
  if (Number(ActivityData.instance.getTime(shop)) > 0) askShop(shop);
}

/**
 * Shops for what can be earned in the game. Whoever sells something asks with `askShop` and reads
 * `ShopData`; real money is the matter of `vip/` and `packs/`.
 */
export const feature: Feature = {
  dayFlags: {
    isTrue17: () => ShenMiShopData.instance.getBol(),
    isTrue21: () => ShenMiShopData.instance.getBol1(),
  },
  tries: [{ of: { vip: 19 }, told: () => ShenMiShopData.instance.update++ }],
  buildings: {
    shop: { gate: Fun.shop, window: Constants.UI_ID_SHOP },
  },
  keepers: {
    ploy_res: {
      count: () => ShopData.instance.value || ShopData.instance.ploy_res1,
      change({ itemId, number }) {
        if (itemId === EXCHANGE) ShopData.instance.ploy_res1 = number;
        ShopData.instance.value = number;
      },
    },
  },
  commands: [[ShopUpdateInfoEvent, ShopUpdateInfoCommand]],
  controllers: [ShopController],
  queries: [
    { gate: Fun.shop, ask: () => askShop(1) },
    // What the timed events show, the exchange of the first days, monthly cards, and packs for tokens.
    { ask: () => askWhileOn(30) },
    { gate: Fun.sevenDays, ask: () => askWhileOn(14) },
    { gate: Fun.monthlyCards, ask: () => askWhileOn(12) },
    { gate: Fun.eventPacks, ask: () => askWhileOn(17) },
  ],
  shopGoods,
  activities: [
    // It tells how many of the packs were bought, if only of some.
    { activity: COIN_SHOP, changed: ({ goodsMap }) => ShopData.instance.setCounts(goodsMap) },
    { activity: DRAGON_RECRUITING, changed: () => ShenMiShopData.instance.roleupdate1++ },
  ],
  panels: {
    ShopUsePanel: () => import('./ShopUsePanel').then((m) => m.ShopUsePanel),
  },
  links: {
    [Constants.UI_ID_SHOP](tab) {
      ShopData.instance.curIdx = tab;
      return undefined;
    },
  },
  windows: {
    [Constants.UI_ID_SHOP]: {
      load: () => import('./window/ShopModule').then((m) => m.ShopModule),
      fun: Fun.shop,
    },
    [Constants.UI_ID_SHENMISHOP]: {
      load: () => import('./special/ShenMiShopModule').then((m) => m.ShenMiShopModule),
    },
  },
};
