import { Constants } from '../../core/Constants';
import { EventHub } from '../../ui/window/EventHub';

/** The packs that are sold for a few days, a tab for each kind that runs. */
export class TimeLbaoModule extends EventHub {
  protected override hasCurrencies = true;

  constructor() {
    super(Constants.UI_ID_TIMELIBAO, [0, 1, 2, 3, 4, 5]);
    this.topUi.title.source = 'wz_json.13';
  }
}
