import { Constants } from '../../core/Constants';
import { EventHub } from '../../ui/window/EventHub';

/** The window of the activities. Adverts and "where to get it" lists lead here. */
export class ActivityModule extends EventHub {
  constructor() {
    super(Constants.UI_ID_ACTIVITY, 'wz_json.14', [0, 1, 3, 4]);
  }
}
