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
  @watched liwupdate = 0;
}
