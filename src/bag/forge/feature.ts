import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { LianLuData } from './LianLuData';

export const feature: Feature = {
  buildings: {
    daozao: {
      gate: Fun.forgeBuilding,
      window: Constants.UI_ID_LIANLU,
      before() {
        LianLuData.instance.anNiu = 1;
      },
    },
  },
  windows: {
    [Constants.UI_ID_LIANLU]: { fun: Fun.forgeBuilding },
  },
};
