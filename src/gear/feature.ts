/*
 * Hooks the treasures into the game: a gated building that opens their window, a dot on the bag,
 * and a reset of their store.
 */
import { ChipKind } from '../bag/inventory/BagData';
import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { Fun } from '../core/tables/Fun';
import { BaoWuData } from './BaoWuData';
import { ShenChongData } from './pets/ShenChongData';

export const feature: Feature = {
  buildings: {
    baowu: { gate: Fun.treasures, window: Constants.UI_ID_BAOWU },
  },
  forgets: [
    () => {
      // Otherwise the old list would pass for the new login's.
      BaoWuData.instance.hasInit = false;
    },
  ],
  dots: [['bar.bag', () => ShenChongData.instance.setNote2(ChipKind.treasure)]],
};
