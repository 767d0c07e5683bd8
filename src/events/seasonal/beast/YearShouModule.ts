import { Constants } from '../../../core/Constants';
import { EventHub } from '../../../ui/window/EventHub';
import { YearShouController } from './YearShouController';

/** The window of the New Year beast. */
export class YearShouModule extends EventHub {
  constructor() {
    super(Constants.UI_ID_YEARSHOU, 'wz_json.96', [0]);
    YearShouController.listen();
  }
}
