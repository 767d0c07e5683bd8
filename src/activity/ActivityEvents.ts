import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { Activity, DayActivity } from './ActivityData';

/** Names goods of an activity. */
const goodsEvent = (id: string) =>
  class extends mvcEvent(id) {
    constructor(
      readonly shopId: number,
      readonly goodsId: number,
    ) {
      super();
    }
  };

/** Buys goods for real money. Those for which the player had to top up before are ordered again by themselves. */
export class ActivityPayEvent extends goodsEvent('ActivityPayEvent') {
  constructor(
    shopId: number,
    goodsId: number,
    readonly isToppedUp = false,
  ) {
    super(shopId, goodsId);
  }
}
/** Claims what is free, reached or paid for: goods, or a chest of a wheel. */
export class ActivityDrawEvent extends goodsEvent('ActivityDrawEvent') {}
/** The same for the purchases of the server's first days. */
export class ActivityDrawEvent2 extends goodsEvent('ActivityDrawEvent2') {}

/** Activities came or changed. */
export class ActiveChangeEvent extends pushEvent<Activity[]>('core.ActiveChangeEvent') {}
export class ActiveChangeEvent2 extends pushEvent<DayActivity[]>('core.ActiveChangeEvent2') {}
/** These were called off. */
export class ActiveDelEvent extends pushEvent<number[]>('core.ActiveDelEvent') {}
/** Tokens of the events, as the player has them now. */
export class TimeHdChangeEvent extends pushEvent<{ type: string; number: number }[]>(
  'core.TimeHdChangeEvent',
) {}

/** Goods are paid for. */
export class PayChangeEvent extends pushEvent<{ goodsId?: number }>('core.PayChangeEvent') {}
/** The player has read so. */
export class PaySureEvent extends mvcEvent('PaySureEvent') {}
/** Tells the server which page of the shops the player looks at. */
export class LogUpdateEvent extends mvcEvent('LogUpdateEvent') {
  constructor(readonly labelId: number) {
    super();
  }
}

/** Makes one wish at the tree, or five. */
export class TimeHd7Event extends mvcEvent('TimeHd7Event') {
  constructor(readonly num: number) {
    super();
  }
}

/** Asks how the gifts of the first seven days stand. */
export class Activity1Event extends mvcEvent('Activity1Event') {}
/** Claims one of them. `bol` is off for a screen that does not show them itself. */
export class ActivityReward1Event extends mvcEvent('ActivityReward1Event') {
  constructor(
    readonly num: number,
    readonly bol: boolean,
  ) {
    super();
  }
}
