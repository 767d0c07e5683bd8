import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { HeroVo } from './HeroVo';

/** Heroes that the player now has, or has in another state. */
export class HeroInfoEvent extends pushEvent<{
  heroIdList?: (Partial<HeroVo> & { id: number; heroId: number })[];
  /** Heroes that the player never had before, by their id in the table. */
  newAdd?: number[];
}>('core.HeroInfoEvent') {}

/** Heroes to be shown as won. */
export class HeroInfoEvent1 extends pushEvent<{ heroId: number[] }>('core.HeroInfoEvent1') {}

/** Which heroes get red dots: those of these qualities, from a level on. */
export interface DotFilter {
  level?: number;
  quality?: number[];
}
export class HeroInfoEvent2 extends pushEvent<DotFilter>('core.HeroInfoEvent2') {}

/** The player chooses them. */
export class HeroInfoEvent3 extends mvcEvent<Required<DotFilter>>('war.HeroInfoEvent3') {}

// What the hero window asks for, on the dispatcher UI_ID_ROLE. `heroPid` and `heroId` are both the hero's own id.

/** Gives a hero books to learn from. */
export class RoleUpEvent extends mvcEvent<{ heroPid: number; itemPid: number; num: number }>(
  'war.RoleUpEvent',
) {}

/** Breaks through to further levels. */
export class RoleUpEvent1 extends mvcEvent<{ heroId: number }>('war.RoleUpEvent1') {}

/** Learns from whatever books there are until he has risen so many levels. */
export class RoleUpEvent2 extends mvcEvent<{ heroPid: number; upLevel: number }>('war.RoleUpEvent2') {}

/** Gains a star. */
export class RoleStarEvent extends mvcEvent<{ heroId: number }>('war.RoleStarEvent') {}

/** What the next star will bring; here `heroId` is the one of the table. */
export class RoleStarEvent1 extends mvcEvent<{ heroId: number }>('war.RoleStarEvent1') {}

/** Awakens a hero. */
export class RoleAwakeEvent extends mvcEvent<{ heroPid: number }>('war.RoleAwakeEvent') {}

/** What awakening will bring. */
export class RoleAwakeEvent1 extends mvcEvent<{ heroPid: number }>('war.RoleAwakeEvent1') {}

/** Puts a skin on. */
export class RolePfEvent extends mvcEvent<{ heroPid: number; skinId: number }>('war.RolePfEvent') {}
