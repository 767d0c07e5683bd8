import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { withPanel } from '../../core/panels';

declare module '../../core/panels' {
  interface LazyPanels {
    VeskerModule: { show(): void };
  }
}

export const feature: Feature = {
  windows: {
    [Constants.UI_ID_VESKERHB]: { open: () => withPanel('VeskerModule', (panel) => panel.show()) },
  },
};
