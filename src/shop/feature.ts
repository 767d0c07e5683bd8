import { ActivityData } from '../activity/ActivityData';
import { Channel } from '../core/boot/Channel';
import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { Fun } from '../core/tables/Fun';
import { RoleData } from '../heroes/RoleData';
import { askShop } from './askShop';
import { ShopController, ShopUpdateInfoCommand } from './ShopController';
import { ShopData } from './ShopData';
import type { ShopVo } from './ShopDefinition';
import { ShopDefinition } from './ShopDefinition';
import { ShopUpdateInfoEvent } from './ShopEvents';
import { shopGoods } from './shopGoods';
import { COIN_SHOP, DRAGON_RECRUITING, ShenMiShopData } from './special/ShenMiShopData';

declare module '../core/panels' {
  interface LazyPanels {
    /** Lets the player choose how many of some goods to buy. */
    ShopUsePanel: { show(goods: ShopVo, currency1?: string, currency2?: string): void };
  }
}

/** The exchange shop with its own currency. */
const EXCHANGE = 17;

/** Requests a shop that exists only while its event runs. */
function askWhileOn(shop: number): void {
  if (ActivityData.instance.getTime(shop) > 0) askShop(shop);
}

const special = () => ShenMiShopData.instance;

/**
 * Whether the icon of the special shops has a red dot. It always has, except in the Japanese edition, where something
 * must be new.
 */
function specialShopsCall(): boolean {
  const { isTrue17, isTrue21 } = RoleData.instance;
  if (!Channel.is_jp) return true;
  return (special().getBol() && isTrue17) || (special().getBol1() && (isTrue21 || special().hasPoints));
}

/**
 * Shops that sell goods for in-game currencies. To show a shop, request it with `askShop` and read `ShopData`.
 * Purchases for real money are in `vip/` and `packs/`.
 */
export const feature: Feature = {
  rereads: [() => ShopDefinition.instance],
  dayFlags: {
    isTrue17: () => special().getBol(),
    isTrue21: () => special().getBol1(),
  },
  tries: [{ of: { vip: 19 }, told: () => special().update++ }],
  icons: [
    {
      at: 'city',
      id: 10,
      order: 104,
      name: 1004410,
      picture: 'tipBtn_json.topBtn_10',
      gate: Fun.specialShop,
      window: Constants.UI_ID_SHENMISHOP,
      tab: () => (special().getBol1() && 11) || (special().getBol() && 10) || 7,
      waits: specialShopsCall,
    },
  ],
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
  resets: [() => ShopData.instance.beginDay()],
  commands: [[ShopUpdateInfoEvent, ShopUpdateInfoCommand]],
  controllers: [ShopController],
  queries: [
    { gate: Fun.shop, ask: () => askShop(1) },
    // The showcase of the timed events, the exchange of the first days, monthly cards, and packs for tokens.
    { ask: () => askWhileOn(30) },
    { gate: Fun.sevenDays, ask: () => askWhileOn(14) },
    { gate: Fun.monthlyCards, ask: () => askWhileOn(12) },
    { gate: Fun.eventPacks, ask: () => askWhileOn(17) },
  ],
  shopGoods,
  activities: [
    // This activity sends how many of some packs were bought.
    { activity: COIN_SHOP, changed: ({ goodsMap }) => ShopData.instance.setCounts(goodsMap) },
    { activity: DRAGON_RECRUITING, changed: () => special().roleupdate1++ },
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
