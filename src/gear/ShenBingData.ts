import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The famed weapons. */
export class ShenBingData extends Data {
  static get instance(): ShenBingData {
    return only(ShenBingData);
  }

  /** The player does not want to be asked before each reroll with locked lines. */
  shenbJnBol = false;
  @watched isTrue = 0;
}
