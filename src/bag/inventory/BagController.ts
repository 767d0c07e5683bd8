import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import type { ICommand } from '../../core/mvc/ICommand';
import { RmList } from '../../core/net/RmList';
import { HongDianData } from '../../mainscreen/HongDianData';
import { BagData, type Stack } from './BagData';
import { BagHdianEvent } from './BagEvents';

class BagHdianCommand implements ICommand<BagHdianEvent> {
  private pid: Stack['id'] = 0;

  execute({ pid, num }: BagHdianEvent): void {
    this.pid = pid;
    Common.service.send(RmList.WAR_BAGHONGDIANEND, { itemPid: pid, redStatus: num }, this.result, this);
  }

  result(ok: boolean): void {
    if (!ok) return;
    BagData.instance.xiugItem(this.pid);
    HongDianData.instance.update++;
    BagData.instance.hdianupdate++;
  }
}

/** What the bag asks of the server, except the use of items. */
export class BagController extends FrontController {
  constructor() {
    super(Constants.UI_ID_BACKPACK);
    this.addCommand(BagHdianEvent, BagHdianCommand);
  }
}
