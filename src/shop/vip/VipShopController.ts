import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { VipShopData } from './VipShopData';
import { JijinRewardEvent, VipShopEvent } from './VipShopEvents';

class VipShopCommand extends ServerQuery<VipShopEvent> {
  command = RmList.WAR_CHONGZHI;
  override payload = () => ({});

  done(bought: unknown): void {
    if (!bought) return;
    const shop = VipShopData.instance;
    shop.list3 = Array.isArray(bought) ? bought.map(Number) : [];
    shop.chongzhiupdate++;
  }
}

class JijinRewardCommand extends ServerCommand<JijinRewardEvent> {
  command = RmList.JIJIN_LINGJIANG;

  override payload({ id, rId }: JijinRewardEvent) {
    return { shopHallId: id, taskBoxId: rId };
  }

  done(_: unknown, { id, rId, reward }: JijinRewardEvent): void {
    ShowRwPanel.instance.show(reward);
    VipShopData.instance.claim(id, rId);
    HongDianData.instance.update++;
  }
}

/** Sends the requests of the VIP shop. */
export class VipShopController extends FrontController {
  constructor() {
    super(Constants.UI_ID_VIPSHOP);
    this.addCommand(VipShopEvent, VipShopCommand);
    this.addCommand(JijinRewardEvent, JijinRewardCommand);
  }
}
