import { Constants } from '../../core/Constants';
import { EventHub } from '../../ui/window/EventHub';

/** The window of the festivals, with wheels, tasks and a shop. */
export class JieRiHdModule extends EventHub {
  constructor() {
    super(Constants.UI_ID_JIERIHD, 'wz_json.99', [0, 1, 2, 3, 4, 5, 6]);
  }
}
