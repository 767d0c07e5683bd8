import { Constants } from '../../../core/Constants';
import type { Feature } from '../../../core/features';
import { Fun } from '../../../core/tables/Fun';

/** Rankings of a few days each, one after the other, in the server's first days (`HDRank…`). Only links lead here. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_HDRANKING]: {
      fun: Fun.rankingEvents,
      load: () => import('./HDRankingModule').then((m) => m.HDRankingModule),
    },
  },
};
