import { Data } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The gems. */
export class GemData extends Data {
  static get instance(): GemData {
    return only(GemData);
  }

  /** Whether so many gems lie about that the player should merge some. */
  setNote2(): boolean {
    return false;
  }
}
