import { ActivityData } from '../activity/ActivityData';
import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { withPanel } from '../core/panels';
import { Fun } from '../core/tables/Fun';

declare module '../core/panels' {
  interface LazyPanels {
    RedEquipPanel: { update(): void };
    RedEquipPanel1: { update(): void };
    TimeLbaoModule: { show(): void };
  }
}

/** The monthly cards among the activities. */
const CARDS = 19;

export const feature: Feature = {
  dots: [['bar.shop', () => ActivityData.instance.setNote2(CARDS)]],
  windows: {
    [Constants.UI_ID_SHOP]: { fun: Fun.shop },
    [Constants.UI_ID_JIPINEQUIP]: { open: () => withPanel('RedEquipPanel', (panel) => panel.update()) },
    [Constants.UI_ID_REDZHUANBEI]: { open: () => withPanel('RedEquipPanel1', (panel) => panel.update()) },
    [Constants.UI_ID_TIMELIBAO]: { open: () => withPanel('TimeLbaoModule', (panel) => panel.show()) },
  },
};
