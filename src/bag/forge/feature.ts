import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';

export const feature: Feature = {
  windows: {
    [Constants.UI_ID_LIANLU]: { fun: Fun.forgeBuilding },
  },
};
