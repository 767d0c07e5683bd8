/*
 * Connects life stars to the rest of the game through one object of tables: windows, rewards, bag
 * changes, commands, pages and red dots. The views are loaded by dynamic imports when they are
 * needed, while the data and the commands are imported at once.
 */
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { counted } from '../../core/tables/rewardKinds';
import { HeroTab } from '../../heroes/RoleData';
import { LifeStarData } from './LifeStarData';
import { LifeStarDefinition } from './LifeStarDefinition';
import { LifeStarChangeEvent, LifeStarUpEvent, LifeStarUpEvent1 } from './LifeStarEvents';
import { LifeStarChangeCommand, LifeStarUpCommand, LifeStarUpCommand1 } from './starCommands';
import { heroStarsWait } from './starSlots';

/** Life stars: ten over each hero, and those that the player finds by reading the sky. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_LIFESTAR]: {
      fun: Fun.lifeStars,
      load: () => import('./LifeStarModule').then((m) => m.LifeStarModule),
    },
  },
  rewardKinds: {
    // If `getVo` finds no star for the id, that empty result is returned and `counted` isn't
    // called.
    star(entry) {
      const star = LifeStarDefinition.instance.getVo(entry.id);
      return star && counted(star, entry);
    },
  },
  keepers: {
    star: {
      count: (itemId) => LifeStarData.instance.getCount(itemId),
      // New stars also arrive as full records, see `LifeStarChangeEvent`.
      change({ pid, itemId = 0, number }) {
        const stars = LifeStarData.instance;
        // A count of 0 removes the star with this pid. Another count adds the star only if the pid
        // is unknown, so a full record with its level isn't replaced by this bare one.
        if (Number(number) === 0) stars.remove(Number(pid));
        else if (!stars.getVo(Number(pid))) stars.take({ id: Number(pid), itemId });
        // Comes after the change, so that listeners read the new list.
        stars.update++;
      },
    },
  },
  commands: [
    [LifeStarUpEvent, LifeStarUpCommand],
    [LifeStarUpEvent1, LifeStarUpCommand1],
    [LifeStarChangeEvent, LifeStarChangeCommand],
  ],
  heroPages: { [HeroTab.lifeStars]: () => import('./LifeStarPanel').then((m) => m.LifeStarPanel) },
  panels: { LifeStarTip: () => import('./LifeStarTip').then((m) => m.LifeStarTip) },
  heroDots: [[HeroTab.lifeStars, heroStarsWait]],
  logParameters: { 26: (id) => LifeStarDefinition.instance.rowOf(Number(id))?.name ?? '' },
};
