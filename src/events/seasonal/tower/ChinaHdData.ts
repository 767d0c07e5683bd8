import { Data, watched } from '../../../core/mvc/Data';
import { only } from '../../../core/util/only';

/** The tower climb of the holidays. */
export class ChinaHdData extends Data {
  static get instance(): ChinaHdData {
    return only(ChinaHdData);
  }

  @watched update = 0;
  @watched tiaozhNum = 0;
  /** What the player has of the event's currency. */
  hd_gold1 = 0;
}
