import { Constants } from '../../core/Constants';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { EventHub } from '../../ui/window/EventHub';
import { TimeHdController } from '../TimeHdController';

/** The tabs of the events, in the order in which they stand. */
const ORDER = [
  [2, 1, 0, 43, 3, 4, 34, 35, 36, 5, 37, 38, 39, 6, 40, 41, 42],
  [7, 8, 9, 12, 15, 16, 17, 18, 26, 27, 31, 32, 33, 44, 45, 46, 47],
].flat();

/** The window of the timed events. Each running event has its own page. */
export class TimeHdModule extends EventHub {
  constructor() {
    super(Constants.UI_ID_TIMEHUODONG, 'wz_json.13', ORDER);
    TimeHdController.listen();
  }

  override showPanel(): void {
    const role = RoleData.instance;
    const isNew = role.isTrue6;
    // Opening any event counts as having seen the daily top-up page.
    role.isTrue6 = false;
    super.showPanel();
    if (isNew) HongDianData.instance.update++;
  }
}
