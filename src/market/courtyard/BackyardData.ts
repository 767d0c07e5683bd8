import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';

/** The courtyard. */
export class BackyardData extends Data {
  static get instance(): BackyardData {
    return only(BackyardData);
  }

  @watched updateMain = 0;
}
