import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';

export const feature: Feature = {
  windows: {
    [Constants.UI_ID_EMAIL]: { load: () => import('./EmailModule').then((m) => m.EmailModule) },
  },
};
