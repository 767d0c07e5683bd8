import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The packs that are sold for a few days. */
export class TimeLbaoData extends Data {
  static get instance(): TimeLbaoData {
    return only(TimeLbaoData);
  }

  /** The selected tab. */
  anNiu = 0;
  /** Seconds until the first of them ends. */
  @watched time1 = 0;
}
