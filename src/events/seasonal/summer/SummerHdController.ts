import { Constants } from '../../../core/Constants';
import { FrontController } from '../../../core/mvc/FrontController';
import type { MvcEvent } from '../../../core/mvc/MvcEvent';
import { RmList } from '../../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../../core/net/ServerCommand';
import { tuning } from '../../../core/tables/ConfigDefinition';
import { serverNow } from '../../../core/time/serverNow';
import { ShowRwPanel } from '../../../ui/popups/ShowRwPanel';
import { type Sighting, SummerHdData } from './SummerHdData';
import {
  Ask,
  SummerHdEvent,
  SummerHdRenewEvent,
  SummerHdRewardEvent,
  SummerHdRWEvent,
} from './SummerHdEvents';

const summer = () => SummerHdData.instance;

/** Tuning value: seconds until the server lays out a new beach. */
const STAYS = 163;

interface Beach {
  query?: Sighting[];
  /** Time in ms until the server lays out a new beach. */
  numTime?: number;
}

function takeIn(beach: Beach | undefined, isPart = false): void {
  const { query = [], numTime } = beach ?? {};
  summer().renewsAt = serverNow() + (numTime || 1000 * tuning(STAYS));
  summer().take(query, isPart);
}

class SummerHdCommand extends ServerQuery<SummerHdEvent, Beach | undefined> {
  command = RmList.WAR_SUMMERCHAK;

  done(beach: Beach | undefined, { data }: SummerHdEvent): void {
    takeIn(beach, data.Type === Ask.lane);
  }
}

/**
 * Lays out a new beach for gold. It sends the same request number as `SummerHdCommand`, but must not be repeated
 * automatically because the player pays for it.
 */
class SummerHdRenewCommand extends ServerCommand<MvcEvent, Beach | undefined> {
  command = RmList.WAR_SUMMERCHAK;

  override payload() {
    return { Type: 2, lo: 0 };
  }

  done(beach: Beach | undefined): void {
    takeIn(beach);
    summer().cDupdate++;
  }
}

class SummerHdRWCommand extends ServerCommand<MvcEvent, number> {
  command = RmList.WAR_SUMMERCHOUJ;
  override payload = () => ({});

  done(goodsId: number): void {
    summer().shopId = Number(goodsId);
    summer().lingQupdate++;
  }

  override refused(): void {
    summer().shopId = 0;
    summer().lingQupdate++;
  }
}

class SummerHdRewardCommand extends ServerCommand<SummerHdRewardEvent, string | undefined> {
  command = RmList.WAR_SUMMERCREWARD;

  done(reward: string | undefined, { data }: SummerHdRewardEvent): void {
    if (!reward) return;
    ShowRwPanel.instance.show(reward);
    summer().remove(data.id);
  }
}

/** Sends the requests of the summer event. */
export class SummerHdController extends FrontController {
  constructor() {
    super(Constants.UI_ID_SUMMERHDONG);
    this.addCommand(SummerHdEvent, SummerHdCommand);
    this.addCommand(SummerHdRenewEvent, SummerHdRenewCommand);
    this.addCommand(SummerHdRWEvent, SummerHdRWCommand);
    this.addCommand(SummerHdRewardEvent, SummerHdRewardCommand);
  }
}
