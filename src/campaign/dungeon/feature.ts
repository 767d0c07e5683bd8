import { WarType } from '../../battle/WarType';
import type { Feature } from '../../core/features';
import { dailyBattle, gloryBattle } from './dungeonBattles';

/** Dungeons: a few to be fought every day, and a ladder of stages with rankings. No other screen leads there. */
export const feature: Feature = {
  battles: { [WarType.TYPE5]: dailyBattle, [WarType.TYPE20]: gloryBattle },
};
