import { Constants } from '../../core/Constants';
import { RoleData } from '../../heroes/RoleData';
import { EventHub } from '../../ui/window/EventHub';
import { TimeHdController } from '../TimeHdController';
import { TABS } from './tabs';

/** The timed events: all that run just now, each on a page of its own. */
export class TimeHdModule extends EventHub {
  protected override hasCurrencies = true;

  constructor() {
    super(Constants.UI_ID_TIMEHUODONG, TABS);
    TimeHdController.instance;
    this.topUi.title.source = 'wz_json.13';
    this.topUi.img.width = 240;
  }

  override showPanel(): void {
    // Whoever looks into any event has noticed the daily packs.
    RoleData.instance.isTrue6 = false;
    super.showPanel();
  }
}
