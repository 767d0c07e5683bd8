import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The peak contest. */
export class FristZhdData extends Data {
  static get instance(): FristZhdData {
    return only(FristZhdData);
  }

  /** Seconds until the season opens. */
  startime = 0;
  @watched startime1 = 0;
}
