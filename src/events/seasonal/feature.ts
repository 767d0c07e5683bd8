import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { withPanel } from '../../core/panels';
import { ChinaHdData } from './ChinaHdData';

declare module '../../core/panels' {
  interface LazyPanels {
    VeskerModule: { show(): void };
  }
}

export const feature: Feature = {
  activities: {
    54: {
      changed({ num = 0 }) {
        ChinaHdData.instance.hd_gold1 = num;
      },
    },
  },
  windows: {
    [Constants.UI_ID_VESKERHB]: { open: () => withPanel('VeskerModule', (panel) => panel.show()) },
  },
};
