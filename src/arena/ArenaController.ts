import { Constants } from '../core/Constants';
import { FrontController } from '../core/mvc/FrontController';
import type { ICommand } from '../core/mvc/ICommand';
import { RmList } from '../core/net/RmList';
import { ServerCommand, ServerQuery } from '../core/net/ServerCommand';
import { afterBattle } from '../ui/popups/Popup';
import { ShowRwPanel } from '../ui/popups/ShowRwPanel';
import { askTries, triesUsed } from '../ui/tries/counters';
import { ArenaData, type ArenaReply } from './ArenaData';
import { ArenaEvent, ArenaSaoDEvent, ArenaUpChangeEvent } from './ArenaEvents';
import { FIGHTS } from './fights';
import { tellRise } from './rise';

class ArenaCommand extends ServerQuery<ArenaEvent, ArenaReply> {
  command = RmList.ARENA_INFO;

  done(reply: ArenaReply): void {
    ArenaData.instance.setArena(reply);
  }
}

class ArenaSaoDCommand extends ServerCommand<ArenaSaoDEvent, { award?: string }> {
  command = RmList.ARENA_SWEEP;

  done({ award }: { award?: string }): void {
    ShowRwPanel.instance.show(award);
    triesUsed(FIGHTS);
  }

  override refused(): void {
    askTries(FIGHTS);
  }
}

/** The news of a rise comes with a fight. The player reads it with the result, or later if they have left before. */
class ArenaUpChangeCommand implements ICommand<ArenaUpChangeEvent> {
  execute({ data }: ArenaUpChangeEvent): void {
    if (!data) return;
    ArenaData.instance.zhlDate = data;
    // The player may have begun another fight by then, so `tellRise` waits again.
    afterBattle(() => tellRise(afterBattle));
  }
}

/** Handles the requests and pushes of the ladder. */
export class ArenaController extends FrontController {
  constructor() {
    super(Constants.UI_ID_ARENA);
    this.addCommand(ArenaEvent, ArenaCommand);
    this.addCommand(ArenaSaoDEvent, ArenaSaoDCommand);
    this.addCommand(ArenaUpChangeEvent, ArenaUpChangeCommand);
  }
}
