import { Data } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The shop for top-ups, with its packs and funds. */
export class VipShopData extends Data {
  static get instance(): VipShopData {
    return only(VipShopData);
  }

  /** Whether the free pack of a pack page, 1 to 3, waits. */
  setNote1(_page: number): boolean {
    return false;
  }

  /** Whether a step of a growth fund, 0 to 2, can be claimed. */
  setNote2(_fund: number): boolean {
    return false;
  }
}
