import { Data } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The market town. */
export class ShiChangData extends Data {
  static get instance(): ShiChangData {
    return only(ShiChangData);
  }

  /** The stall that is open. */
  shopList: unknown;
  /** Whose stall it is; 0 for the player's own. */
  wanjiaPid = 0;
  /** The player's own stall; 0 for none. */
  myShopId = 0;
}
