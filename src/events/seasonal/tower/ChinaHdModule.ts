import { Constants } from '../../../core/Constants';
import { EventHub } from '../../../ui/window/EventHub';
import { ChinaHdController } from './ChinaHdController';

/** The window of the tower and its shop. */
export class ChinaHdModule extends EventHub {
  protected override hasCurrencies = true;

  constructor() {
    super(Constants.UI_ID_CHINAHUODONG, [0, 1]);
    void ChinaHdController.instance;
    this.topUi.title.source = 'wz_json.92';
    this.topUi.img.width = 240;
  }
}
