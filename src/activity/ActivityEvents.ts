import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { Activity, DayActivity } from './ActivityData';

/** Base for events that name goods of an activity. */
const goodsEvent = (id: string) =>
  class extends mvcEvent(id) {
    constructor(
      readonly shopId: number,
      readonly goodsId: number,
    ) {
      super();
    }
  };

/** Buys goods for real money. `isToppedUp` marks the automatic order after the player had to top up first. */
export class ActivityPayEvent extends goodsEvent('ActivityPayEvent') {
  constructor(
    shopId: number,
    goodsId: number,
    readonly isToppedUp = false,
  ) {
    super(shopId, goodsId);
  }
}
/** Claims goods that are free, reached or paid for, or a chest of a wheel. */
export class ActivityDrawEvent extends goodsEvent('ActivityDrawEvent') {}
/** Like `ActivityDrawEvent`, but for the purchases of the server's first days. */
export class ActivityDrawEvent2 extends goodsEvent('ActivityDrawEvent2') {}

/** Activities started or changed. */
export class ActiveChangeEvent extends pushEvent<Activity[]>('core.ActiveChangeEvent') {}
export class ActiveChangeEvent2 extends pushEvent<DayActivity[]>('core.ActiveChangeEvent2') {}
/** The server has called off these activities. */
export class ActiveDelEvent extends pushEvent<number[]>('core.ActiveDelEvent') {}
/** The player's new amounts of event tokens. */
export class TimeHdChangeEvent extends pushEvent<{ type: string; number: number }[]>(
  'core.TimeHdChangeEvent',
) {}

/** A payment for these goods went through. */
export class PayChangeEvent extends pushEvent<{ goodsId?: number }>('core.PayChangeEvent') {}
/** The player has read that a payment went through. */
export class PaySureEvent extends mvcEvent('PaySureEvent') {}
/** Tells the server which shop page the player looks at. */
export class LogUpdateEvent extends mvcEvent('LogUpdateEvent') {
  constructor(readonly labelId: number) {
    super();
  }
}

/** Makes wishes at the wishing tree: one or five. */
export class TimeHd7Event extends mvcEvent('TimeHd7Event') {
  constructor(readonly num: number) {
    super();
  }
}

/** Requests the state of the seven days' gifts. */
export class Activity1Event extends mvcEvent('Activity1Event') {}
/** Claims one of the seven days' gifts. With `bol` off, the screen that asked shows the reward itself. */
export class ActivityReward1Event extends mvcEvent('ActivityReward1Event') {
  constructor(
    readonly num: number,
    readonly bol: boolean,
  ) {
    super();
  }
}
