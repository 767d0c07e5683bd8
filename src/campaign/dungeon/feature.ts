import { WarType } from '../../battle/WarType';
import type { Feature } from '../../core/features';
import { CopyData } from './CopyData';
import { dailyBattle, gloryBattle } from './dungeonBattles';

/** The daily dungeons are told together. */
const dailyChanged = () => CopyData.instance.update++;

/** Dungeons: a few to be fought every day, and a ladder of stages with rankings. No other screen leads there. */
export const feature: Feature = {
  tries: [
    ...[1, 2, 3, 4].map((vip) => ({ of: { vip }, changed: dailyChanged })),
    { of: { vip: 26 }, changed: () => CopyData.instance.update1++ },
  ],
  battles: { [WarType.TYPE5]: dailyBattle, [WarType.TYPE20]: gloryBattle },
};
