import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand } from '../../core/net/ServerCommand';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { Welfare4Event } from './WelfareEvents';

class Welfare4Command extends ServerCommand<Welfare4Event, string | undefined> {
  command = RmList.EXCHALLEGE_TAKE;

  done(reward: string | undefined): void {
    if (reward) ShowRwPanel.instance.show(reward);
  }
}

/** What the player asks of the server about his welfare. */
export class WelfareController extends FrontController {
  constructor() {
    super(Constants.UI_ID_WELFARE);
    this.addCommand(Welfare4Event, Welfare4Command);
  }
}
