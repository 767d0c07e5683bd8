import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { LifeStarVo } from './LifeStarDefinition';

// The stars over a hero, in ten places from 0 on. `heroId` is the hero's own id.

/** Lights a star, or raises it by a level. */
export class LifeStarUpEvent extends mvcEvent<{ heroId: number; index: number }>('war.LifeStarUpEvent') {}

/** Breaks through, so that it can be raised further. */
export class LifeStarUpEvent1 extends mvcEvent<{ heroId: number; index: number }>('war.LifeStarUpEvent1') {}

// The stars that the player holds as things. `starPid` is which of them, `heroPid` the hero's own id.

/** Gives a hero a star to wear in one of six places. */
export class LifeStarOnEvent extends mvcEvent<{ starPid: number; heroPid: number; pose: number }>(
  'war.LifeStarOnEvent',
) {}

/** Takes it off again. */
export class LifeStarOffEvent extends mvcEvent<{ starPid: number; heroPid: number; pose: number }>(
  'war.LifeStarOffEvent',
) {}

/** The server chooses what the hero wears. No screen asks for it yet, nor for taking several off. */
export class LifeStarOnAllEvent extends mvcEvent<{ heroPid: number }>('war.LifeStarOnAllEvent') {}

export class LifeStarOffAllEvent extends mvcEvent<{ starPids: number[] }>('war.LifeStarOffAllEvent') {}

/** Raises one that a hero wears by so many levels. */
export class LifeStarLevelEvent extends mvcEvent<{ starPid: number; count: number }>(
  'war.LifeStarLevelEvent',
) {}

/** Reads the sky: 1 and 2 bring one star, 3 brings ten. */
export class LifeStarAstrilogyEvent extends mvcEvent<{ type: number }>('war.LifeStarAstrilogyEvent') {}

/** What the server tells of one: the row that it is made of, and its own fields. */
export type StarEntry = Partial<LifeStarVo> & { itemId: number };

/** Stars that the player now has, or has in another state. The first one after a login tells all. */
export class LifeStarChangeEvent extends pushEvent<StarEntry[]>('core.LifeStarChangeEvent') {}
