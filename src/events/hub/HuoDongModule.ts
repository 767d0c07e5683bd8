import { Constants } from '../../core/Constants';
import { EventHub } from '../../ui/window/EventHub';

const ORDER = [3, 4, 2, 5, 1, 6];

/** The window with the lottery, the golden eggs, packs and funds. */
export class HuoDongModule extends EventHub {
  constructor() {
    super(Constants.UI_ID_HUODONG, 'wz_json.17', ORDER);
  }
}
