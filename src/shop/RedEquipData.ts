import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The packs with red equipment. */
export class RedEquipData extends Data {
  static get instance(): RedEquipData {
    return only(RedEquipData);
  }

  /** Seconds that the offer still stands. */
  dangQianTime = 0;
  @watched update = 0;
  /** A second of the offer has passed. */
  @watched useupdate = 0;
}
