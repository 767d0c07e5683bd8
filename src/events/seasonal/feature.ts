import { Constants } from '../../core/Constants';
import { keptIn } from '../../core/config/keepers';
import type { Feature } from '../../core/features';
import { withPanel } from '../../core/panels';
import { ChinaHdData } from './ChinaHdData';
import { SummerHdData } from './SummerHdData';

declare module '../../core/panels' {
  interface LazyPanels {
    VeskerModule: { show(): void };
  }
}

/** Goods of the summer event. */
const ITEMS = ['hd_item1', 'hd_item2', 'hd_item3', 'hd_item4', 'hd_item5', 'hd_zhuanpan'] as const;

export const feature: Feature = {
  activities: {
    54: {
      changed({ num = 0 }) {
        ChinaHdData.instance.hd_gold1 = num;
      },
    },
  },
  keepers: {
    ...Object.fromEntries(ITEMS.map((code) => [code, keptIn(() => SummerHdData.instance, code)])),
    hd_gold1: keptIn(() => ChinaHdData.instance, 'hd_gold1'),
  },
  windows: {
    [Constants.UI_ID_VESKERHB]: { open: () => withPanel('VeskerModule', (panel) => panel.show()) },
  },
};
