import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { withPanel } from '../core/panels';

declare module '../core/panels' {
  interface Panels {
    GongGaoPanel: { show(): void };
  }
}

export const feature: Feature = {
  windows: {
    [Constants.UI_ID_GONGGAO]: { open: () => withPanel('GongGaoPanel', (panel) => panel.show()) },
  },
};
