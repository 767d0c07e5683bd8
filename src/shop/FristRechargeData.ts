import { Data } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The rewards for the first top-ups. */
export class FristRechargeData extends Data {
  static get instance(): FristRechargeData {
    return only(FristRechargeData);
  }

  /** Some are still to be had. */
  canNote = true;
  /** One of the three tiers can be claimed. */
  canNote1 = false;
  canNote2 = false;
  canNote3 = false;
}
