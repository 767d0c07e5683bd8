import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { Fun } from '../core/tables/Fun';
import { LifeStarData } from './LifeStarData';

export const feature: Feature = {
  buildings: {
    jiban: { gate: Fun.courtyard, window: Constants.UI_ID_JIBAN },
  },
  forgets: [
    () => {
      const stars = LifeStarData.instance;
      stars.list.length = 0;
      stars.bagList.length = 0;
      stars.isInit = false;
    },
  ],
  windows: {
    [Constants.UI_ID_LIFESTAR]: { fun: Fun.lifeStars },
  },
};
