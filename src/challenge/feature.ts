import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { Fun } from '../core/tables/Fun';
import { TowerData } from './TowerData';

/** Towers and dungeons: only state so far. */
export const feature: Feature = {
  tries: [{ of: 101, gate: Fun.tower, changed: () => TowerData.instance.numUpdate++ }],
  windows: {
    [Constants.UI_ID_COPY]: { fun: Fun.secretRealm },
  },
};
