import { Data } from '../../../core/mvc/Data';
import { only } from '../../../core/util/only';

/** The red-packet event. */
export class VeskerData extends Data {
  static get instance(): VeskerData {
    return only(VeskerData);
  }

  /** The selected tab. */
  anNiu = 0;
}
