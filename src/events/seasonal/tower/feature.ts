import { keptIn } from '../../../core/config/keepers';
import type { Feature } from '../../../core/features';
import { ChinaHdData } from './ChinaHdData';

/** The tower climb of the holidays: only what the player has of its currency so far. */
export const feature: Feature = {
  tries: [
    {
      of: { vip: 27 },
      told: () => ChinaHdData.instance.update++,
      bought: () => ChinaHdData.instance.tiaozhNum++,
    },
  ],
  activities: [
    {
      activity: 54,
      changed({ num = 0 }) {
        ChinaHdData.instance.hd_gold1 = num;
      },
    },
  ],
  keepers: { hd_gold1: keptIn(() => ChinaHdData.instance, 'hd_gold1') },
};
