import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The contest across servers. */
export class CrossServiceData extends Data {
  static get instance(): CrossServiceData {
    return only(CrossServiceData);
  }

  /** The tab on which the window opens again. */
  anNiu1 = 0;
  /** Selection fights left. */
  challengeNum = 0;
  @watched buyupdate = 0;
  /** Seconds until the fight for the seats begins. */
  @watched endTime = 0;
  /** Not 0 while the finals are on. */
  @watched openState = 0;
  /** How far the fight for the seats is, 2 waiting and 3 fighting, and whether its opening is set. */
  @watched allType = 0;
  status = 0;
  /** Whether he has lined up who defends his seat. */
  zhrBol = 0;
}
