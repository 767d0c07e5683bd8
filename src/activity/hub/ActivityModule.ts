import { Constants } from '../../core/Constants';
import { EventHub } from '../../ui/window/EventHub';

/** The hub of the activities: where adverts and lists of where to get something lead. */
export class ActivityModule extends EventHub {
  constructor() {
    super(Constants.UI_ID_ACTIVITY, 'wz_json.14', [0, 1, 3, 4]);
  }
}
