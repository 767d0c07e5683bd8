import { mvcEvent } from '../../core/mvc/MvcEvent';

// These events go to the dispatcher UI_ID_RECRUIT.

/** The pool that the player is looking at. */
interface Pool {
  shopHallId: number;
}

/** A seat of the tavern, counted from 1. */
interface Seat extends Pool {
  type: number;
}

/** Requests the state of a pool and of the tavern. */
export class RecruitEvent extends mvcEvent<Pool>('war.RecruitEvent') {}

/** Draws once or ten times. In the tavern, a draw seats one guest. */
export class RecruitChjEvent extends mvcEvent<Pool & { n: 1 | 10 }>('war.RecruitChjEvent') {}

/** Lets the guest of a seat join the player. */
export class RecruitLingjEvent extends mvcEvent<Seat>('war.RecruitLingjEvent') {}

/** Makes the guest of a seat ready at once. */
export class RecruitEndEvent extends mvcEvent<Seat>('war.RecruitEndEvent') {}

/** Makes all guests ready at once. */
export class RecruitEndAllEvent extends mvcEvent<Pool>('war.RecruitEndAllEvent') {}

/** Invites a guest to each empty seat. */
export class RecruitAllEvent extends mvcEvent('war.RecruitAllEvent') {}

/** Saves the player's wished hero. */
export class RecruitEvent1 extends mvcEvent<{ heroid: number }>('war.RecruitEvent1') {}
