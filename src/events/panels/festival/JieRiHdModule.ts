import { Constants } from '../../../core/Constants';
import { EventHub } from '../../../ui/window/EventHub';

/** The window of the festivals: their wheels, tasks and shop. */
export class JieRiHdModule extends EventHub {
  protected override hasCurrencies = true;

  constructor() {
    super(Constants.UI_ID_JIERIHD, [0, 1, 2, 3, 4, 5, 6]);
    this.topUi.title.source = 'wz_json.99';
    this.topUi.img.width = 240;
  }
}
