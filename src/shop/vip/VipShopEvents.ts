import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Asks which amounts of gold the player has bought before. */
export class VipShopEvent extends mvcEvent('core.VipShopEvent') {}

/** Claims what is open of a fund's step: `reward` is what the player saw there. */
export class JijinRewardEvent extends mvcEvent('core.JijinRewardEvent') {
  constructor(
    readonly id: number,
    readonly rId: number,
    readonly reward: string,
  ) {
    super();
  }
}

/** Asks how much the player has topped up, and what he has claimed for it. */
export class FristRechargeEvent extends mvcEvent('war.FristRechargeEvent') {}

/** Claims what a tier of the first top-up gives on a day, both from 1. */
export class FristRechargeDrawEvent extends mvcEvent<{ id: number; day: number }>(
  'war.FristRechargeDrawEvent',
) {}
