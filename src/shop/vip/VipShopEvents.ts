import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Asks which amounts of gold the player has bought before. */
export class VipShopEvent extends mvcEvent('core.VipShopEvent') {}

/** Claims the rewards of a fund's step. `reward` is what will be shown to the player. */
export class JijinRewardEvent extends mvcEvent('core.JijinRewardEvent') {
  constructor(
    readonly id: number,
    readonly rId: number,
    readonly reward: string,
  ) {
    super();
  }
}

/** Requests the total top-up and the claimed rewards. */
export class FristRechargeEvent extends mvcEvent('war.FristRechargeEvent') {}

/** Claims a first top-up reward. `id` is the tier, both are counted from 1. */
export class FristRechargeDrawEvent extends mvcEvent<{ id: number; day: number }>(
  'war.FristRechargeDrawEvent',
) {}
