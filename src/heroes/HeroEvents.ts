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
export class HeroInfoEvent3 extends mvcEvent('war.HeroInfoEvent3') {
  constructor(
    readonly lv: number,
    readonly quality: number[],
  ) {
    super();
  }
}

// What the hero window asks for, on the dispatcher UI_ID_ROLE. Unless it says otherwise, `id` is the hero's own.

/** Gives a hero books to learn from. */
export class RoleUpEvent extends mvcEvent('war.RoleUpEvent') {
  constructor(
    readonly id: number,
    readonly itemPid: number,
    readonly itemId: number,
    readonly num: number,
  ) {
    super();
  }
}

/** Breaks through to further levels. */
export class RoleUpEvent1 extends mvcEvent('war.RoleUpEvent1') {
  constructor(readonly id: number) {
    super();
  }
}

/** Learns from whatever books there are until he has risen so many levels. */
export class RoleUpEvent2 extends mvcEvent('war.RoleUpEvent2') {
  constructor(
    readonly id: number,
    readonly lv: number,
  ) {
    super();
  }
}

/** Gains a star. */
export class RoleStarEvent extends mvcEvent('war.RoleStarEvent') {
  constructor(readonly id: number) {
    super();
  }
}

/** What the next star will bring; `id` is the one of the table. */
export class RoleStarEvent1 extends mvcEvent('war.RoleStarEvent1') {
  constructor(readonly id: number) {
    super();
  }
}

export class RoleAwakeEvent extends mvcEvent('war.RoleAwakeEvent') {
  constructor(readonly id: number) {
    super();
  }
}

/** What awakening will bring. */
export class RoleAwakeEvent1 extends mvcEvent('war.RoleAwakeEvent1') {
  constructor(readonly id: number) {
    super();
  }
}

/** Puts a skin on. */
export class RolePfEvent extends mvcEvent('war.RolePfEvent') {
  constructor(
    readonly heroPid: number,
    readonly id: number,
  ) {
    super();
  }
}
