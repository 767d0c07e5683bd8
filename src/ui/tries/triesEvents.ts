import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Asks how many attempts the player has left today, for some ids of the table `permission`. */
export class WanjNumEvent extends mvcEvent('core.WanjNumEvent') {
  constructor(readonly type1: number[]) {
    super();
  }
}

/** Buys more attempts. */
export class WanjNumBuyEvent extends mvcEvent('core.WanjNumBuyEvent') {
  constructor(
    readonly type1: number,
    readonly num: number,
  ) {
    super();
  }
}

/** Like `WanjNumEvent`, but for the table `vip_permission`. */
export class VipNumInfoEvent extends mvcEvent('core.VipNumInfoEvent') {
  constructor(readonly ids: number[]) {
    super();
  }
}
/** Like `WanjNumBuyEvent`, but for the table `vip_permission`. */
export class VipBuyNumInfoEvent extends mvcEvent('core.VipBuyNumInfoEvent') {
  constructor(
    readonly id: number,
    readonly num: number,
  ) {
    super();
  }
}
