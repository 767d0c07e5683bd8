import { Constants } from '../../../core/Constants';
import { EventHub } from '../../../ui/window/EventHub';
import { SummerHdController } from './SummerHdController';

/** The window of the summer event, with the beach, a wheel and a shop. */
export class SummerHdModule extends EventHub {
  constructor() {
    super(Constants.UI_ID_SUMMERHDONG, 'wz_json.91', [0, 1, 2]);
    SummerHdController.listen();
  }
}
