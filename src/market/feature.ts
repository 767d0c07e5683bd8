import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { Fun } from '../core/tables/Fun';
import { hasTries } from '../mainscreen/dots';
import { BackyardData } from './BackyardData';

/** The market with its games (`ShiChang…`) and the courtyard (`Backyard…`): only state so far. */
export const feature: Feature = {
  tries: [
    // The courtyard.
    { of: 103, bought: () => BackyardData.instance.updateMain++ },
    { of: 104, gate: Fun.woodcutting },
    { of: 105, gate: Fun.market },
    { of: 106, gate: Fun.lasso },
    { of: 107, gate: Fun.mining },
  ],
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
