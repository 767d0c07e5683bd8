import { Data } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The treasures. */
export class BaoWuData extends Data {
  static get instance(): BaoWuData {
    return only(BaoWuData);
  }

  /** The full list of this login has come. */
  hasInit = false;
}
