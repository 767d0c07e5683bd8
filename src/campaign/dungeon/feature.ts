import { WarType } from '../../battle/WarType';
import type { Feature } from '../../core/features';
import { CopyData } from './CopyData';
import { dailyBattle, gloryBattle } from './dungeonBattles';

/** All daily dungeons share one counter of changes. */
const dailyChanged = () => CopyData.instance.update++;

/** Dungeons: a few for every day, and a ladder of stages with rankings. Their screens are dormant. */
export const feature: Feature = {
  tries: [
    ...[1, 2, 3, 4].map((vip) => ({ of: { vip }, changed: dailyChanged })),
    { of: { vip: 26 }, changed: () => CopyData.instance.update1++ },
  ],
  battles: { [WarType.TYPE5]: dailyBattle, [WarType.TYPE20]: gloryBattle },
};
