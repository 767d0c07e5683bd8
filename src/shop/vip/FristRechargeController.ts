import { Channel } from '../../core/boot/Channel';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { serverNow } from '../../core/time/serverNow';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { FristRechargeData } from './FristRechargeData';
import { FristRechargeDrawEvent, type FristRechargeEvent } from './VipShopEvents';

interface State {
  payAmount?: number;
  takeInfo?: Record<number, number[]>;
}

export class FristRechargeCommand extends ServerQuery<FristRechargeEvent, State | undefined> {
  command = RmList.FRISTRECHARGE_INFO;

  done(state: State | undefined): void {
    if (!state) return;
    const { payAmount = 0, takeInfo = {} } = state;
    Object.assign(FristRechargeData.instance, { payAmount: Number(payAmount), takeInfo });
    const dots = HongDianData.instance;
    dots.delHongdian(RedDot.firstTopUp);
    dots.update++;
  }
}

/** One publisher wants to know of first payments within this many seconds of creating the character. */
const SOON = 1800;

class FristRechargeDrawCommand extends ServerCommand<FristRechargeDrawEvent, { award?: string }> {
  command = RmList.FRISTRECHARGE_DRAW;

  done(reply: { award?: string } | undefined, { data }: FristRechargeDrawEvent): void {
    if (!data) return;
    ShowRwPanel.instance.show(reply?.award);
    if (data.id === 1) reportFirstPayment();
    FristRechargeData.instance.addDay(data.id, data.day);
  }
}

function reportFirstPayment(): void {
  const age = serverNow() / 1000 - RoleData.instance.createRoleTime;
  if (Channel.VERSION(Channel.PF_CALDER) && age <= SOON)
    Channel.startFun('getNativeFun', 'customevent_min_30_purchase');
  if (Channel.VERSION(Channel.PF_JP)) Channel.startFun('getNativeFun', 'firstpay');
}

/** Sends the claims for the first top-up rewards. */
export class FristRechargeController extends FrontController {
  constructor() {
    super(Constants.UI_ID_FIRST_RECHARGE);
    this.addCommand(FristRechargeDrawEvent, FristRechargeDrawCommand);
  }
}
