import { Constants } from '../../../core/Constants';
import type { Feature } from '../../../core/features';
import { Fun } from '../../../core/tables/Fun';

/** Rankings in the server's first days, one after the other (`HDRank…`). The window is only reached by links. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_HDRANKING]: {
      fun: Fun.rankingEvents,
      load: () => import('./HDRankingModule').then((m) => m.HDRankingModule),
    },
  },
};
