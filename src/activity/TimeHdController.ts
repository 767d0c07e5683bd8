/*
 * Turns a dispatched `TimeHd7Event` into one server request. An accepted wish shows its reward and
 * raises `HongDianData.update`, then ends in the same step as a refused one, so whoever watches
 * `TimeHdData` learns of either outcome.
 */
import { Constants } from '../core/Constants';
import { FrontController } from '../core/mvc/FrontController';
import { RmList } from '../core/net/RmList';
import { ServerCommand } from '../core/net/ServerCommand';
import { HongDianData } from '../mainscreen/HongDianData';
import { ShowRwPanel } from '../ui/popups/ShowRwPanel';
import { TimeHd7Event } from './ActivityEvents';
import { TimeHdData } from './TimeHdData';

/** Makes wishes at the wishing tree and shows what they brought. */
class TimeHd7Command extends ServerCommand<TimeHd7Event, string | undefined> {
  command = RmList.WAR_XUYUANSHUXY;
  override readonly goesOut = 'alone';

  override payload({ num }: TimeHd7Event) {
    return { num };
  }

  done(reward: string | undefined): void {
    ShowRwPanel.instance.show(reward);
    HongDianData.instance.update++;
    // Nothing was refused here. The call raises `timeHd7update`, which an accepted wish has to do
    // as well.
    this.refused();
  }

  override refused(): void {
    TimeHdData.instance.timeHd7update++;
  }
}

/** Sends the requests of the timed events. */
export class TimeHdController extends FrontController {
  constructor() {
    super(Constants.UI_ID_TIMEHUODONG);
    this.addCommand(TimeHd7Event, TimeHd7Command);
  }
}
