/*
 * Counters for the field, all starting at 0, that code elsewhere can raise and watch for changes.
 */
import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The field with its mines. */
export class YewaiData extends Data {
  static get instance(): YewaiData {
    return only(YewaiData);
  }

  @watched update = 0;
  @watched countpdate = 0;
  @watched numUpdate = 0;
  @watched shlUpdate = 0;
}
