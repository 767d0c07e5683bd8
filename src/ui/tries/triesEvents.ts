import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Asks how often the player may still do these things today. */
export class WanjNumEvent extends mvcEvent('core.WanjNumEvent') {
  constructor(readonly type1: number[]) {
    super();
  }
}

/** Buys more of them. */
export class WanjNumBuyEvent extends mvcEvent('core.WanjNumBuyEvent') {
  constructor(
    readonly type1: number,
    readonly num: number,
  ) {
    super();
  }
}

/** The same for what depends on the VIP level. */
export class VipNumInfoEvent extends mvcEvent('core.VipNumInfoEvent') {
  constructor(readonly ids: number[]) {
    super();
  }
}
/** Buys more attempts. */
export class VipBuyNumInfoEvent extends mvcEvent('core.VipBuyNumInfoEvent') {
  constructor(
    readonly id: number,
    readonly num: number,
  ) {
    super();
  }
}
