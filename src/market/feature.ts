import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';

export const feature: Feature = {
  windows: {
    [Constants.UI_ID_BACKYARD]: { fun: 194 },
  },
};
