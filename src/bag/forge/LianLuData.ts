import { Data } from '../../core/mvc/Data';
import { only } from '../../core/util/only';

/** The forge. */
export class LianLuData extends Data {
  static get instance(): LianLuData {
    return only(LianLuData);
  }

  /** The page that its window opens with. */
  anNiu = 0;
}
