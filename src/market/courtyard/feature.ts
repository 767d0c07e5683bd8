import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { BackyardData } from './BackyardData';

/** The courtyard, where guests are served: only its count of purchases so far. */
export const feature: Feature = {
  tries: [{ of: 103, bought: () => BackyardData.instance.updateMain++ }],
  windows: {
    [Constants.UI_ID_BACKYARD]: { fun: Fun.courtyard },
  },
};
