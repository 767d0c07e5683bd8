import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The adventure board. */
export class MaoXianData extends Data {
  static get instance(): MaoXianData {
    return only(MaoXianData);
  }

  /** Energy for the board. */
  tilinum = 0;
  @watched update = 0;
  @watched numchangeupdate = 0;
  /** Gifts of friends: all were told anew, or one was sent or received. */
  @watched liwupdate = 0;
  @watched songliwupdate = 0;
}
