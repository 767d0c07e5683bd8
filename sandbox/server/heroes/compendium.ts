import { equipment } from '../bag/equipment';
import type { Feature } from '../Feature';
import { heroes } from './roster';

/** What the player has collected, by the ids of the tables. */
export const feature: Feature = {
  replies: {
    WAR_HEROTUJIAN: (player) => heroes(player).map(({ heroId }) => heroId),
    WAR_EQUIPTUJIAN: (player) => [...new Set(equipment(player).map(({ itemId }) => itemId))],
  },
};
