import { ActivityData } from '../activity/ActivityData';
import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { withPanel } from '../core/panels';
import { Fun } from '../core/tables/Fun';
import type { ShopVo } from '../core/tables/ShopDefinition';
import { ShopController, ShopUpdateInfoCommand } from './ShopController';
import { ShopData } from './ShopData';
import { ShopInfoEvent, ShopUpdateInfoEvent } from './ShopEvents';
import { shopGoods } from './shopGoods';

declare module '../core/panels' {
  interface LazyPanels {
    RedEquipPanel: { update(): void };
    RedEquipPanel1: { update(): void };
    TimeLbaoModule: { show(): void };
    /** Lets the player choose how many of some goods he buys. */
    ShopUsePanel: { show(goods: ShopVo, currency1?: string, currency2?: string): void };
  }
}

/** The monthly cards among the activities. */
const CARDS = 19;

export const feature: Feature = {
  commands: [[ShopUpdateInfoEvent, ShopUpdateInfoCommand]],
  controllers: [ShopController],
  queries: { ShopInfoEvent },
  shopGoods,
  panels: {
    ShopUsePanel: () => import('./ShopUsePanel').then((m) => m.ShopUsePanel),
  },
  links: {
    [Constants.UI_ID_SHOP](tab) {
      ShopData.instance.curIdx = tab;
      return undefined;
    },
  },
  dots: [['bar.shop', () => ActivityData.instance.setNote2(CARDS)]],
  windows: {
    [Constants.UI_ID_SHOP]: { fun: Fun.shop },
    [Constants.UI_ID_JIPINEQUIP]: { open: () => withPanel('RedEquipPanel', (panel) => panel.update()) },
    [Constants.UI_ID_REDZHUANBEI]: { open: () => withPanel('RedEquipPanel1', (panel) => panel.update()) },
    [Constants.UI_ID_TIMELIBAO]: { open: () => withPanel('TimeLbaoModule', (panel) => panel.show()) },
  },
};
