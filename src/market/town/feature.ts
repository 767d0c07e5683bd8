import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';

/** The market town with its workshops: only the way to it so far. */
export const feature: Feature = {
  buildings: {
    shchang: { gate: Fun.market, window: Constants.UI_ID_SHICHANG },
  },
};
