import { Constants } from '../../core/Constants';
import { EventHub } from '../../ui/window/EventHub';

/** The hub of the activities: where adverts and lists of where to get something lead. */
export class ActivityModule extends EventHub {
  protected override hasCurrencies = true;

  constructor() {
    super(Constants.UI_ID_ACTIVITY, [0, 1, 3, 4]);
    this.topUi.title.source = 'wz_json.14';
    this.topUi.img.width = 240;
  }
}
