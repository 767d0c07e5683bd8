import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';

/** The peak contest. */
export class FristZhdData extends Data {
  static get instance(): FristZhdData {
    return only(FristZhdData);
  }

  /** When the season opens, in ms of the server's clock; 0 while that is not known. */
  startime = 0;
  @watched startime1 = 0;
  /** The player's points before the last duel and after it, and how many he has won one after the other. */
  code = 0;
  code2 = 0;
  lianshNum = 0;
  /** How the replay that is watched ended, as its answer says. */
  result = 0;
}
