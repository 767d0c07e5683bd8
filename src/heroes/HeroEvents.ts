import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { HeroVo } from './HeroVo';

/** The server sends new and changed heroes. */
export class HeroInfoEvent extends pushEvent<{
  heroIdList?: (Partial<HeroVo> & { id: number; heroId: number })[];
  /** Table ids of heroes that the player has never had before. */
  newAdd?: number[];
}>('core.HeroInfoEvent') {}

/** The server asks the client to show heroes that the player has won. */
export class HeroInfoEvent1 extends pushEvent<{ heroId: number[] }>('core.HeroInfoEvent1') {}

/** Which heroes get red dots: those of these qualities, from this level on. */
export interface DotFilter {
  level?: number;
  quality?: number[];
}
export class HeroInfoEvent2 extends pushEvent<DotFilter>('core.HeroInfoEvent2') {}

/** Saves the player's choice of heroes that get red dots. */
export class HeroInfoEvent3 extends mvcEvent<Required<DotFilter>>('war.HeroInfoEvent3') {}

// Requests of the hero window, on the dispatcher UI_ID_ROLE. `heroPid` and `heroId` both mean the player's id for the
// hero.

/** Feeds experience books to a hero. */
export class RoleUpEvent extends mvcEvent<{ heroPid: number; itemPid: number; num: number }>(
  'war.RoleUpEvent',
) {}

/** Breaks through, so that the hero can gain further levels. */
export class RoleUpEvent1 extends mvcEvent<{ heroId: number }>('war.RoleUpEvent1') {}

/** Feeds a hero whatever books there are until it has gained `upLevel` levels. */
export class RoleUpEvent2 extends mvcEvent<{ heroPid: number; upLevel: number }>('war.RoleUpEvent2') {}

/** Raises a hero by one star. */
export class RoleStarEvent extends mvcEvent<{ heroId: number }>('war.RoleStarEvent') {}

/** Requests the hero's attributes with the next star. Here `heroId` is the id in the hero table. */
export class RoleStarEvent1 extends mvcEvent<{ heroId: number }>('war.RoleStarEvent1') {}

/** Awakens a hero. */
export class RoleAwakeEvent extends mvcEvent<{ heroPid: number }>('war.RoleAwakeEvent') {}

/** Requests the hero's attributes after awakening. */
export class RoleAwakeEvent1 extends mvcEvent<{ heroPid: number }>('war.RoleAwakeEvent1') {}

/** Puts a skin on. */
export class RolePfEvent extends mvcEvent<{ heroPid: number; skinId: number }>('war.RolePfEvent') {}
