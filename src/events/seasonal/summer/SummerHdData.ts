import { Data, watched } from '../../../core/mvc/Data';
import { only } from '../../../core/util/only';

/** The summer event. */
export class SummerHdData extends Data {
  static get instance(): SummerHdData {
    return only(SummerHdData);
  }

  @watched hd_item1 = 0;
  @watched hd_item2 = 0;
  @watched hd_item3 = 0;
  @watched hd_item4 = 0;
  @watched hd_item5 = 0;
  @watched hd_zhuanpan = 0;
  @watched buzhNum = 0;
}
