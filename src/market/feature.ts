import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { Fun } from '../core/tables/Fun';
import { hasTries } from '../mainscreen/dots';

export const feature: Feature = {
  buildings: {
    shchang: { gate: Fun.market, window: Constants.UI_ID_SHICHANG },
  },
  dots: [
    ['city.shchang', hasTries(Fun.woodcutting, 104)],
    ['city.shchang', hasTries(Fun.lasso, 106)],
    ['city.shchang', hasTries(Fun.mining, 107)],
  ],
  windows: {
    [Constants.UI_ID_BACKYARD]: { fun: Fun.courtyard },
  },
};
