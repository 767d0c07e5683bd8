import { Constants } from '../../../core/Constants';
import { EventHub } from '../../../ui/window/EventHub';
import { ChinaHdController } from './ChinaHdController';

/** The window of the holiday tower and its shop. */
export class ChinaHdModule extends EventHub {
  constructor() {
    super(Constants.UI_ID_CHINAHUODONG, 'wz_json.92', [0, 1]);
    ChinaHdController.listen();
  }
}
