import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';

/** The contest across servers. */
export class CrossServiceData extends Data {
  static get instance(): CrossServiceData {
    return only(CrossServiceData);
  }

  /** Selection fights left. */
  challengeNum = 0;
  @watched buyupdate = 0;
  /** Not 0 while the finals are on. */
  @watched openState = 0;
}
