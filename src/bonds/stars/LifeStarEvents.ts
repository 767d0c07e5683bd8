import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { LifeStarVo } from './LifeStarDefinition';

// The stars over a hero. `index` is their place from 0 to 9, `heroId` the player's own id of the hero.

/** Lights a star, or raises it by one level. */
export class LifeStarUpEvent extends mvcEvent<{ heroId: number; index: number }>('war.LifeStarUpEvent') {}

/** Starts a breakthrough, so that the star can be raised further. */
export class LifeStarUpEvent1 extends mvcEvent<{ heroId: number; index: number }>('war.LifeStarUpEvent1') {}

// The stars that the player owns as items. `starPid` is the id of the star, `heroPid` the player's own id of the
// hero.

/** Gives a star to a hero, in one of six places. */
export class LifeStarOnEvent extends mvcEvent<{ starPid: number; heroPid: number; pose: number }>(
  'war.LifeStarOnEvent',
) {}

/** Takes a star off. */
export class LifeStarOffEvent extends mvcEvent<{ starPid: number; heroPid: number; pose: number }>(
  'war.LifeStarOffEvent',
) {}

/** Lets the server choose the stars for a hero, or takes several off. No screen uses them yet. */
export class LifeStarOnAllEvent extends mvcEvent<{ heroPid: number }>('war.LifeStarOnAllEvent') {}

export class LifeStarOffAllEvent extends mvcEvent<{ starPids: number[] }>('war.LifeStarOffAllEvent') {}

/** Raises a worn star by a number of levels. */
export class LifeStarLevelEvent extends mvcEvent<{ starPid: number; count: number }>(
  'war.LifeStarLevelEvent',
) {}

/** Reads the sky. Types 1 and 2 bring one star, type 3 brings ten. */
export class LifeStarAstrilogyEvent extends mvcEvent<{ type: number }>('war.LifeStarAstrilogyEvent') {}

/** A star as the server sends it: its row, and the fields that differ from it. */
export type StarEntry = Partial<LifeStarVo> & { itemId: number };

/** Stars that are new or have changed. After a login, the first push contains all stars. */
export class LifeStarChangeEvent extends pushEvent<StarEntry[]>('core.LifeStarChangeEvent') {}
