/*
 * Links the events of the red packets to their server requests and writes the replies into
 * `VeskerData`. The state has two groups of fields, one announced by `update` and the other by
 * `update1`. The two queries replace the fields of their group, while the other commands adjust
 * single fields after success. Popups with an amount go through `afterBattle`.
 */
import { Constants } from '../../../core/Constants';
import { FrontController } from '../../../core/mvc/FrontController';
import type { MvcEvent } from '../../../core/mvc/MvcEvent';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../../core/net/ServerCommand';
import { afterBattle } from '../../../ui/popups/Popup';
import { signedAmount, VeskerData, welfareAmount } from './VeskerData';
import { VeskerEvent, VeskerEvent1, VeskerFlEvent, VeskerTxEvent, VeskerTxEvent1 } from './VeskerEvents';
import { VeskerPanel } from './VeskerPanel';
import { VeskerPanel3 } from './VeskerPanel3';

const state = () => VeskerData.instance;

interface Visits {
  si?: number[];
  ss?: Record<number, number>;
  names?: string[];
  num?: number;
  day: number;
}

class VeskerCommand extends ServerQuery<MvcEvent, Visits | undefined> {
  command = RmList.WAR_VESKERHBHD;
  override payload = () => ({});

  done(reply: Visits | undefined): void {
    // Without data the old state stays and no update is announced.
    if (!reply) return;
    const { si = [], ss = {}, names = [], num = 0, day } = reply;
    // All fields are set before `update` is raised, so its listeners see the complete reply.
    // Missing lists become empty and replace the old ones.
    Object.assign(state(), { qdaoDays: si, qianList: ss, nameList: names, qianNum: num, day1: day });
    state().update++;
  }
}

class VeskerCommand1 extends ServerCommand {
  command = RmList.WAR_VESKERHBQD;
  override payload = () => ({});

  done(): void {
    const { qdaoDays, day1 } = state();
    // Keeps a day from being entered twice. With `qdaoDays` [1, 2] and `day1` 3 the list becomes
    // [1, 2, 3] and the popup opens; with `day1` 2 neither happens.
    if (!qdaoDays.includes(day1)) {
      state().qdaoDays = [...qdaoDays, day1];
      afterBattle(() => VeskerPanel.instance.show(signedAmount(day1), day1));
    }
    // `update` isn't raised here. This event runs `VeskerCommand`, which fetches the server's
    // state and announces it.
    dispatch(new VeskerEvent());
  }
}

class VeskerTxCommand extends ServerCommand<MvcEvent, { ss?: Record<number, number>; rmb?: number }> {
  command = RmList.WAR_VESKERHBTX;
  override payload = () => ({});

  /**
   * The reply and both of its fields may be missing. Without `ss` the list stays, and without
   * `rmb` nothing is taken off and no popup opens. With `qianNum` 30 and `rmb` 10, 20 remain and
   * the popup shows 10.
   */
  done({ ss, rmb = 0 }: { ss?: Record<number, number>; rmb?: number } = {}): void {
    if (ss) state().qianList = ss;
    if (rmb) {
      state().qianNum -= rmb;
      afterBattle(() => VeskerPanel3.instance.show(rmb));
    }
    state().update++;
  }
}

interface Welfare {
  is?: number[];
  names?: string[];
  day: number;
  ss?: number;
}

class VeskerFlCommand extends ServerQuery<MvcEvent, Welfare | undefined> {
  command = RmList.WAR_VESKERFLHD;
  override payload = () => ({});

  done(reply: Welfare | undefined): void {
    if (!reply) return;
    const { is = [], names = [], day, ss = 0 } = reply;
    // The fields go by other names in the state. Here `ss` is a single number for `qianTixian`,
    // whereas in `Visits` it is a table.
    Object.assign(state(), { qdaoDays1: is, nameList1: names, day2: day, qianTixian: ss });
    state().update1++;
  }
}

class VeskerTxCommand1 extends ServerCommand<VeskerTxEvent1> {
  command = RmList.WAR_VESKERFLTX;
  override payload = () => ({});

  /**
   * The reply isn't read: the amount follows from the `num` that the event was sent with. If it is
   * 0 no popup opens, but `qianTixian` is still set to 1 and announced.
   */
  done(_: unknown, { data }: VeskerTxEvent1): void {
    state().qianTixian = 1;
    const amount = welfareAmount(data.num);
    if (amount > 0) afterBattle(() => VeskerPanel3.instance.show(amount));
    state().update1++;
  }
}

/** Sends the requests of the red packets. */
export class VeskerController extends FrontController {
  constructor() {
    super(Constants.UI_ID_VESKERHB);
    this.addCommand(VeskerEvent, VeskerCommand);
    this.addCommand(VeskerEvent1, VeskerCommand1);
    this.addCommand(VeskerTxEvent, VeskerTxCommand);
    this.addCommand(VeskerFlEvent, VeskerFlCommand);
    this.addCommand(VeskerTxEvent1, VeskerTxCommand1);
  }
}
