import { mvcEvent } from '../core/mvc/MvcEvent';

/** Buys goods for real money. */
export class ActivityPayEvent extends mvcEvent('ActivityPayEvent') {
  constructor(
    readonly shopId: number,
    readonly goodsId: number,
  ) {
    super();
  }
}
