import { Constants } from '../../../core/Constants';
import type { Feature } from '../../../core/features';

/** The window of the festivals. Its wheels stand in `wheels`. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_JIERIHD]: { load: () => import('./JieRiHdModule').then((m) => m.JieRiHdModule) },
  },
};
