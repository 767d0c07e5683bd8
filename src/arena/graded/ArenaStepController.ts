/*
 * Connects the two requests of the graded arena with the shared `ArenaData`. A reply is stored
 * there first, and then the profiles of the opponents are requested through `SingleRoleData`. The
 * panel redraws from that stored state and gets nothing from the commands directly.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { ArenaData, type GradedVo, type StepReply } from '../ArenaData';
import { ArenaStepEvent, ArenaStepRefreshEvent } from '../ArenaEvents';
import { ArenaStepUpPanel } from './ArenaStepUpPanel';

const REFRESHED = 1002330;

/** Asks the server for the pictures of the opponents. */
function meet(rivals: readonly GradedVo[]): void {
  const others = SingleRoleData.instance;
  others.getsinglexx(others.addPid(rivals));
}

class ArenaStepCommand extends ServerQuery<ArenaStepEvent, StepReply> {
  command = RmList.ARENA_STEP_INFO;

  done(reply: StepReply): void {
    const arena = ArenaData.instance;
    // Must come before the next line, which reads `challenges` from the state that this reply has
    // updated.
    arena.setStep(reply);
    meet(arena.challenges);
  }

  override opens({ gradingId, star }: StepReply): void {
    const arena = ArenaData.instance;
    if (arena.hasRisen) ArenaStepUpPanel.instance.show(gradingId, star);
    // Lowered after the check, so one rise opens the popup once and later replies stay quiet.
    arena.hasRisen = false;
  }
}

class ArenaStepRefreshCommand extends ServerCommand<ArenaStepRefreshEvent, readonly GradedVo[]> {
  command = RmList.ARENA_STEP_REFRESH;

  done(rivals: readonly GradedVo[]): void {
    // Any reply that is not a list leaves the old opponents in place and shows no message.
    if (!Array.isArray(rivals)) return;
    ArenaData.instance.challenges = rivals;
    // Raised after the new list is stored, because whoever watches the counter reads `challenges`.
    ArenaData.instance.stepUpdate++;
    meet(rivals);
    ErrorCode.addLanguage(REFRESHED);
  }
}

/** Sends the requests of the graded arena. */
export class ArenaStepController extends FrontController {
  constructor() {
    super(Constants.UI_ID_ARENA);
    this.addCommand(ArenaStepEvent, ArenaStepCommand);
    this.addCommand(ArenaStepRefreshEvent, ArenaStepRefreshCommand);
  }
}
