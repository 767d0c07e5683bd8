import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';

interface Who {
  pid: number;
}

/** Requests the player's guild, or the guilds to join. */
export class CountryEvent extends mvcEvent('core.CountryEvent') {}

/** Takes the gift of the day. */
export class CountryQiandRwEvent extends mvcEvent('core.CountryQiandRwEvent') {}

/** Founds a guild. */
export class CountryGhChjEvent extends mvcEvent<{ name: string }>('core.CountryGhChjEvent') {}

/** Applies to a guild. Some guilds accept everybody at once. */
export class CountryGhJrEvent extends mvcEvent<{ id: string }>('core.CountryGhJrEvent') {}

/** Takes an application back. */
export class CountryGhEndEvent extends mvcEvent<{ id: string }>('core.CountryGhEndEvent') {}

/** Applies to all guilds. */
export class CountryAllRhEvent extends mvcEvent('core.CountryAllRhEvent') {}

/** Searches guilds by a part of the name. */
export class CountryGhSsEvent extends mvcEvent<{ name: string }>('core.CountryGhSsEvent') {}

/** Requests the members of a guild. */
export class CountryGhEvent extends mvcEvent<{ id: string | number }>('core.CountryGhEvent') {}

/** Requests the applications to the player's guild. */
export class CountryJrGhEvent extends mvcEvent('core.CountryJrGhEvent') {}

export enum Answer {
  yes = 1,
  no = 2,
}

/** Accepts or refuses an application. */
export class CountryGhShqEvent extends mvcEvent<Who & { type: Answer }>('core.CountryGhShqEvent') {}

/** Sets the lowest player level for applications. */
export class CountryGhJrXzhEvent extends mvcEvent<{ level: number }>('core.CountryGhJrXzhEvent') {}

/** Sets whether players who apply become members at once (1). */
export class CountryGhJrXzhEvent1 extends mvcEvent<{ type: 0 | 1 }>('core.CountryGhJrXzhEvent1') {}

/** Moves a member up one post, or down one (-1). */
export class CountryGhZhwEvent extends mvcEvent<Who & { type: 1 | -1 }>('core.CountryGhZhwEvent') {}

/** Dismisses a member. */
export class CountryGhChyEvent extends mvcEvent<Who>('core.CountryGhChyEvent') {}

/** Hands the lead over to a member. */
export class CountryGhChyEvent1 extends mvcEvent<Who>('core.CountryGhChyEvent1') {}

export enum Impeachment {
  begin = 1,
  join = 2,
}

/** Impeaches the leader, or joins the impeachment. */
export class CountryGhThEvent extends mvcEvent<{ type: Impeachment }>('core.CountryGhThEvent') {}

/** Writes a notice for all members. */
export class CountryGhGgEvent extends mvcEvent<{ notice: string }>('core.CountryGhGgEvent') {}

/** Leaves the guild. */
export class CountryGhChyEvent2 extends mvcEvent('core.CountryGhChyEvent2') {}

/** Dissolves the guild. */
export class CountryGhEndEvent1 extends mvcEvent('core.CountryGhEndEvent1') {}

/** The leader has written a notice. */
export class CountryGhGgChangeEvent extends pushEvent<{ notice?: string }>('war.CountryGhGgChangeEvent') {}
