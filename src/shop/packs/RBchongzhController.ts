/*
 * Connects the four top-up reward events to their server calls and stores the results in
 * `RBchongzhData`. The two queries overwrite the stored state with the server's, while the two
 * claims share `claimed`, which shows the reward and adjusts the stored state without a new query.
 * Both paths end in `changed`, which comes last so that whatever reacts to its counters finds the
 * new state.
 */
import { ActivityData } from '../../activity/ActivityData';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ShopDefinition } from '../ShopDefinition';
import type { Counts } from '../ShopEvents';
import { RBchongzh1Event, RBchongzh1Event1, RBchongzh2Event, RBchongzh2Event1 } from './packEvents';
import { RBchongzhData, SINGLE, TOTAL } from './RBchongzhData';

function changed(): void {
  ActivityData.instance.update++;
  HongDianData.instance.update++;
}

class TotalCommand extends ServerQuery<RBchongzh1Event, { ids?: number[] } | undefined> {
  command = RmList.WAR_RBCHONGZHONECHAX;
  override payload = () => ({});

  done(reply: { ids?: number[] } | undefined): void {
    // A reply without a list clears the stored ids. `Number` matters because `stateOf` looks ids
    // up with `includes`, where the string 5 would not match the number 5.
    RBchongzhData.instance.query = Array.isArray(reply?.ids) ? reply.ids.map(Number) : [];
    changed();
  }
}

interface Singles {
  draw?: Counts;
  award?: Counts;
}

class SinglesCommand extends ServerQuery<RBchongzh2Event, Singles | undefined> {
  command = RmList.WAR_RBCHONGZHTWOCHAX;
  override payload = () => ({});

  done(reply: Singles | undefined): void {
    // An empty reply or a missing half becomes an empty object, so old counts do not linger.
    const { draw = {}, award = {} } = reply ?? {};
    Object.assign(RBchongzhData.instance, { query1: draw, list: award });
    changed();
  }
}

function claimed(kind: number, id = 0): void {
  ShowRwPanel.instance.show(ShopDefinition.instance.row(id).reward);
  // For a single top-up reward with 2 claims open and 1 made, this leaves 1 open and 2 made.
  RBchongzhData.instance.claimed(kind, id);
  changed();
}

class TotalRewardCommand extends ServerCommand<RBchongzh1Event1> {
  command = RmList.WAR_RBCHONGZHONEREWARD;
  done(_: unknown, { data }: RBchongzh1Event1): void {
    claimed(TOTAL, data?.id);
  }
}

class SingleRewardCommand extends ServerCommand<RBchongzh2Event1> {
  command = RmList.WAR_RBCHONGZHTWOREWARD;
  done(_: unknown, { data }: RBchongzh2Event1): void {
    claimed(SINGLE, data?.id);
  }
}

/** Sends the requests for the top-up rewards. */
export class RBchongzhController extends FrontController {
  constructor() {
    super(Constants.UI_ID_TIMEHUODONG);
    this.addCommand(RBchongzh1Event, TotalCommand);
    this.addCommand(RBchongzh1Event1, TotalRewardCommand);
    this.addCommand(RBchongzh2Event, SinglesCommand);
    this.addCommand(RBchongzh2Event1, SingleRewardCommand);
  }
}
