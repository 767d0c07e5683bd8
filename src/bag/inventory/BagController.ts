import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import type { ICommand } from '../../core/mvc/ICommand';
import { RmList } from '../../core/net/RmList';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { BagData, type Stack } from './BagData';
import { BagFjEvent, BagHdianEvent, BagUseEvent1, BagUseEvent2 } from './BagEvents';
import { BagUseData } from './BagUseData';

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

class BagUseCommand1 implements ICommand<BagUseEvent1> {
  execute({ useMap: itemId, bagType: exItemId, num }: BagUseEvent1): void {
    Common.service.send(RmList.WAR_BAGUSEALL_ONE, { itemId, exItemId, num }, this.result, this);
  }

  result(ok: boolean, reply?: { award?: string }): void {
    if (!ok) return;
    ShowRwPanel.instance.show(reply?.award);
    BagUseData.instance.update++;
  }
}

class BagUseCommand2 implements ICommand<BagUseEvent2> {
  execute({ useMap: itemId, index, num }: BagUseEvent2): void {
    Common.service.send(RmList.WAR_BAGUSEALL_TWO, { itemId, index, num }, this.result, this);
  }

  result(ok: boolean, reward?: string): void {
    if (!ok) return;
    ShowRwPanel.instance.show(reward);
    BagUseData.instance.update++;
  }
}

class BagFjCommand implements ICommand<BagFjEvent> {
  execute({ num: itemIds }: BagFjEvent): void {
    Common.service.send(RmList.WAR_BAGWUHFENJ, { itemIds }, this.result, this);
  }

  result(ok: boolean, reward?: string): void {
    if (ok) ShowRwPanel.instance.show(reward);
  }
}

/** What the bag asks of the server, except the plain use of items. */
export class BagController extends FrontController {
  constructor() {
    super(Constants.UI_ID_BACKPACK);
    this.addCommand(BagHdianEvent, BagHdianCommand);
    this.addCommand(BagUseEvent1, BagUseCommand1);
    this.addCommand(BagUseEvent2, BagUseCommand2);
    this.addCommand(BagFjEvent, BagFjCommand);
  }
}
