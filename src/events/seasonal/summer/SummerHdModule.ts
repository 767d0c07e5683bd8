import { Constants } from '../../../core/Constants';
import { EventHub } from '../../../ui/window/EventHub';
import { SummerHdController } from './SummerHdController';

/** The window of the summer: its beach, its wheel and its shop. */
export class SummerHdModule extends EventHub {
  protected override hasCurrencies = true;

  constructor() {
    super(Constants.UI_ID_SUMMERHDONG, [0, 1, 2]);
    void SummerHdController.instance;
    this.topUi.title.source = 'wz_json.91';
    this.topUi.img.width = 240;
  }
}
