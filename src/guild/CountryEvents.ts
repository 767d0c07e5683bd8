import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';

/** One player, by his id. */
interface Who {
  pid: number;
}

/** Asks for the player's guild, or for those that he can join. */
export class CountryEvent extends mvcEvent('core.CountryEvent') {}

/** Takes the gift of the day. */
export class CountryQiandRwEvent extends mvcEvent('core.CountryQiandRwEvent') {}

/** Founds a guild. */
export class CountryGhChjEvent extends mvcEvent<{ name: string }>('core.CountryGhChjEvent') {}

/** Applies to a guild. Some take everybody at once. */
export class CountryGhJrEvent extends mvcEvent<{ id: string }>('core.CountryGhJrEvent') {}

/** Takes an application back. */
export class CountryGhEndEvent extends mvcEvent<{ id: string }>('core.CountryGhEndEvent') {}

/** Applies to all guilds. */
export class CountryAllRhEvent extends mvcEvent('core.CountryAllRhEvent') {}

/** Looks for guilds by a part of their names. */
export class CountryGhSsEvent extends mvcEvent<{ name: string }>('core.CountryGhSsEvent') {}

/** Asks for the members of a guild. */
export class CountryGhEvent extends mvcEvent<{ id: string | number }>('core.CountryGhEvent') {}

/** Asks who wants to join the player's guild. */
export class CountryJrGhEvent extends mvcEvent('core.CountryJrGhEvent') {}

export enum Answer {
  yes = 1,
  no = 2,
}

/** Answers somebody who wants to join. */
export class CountryGhShqEvent extends mvcEvent<Who & { type: Answer }>('core.CountryGhShqEvent') {}

/** From which lord level players can apply. */
export class CountryGhJrXzhEvent extends mvcEvent<{ level: number }>('core.CountryGhJrXzhEvent') {}

/** 1: whoever applies is a member at once. */
export class CountryGhJrXzhEvent1 extends mvcEvent<{ type: 0 | 1 }>('core.CountryGhJrXzhEvent1') {}

/** Gives a member the next higher post, or the next lower one (-1). */
export class CountryGhZhwEvent extends mvcEvent<Who & { type: 1 | -1 }>('core.CountryGhZhwEvent') {}

/** Dismisses a member. */
export class CountryGhChyEvent extends mvcEvent<Who>('core.CountryGhChyEvent') {}

/** Hands the lead over to a member. */
export class CountryGhChyEvent1 extends mvcEvent<Who>('core.CountryGhChyEvent1') {}

export enum Impeachment {
  begin = 1,
  join = 2,
}

/** Wants another leader. */
export class CountryGhThEvent extends mvcEvent<{ type: Impeachment }>('core.CountryGhThEvent') {}

/** Writes a notice for all members. */
export class CountryGhGgEvent extends mvcEvent<{ notice: string }>('core.CountryGhGgEvent') {}

/** Leaves the guild. */
export class CountryGhChyEvent2 extends mvcEvent('core.CountryGhChyEvent2') {}

/** Dissolves the guild. */
export class CountryGhEndEvent1 extends mvcEvent('core.CountryGhEndEvent1') {}

/** The leader has written a notice. */
export class CountryGhGgChangeEvent extends pushEvent<{ notice?: string }>('war.CountryGhGgChangeEvent') {}
