import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The pets. */
export class ShenChongData extends Data {
  static get instance(): ShenChongData {
    return only(ShenChongData);
  }

  readonly shenChBagList: unknown[] = [];
  @watched bagchange = 0;

  /** Whether the pieces of a kind are complete. */
  setNote2(_type: number): boolean {
    return false;
  }
}
