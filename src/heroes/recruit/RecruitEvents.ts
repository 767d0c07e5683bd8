import { mvcEvent } from '../../core/mvc/MvcEvent';

// All on the dispatcher UI_ID_RECRUIT.

/** The pool that shows. */
interface Pool {
  shopHallId: number;
}

/** A seat of the tavern, from 1. */
interface Seat extends Pool {
  type: number;
}

/** Asks how a pool stands, and the tavern with it. */
export class RecruitEvent extends mvcEvent<Pool>('war.RecruitEvent') {}

/** Draws once or ten times. In the tavern that seats one guest. */
export class RecruitChjEvent extends mvcEvent<Pool & { n: 1 | 10 }>('war.RecruitChjEvent') {}

/** The guest of a seat joins the player. */
export class RecruitLingjEvent extends mvcEvent<Seat>('war.RecruitLingjEvent') {}

/** The guest of a seat needs no more time. */
export class RecruitEndEvent extends mvcEvent<Seat>('war.RecruitEndEvent') {}

/** The same for all guests. */
export class RecruitEndAllEvent extends mvcEvent<Pool>('war.RecruitEndAllEvent') {}

/** Seats a guest wherever there is room. */
export class RecruitAllEvent extends mvcEvent('war.RecruitAllEvent') {}

/** Names the hero whom the player would like best. */
export class RecruitEvent1 extends mvcEvent<{ heroid: number }>('war.RecruitEvent1') {}
