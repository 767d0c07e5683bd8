import { Constants } from '../../../core/Constants';
import { FrontController } from '../../../core/mvc/FrontController';
import type { MvcEvent } from '../../../core/mvc/MvcEvent';
import { RmList } from '../../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../../core/net/ServerCommand';
import { ShowRwPanel } from '../../../ui/popups/ShowRwPanel';
import { type Crossing, SummerHdData } from './SummerHdData';
import { Ask, SummerHdEvent, SummerHdRewardEvent, SummerHdRWEvent } from './SummerHdEvents';

const summer = () => SummerHdData.instance;

class SummerHdCommand extends ServerQuery<SummerHdEvent, { query?: Crossing[] }> {
  command = RmList.WAR_SUMMERCHAK;

  done({ query = [] }: { query?: Crossing[] }, { data }: SummerHdEvent): void {
    summer().take(query, data.Type === Ask.lane);
    if (data.Type === Ask.renewal) summer().cDupdate++;
  }
}

class SummerHdRWCommand extends ServerCommand<MvcEvent, number> {
  command = RmList.WAR_SUMMERCHOUJ;

  override payload() {
    return {};
  }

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

/** What the window of the summer asks of the server. */
export class SummerHdController extends FrontController {
  constructor() {
    super(Constants.UI_ID_SUMMERHDONG);
    this.addCommand(SummerHdEvent, SummerHdCommand);
    this.addCommand(SummerHdRWEvent, SummerHdRWCommand);
    this.addCommand(SummerHdRewardEvent, SummerHdRewardCommand);
  }
}
