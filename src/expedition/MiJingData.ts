import { Data } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The secret realm. */
export class MiJingData extends Data {
  static get instance(): MiJingData {
    return only(MiJingData);
  }

  /** The highest chapter that the player has reached. */
  maxstage = 0;
}
