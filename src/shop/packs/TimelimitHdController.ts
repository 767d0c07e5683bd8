/*
 * Asks the server for the state of a limited-time pack and claims packs that are paid for. Both
 * commands pass what they learn to `TimelimitHdData.tell`, which merges it into the stored pack
 * and decides whether the pack is over. The pack's id is taken from the event that made the
 * request, not from the reply.
 */
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { TimelimitHdQueryEvent, TimelimitHdRecEvent } from './packEvents';
import { type LimitedPack, TimelimitHdData } from './TimelimitHdData';

class TimelimitHdQueryCommand extends ServerQuery<TimelimitHdQueryEvent, LimitedPack | undefined> {
  command = RmList.WAR_LIMITHDQUERY;

  /** The server refuses when there is no pack any more. The player should not see an error for that. */
  override execute(event: TimelimitHdQueryEvent): void {
    Common.service.quietly(() => super.execute(event));
  }

  done(pack: LimitedPack | undefined, { data }: TimelimitHdQueryEvent): void {
    if (!pack || !data) return;
    const { shopListId, buy, status } = pack;
    TimelimitHdData.instance.tell(data.shopType, { shopListId, buy, status });
  }
}

interface Claimed {
  award: string;
  buy: number;
  status: number;
}

class TimelimitHdRecCommand extends ServerCommand<TimelimitHdRecEvent, Claimed | undefined> {
  command = RmList.WAR_LIMITHDREC;

  done(claimed: Claimed | undefined, { data }: TimelimitHdRecEvent): void {
    if (!claimed || !data) return;
    const { award, buy, status } = claimed;
    ShowRwPanel.instance.show(award);
    // `shopListId` is left out and keeps its stored value. If this was the last one, say `buy` 1
    // of 1 with `status` 0, `tell` also ends the pack.
    TimelimitHdData.instance.tell(data.shopType, { buy, status });
  }
}

/** Sends the requests of the limited-time packs. */
export class TimelimitHdController extends FrontController {
  constructor() {
    super(Constants.UI_ID_LIMITHUODONG);
    this.addCommand(TimelimitHdQueryEvent, TimelimitHdQueryCommand);
    this.addCommand(TimelimitHdRecEvent, TimelimitHdRecCommand);
  }
}
