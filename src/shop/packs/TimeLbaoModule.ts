import { Constants } from '../../core/Constants';
import { EventHub } from '../../ui/window/EventHub';

/** The window with packs that are sold for a few days. Each running event has a tab. */
export class TimeLbaoModule extends EventHub {
  constructor() {
    super(Constants.UI_ID_TIMELIBAO, 'wz_json.13', [0, 1, 2, 3, 4, 5]);
  }
}
