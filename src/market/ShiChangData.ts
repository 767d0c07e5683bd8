import { Data } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The market town. */
export class ShiChangData extends Data {
  static get instance(): ShiChangData {
    return only(ShiChangData);
  }

  /** What the server has told of stalls, by their owner; 0 is the player himself. */
  private readonly stalls: Record<number, unknown> = {};
  /** Whose stall it is; 0 for the player's own. */
  wanjiaPid = 0;
  /** The player's own stall; 0 for none. */
  myShopId = 0;

  /** The stall that is open; nothing before its answer has come. */
  get shopList(): unknown {
    return this.stalls[this.wanjiaPid];
  }

  takeStall(owner: number | string, stall: unknown): void {
    if (stall) this.stalls[Number(owner)] = stall;
  }
}
