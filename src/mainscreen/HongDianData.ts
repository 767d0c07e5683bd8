import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The red dots: whatever may light or put out one raises `update`. */
export class HongDianData extends Data {
  static get instance(): HongDianData {
    return only(HongDianData);
  }

  @watched update = 0;
  @watched iconUpdate = 0;
}
