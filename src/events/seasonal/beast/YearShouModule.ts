import { Constants } from '../../../core/Constants';
import { EventHub } from '../../../ui/window/EventHub';
import { YearShouController } from './YearShouController';

/** The window of the beast. */
export class YearShouModule extends EventHub {
  protected override hasCurrencies = true;

  constructor() {
    super(Constants.UI_ID_YEARSHOU, [0]);
    void YearShouController.instance;
    this.topUi.title.source = 'wz_json.96';
    this.topUi.img.width = 240;
  }
}
