/*
 * Lights the dot for news on the main screen while `GongGaoData` has something waiting, and opens
 * `GongGaoPanel` on demand.
 */
import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { withPanel } from '../core/panels';
import { GongGaoData } from './GongGaoData';

declare module '../core/panels' {
  interface LazyPanels {
    GongGaoPanel: { show(): void };
  }
}

export const feature: Feature = {
  dots: [['main.news', () => GongGaoData.instance.waits]],
  windows: {
    [Constants.UI_ID_GONGGAO]: { open: () => withPanel('GongGaoPanel', (panel) => panel.show()) },
  },
};
