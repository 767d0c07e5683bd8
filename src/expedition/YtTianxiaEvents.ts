import { mvcEvent } from '../core/mvc/MvcEvent';

/** Buys troops of a kind. */
export class YtTianxiaShopEvent extends mvcEvent('YtTianxiaShopEvent') {
  constructor(
    readonly id: number,
    readonly num: number,
  ) {
    super();
  }
}

/** The player turns away from a city. */
export class YtTianxiaLikEvent extends mvcEvent('YtTianxiaLikEvent') {
  constructor(readonly num: number | undefined) {
    super();
  }
}
