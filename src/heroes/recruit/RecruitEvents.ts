import { mvcEvent } from '../../core/mvc/MvcEvent';

// All on the dispatcher UI_ID_RECRUIT. `shopid` is the pool that shows.

/** Asks how a pool stands, and the tavern with it. */
export class RecruitEvent extends mvcEvent('war.RecruitEvent') {
  constructor(readonly id: number) {
    super();
  }
}

/** Draws once or ten times. In the tavern that seats one guest. */
export class RecruitChjEvent extends mvcEvent('war.RecruitChjEvent') {
  constructor(
    readonly id: number,
    readonly num: 1 | 10,
  ) {
    super();
  }
}

const seatEvent = (id: string) =>
  class extends mvcEvent(id) {
    constructor(
      readonly seat: number,
      readonly shopid: number,
    ) {
      super();
    }
  };

/** The guest of a seat, from 1, joins the player. */
export class RecruitLingjEvent extends seatEvent('war.RecruitLingjEvent') {}
/** The guest of a seat needs no more time. */
export class RecruitEndEvent extends seatEvent('war.RecruitEndEvent') {}

/** The same for all guests. */
export class RecruitEndAllEvent extends mvcEvent('war.RecruitEndAllEvent') {
  constructor(readonly id: number) {
    super();
  }
}

/** Seats a guest wherever there is room. */
export class RecruitAllEvent extends mvcEvent('war.RecruitAllEvent') {}

/** Names the hero whom the player would like best. */
export class RecruitEvent1 extends mvcEvent('war.RecruitEvent1') {
  constructor(readonly heroId: number) {
    super();
  }
}
