/*
 * Turns events of the bag into requests to the server. For each event, a command names the
 * request, `payload` renames the event's fields to those that the server expects, and `done`
 * handles the reply. Local data and reward popups change in `done`, thus after the server has
 * answered.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand } from '../../core/net/ServerCommand';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { BagData } from './BagData';
import { BagFjEvent, BagHdianEvent, BagUseEvent1, BagUseEvent2 } from './BagEvents';
import { BagUseData } from './BagUseData';

class BagHdianCommand extends ServerCommand<BagHdianEvent> {
  command = RmList.WAR_BAGHONGDIANEND;

  override payload({ pid, num }: BagHdianEvent) {
    // `num` is 0 unless the sender gives another value, and 0 marks the stack as seen.
    return { itemPid: pid, redStatus: num };
  }

  done(_: unknown, { pid }: BagHdianEvent): void {
    // The stack is marked before the counters rise, so that watchers already see the new state.
    BagData.instance.xiugItem(pid);
    HongDianData.instance.update++;
    BagData.instance.hdianupdate++;
  }
}

class BagUseCommand1 extends ServerCommand<BagUseEvent1, { award?: string } | undefined> {
  command = RmList.WAR_BAGUSEALL_ONE;

  /**
   * Here `useMap` is the table id of the box and `bagType` that of the chosen thing, despite their
   * names.
   */
  override payload({ useMap: itemId, bagType: exItemId, num }: BagUseEvent1) {
    return { itemId, exItemId, num };
  }

  done(reply?: { award?: string }): void {
    ShowRwPanel.instance.show(reply?.award);
    BagUseData.instance.update++;
  }
}

class BagUseCommand2 extends ServerCommand<BagUseEvent2, string | undefined> {
  command = RmList.WAR_BAGUSEALL_TWO;

  override payload({ useMap: itemId, index, num }: BagUseEvent2) {
    return { itemId, index, num };
  }

  /**
   * The reply is the reward itself, while `BagUseCommand1` gets it inside an object.
   */
  done(reward?: string): void {
    ShowRwPanel.instance.show(reward);
    BagUseData.instance.update++;
  }
}

class BagFjCommand extends ServerCommand<BagFjEvent, string | undefined> {
  command = RmList.WAR_BAGWUHFENJ;

  /**
   * `num` is a list of table ids, not a count.
   */
  override payload({ num: itemIds }: BagFjEvent) {
    return { itemIds };
  }

  done(reward?: string): void {
    ShowRwPanel.instance.show(reward);
  }
}

/** Sends the requests of the bag, without those of `BagUseController`. */
export class BagController extends FrontController {
  constructor() {
    super(Constants.UI_ID_BACKPACK);
    this.addCommand(BagHdianEvent, BagHdianCommand);
    this.addCommand(BagUseEvent1, BagUseCommand1);
    this.addCommand(BagUseEvent2, BagUseCommand2);
    this.addCommand(BagFjEvent, BagFjCommand);
  }
}
