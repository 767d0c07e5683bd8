/*
 * Claims a milestone on the server, then shows its reward and stores the milestones from the
 * reply. The claim command is bound here and not in the feature's `commands`, so the controller
 * has to be listening before a claim is dispatched.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand } from '../../core/net/ServerCommand';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { PaiHangRwEvent1 } from './PaiHangEvents';
import { PaiHangRwDefinition } from './PaiHangRwDefinition';
import { type Milestones, takeMilestones } from './rankingCommands';

class PaiHangRwCommand1 extends ServerCommand<PaiHangRwEvent1, Milestones> {
  command = RmList.WAR_RANKREWARD;

  override payload({ data }: PaiHangRwEvent1) {
    // The server gets just the id. `type` stays in the event, where `done` needs it to store the
    // reply under the right ranking.
    return { id: data.id };
  }

  done(reply: Milestones, { data }: PaiHangRwEvent1): void {
    // Without a reply no reward is shown and the stored milestones stay.
    if (!reply) return;
    ShowRwPanel.instance.show(PaiHangRwDefinition.instance.row(data.id).reward);
    takeMilestones(data.type, reply);
  }
}

/** Claims the rewards of milestones. */
export class PaiHangController extends FrontController {
  constructor() {
    super(Constants.UI_ID_RANK);
    this.addCommand(PaiHangRwEvent1, PaiHangRwCommand1);
  }
}
