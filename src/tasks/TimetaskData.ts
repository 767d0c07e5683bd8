import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The tasks of a few days. */
export class TimetaskData extends Data {
  static get instance(): TimetaskData {
    return only(TimetaskData);
  }

  /** Seconds left for them. */
  @watched time1 = 0;
  titles: unknown[] = [];
  /** Those whose reward was claimed. */
  rewardIds: (string | number)[] = [];
}
