/*
 * Offers the packet of a welfare day and a link to the event packs. `create` requests the state,
 * and a rise of `update1` in VeskerData makes `show` redraw the page. A tap on the button sends
 * the current day, but only while `welfareWaits` holds.
 */
import { TimeHdData } from '../../../activity/TimeHdData';
import { Channel } from '../../../core/boot/Channel';
import { Constants } from '../../../core/Constants';
import { watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../../core/tables/Fun';
import { FunVo } from '../../../core/tables/FunVo';
import { closest, type Parts } from '../../../engine';
import { Popup } from '../../../ui/popups/Popup';
import { showRecords } from '../../../ui/records';
import { ErrorCode } from '../../../ui/text/ErrorCode';
import { openWindow } from '../../../ui/window/openWindow';
import { VeskerPanel2Skin } from './skins';
import { Packets, VeskerData } from './VeskerData';
import { VeskerFlEvent, VeskerTxEvent1 } from './VeskerEvents';
import { VeskerPage } from './VeskerPage';

const NO_WELFARE = 100230;
/** Tab with the event packs, which also lead to welfare packets. */
const PACKS = 2;

export interface VeskerPanel2 extends Parts<typeof VeskerPanel2Skin> {}

/** The page with the packet that every player can take on welfare days. */
export class VeskerPanel2 extends VeskerPage {
  static override readonly skin = VeskerPanel2Skin;
  protected override readonly kind = Packets.welfare;

  constructor() {
    super();
    this.btn.on('tap', this.take, this);
    this.more.on('tap', this.lookForMore, this);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    watch(this, VeskerData.instance, 'update1', this.show);
  }

  override create(): void {
    dispatch(new VeskerFlEvent());
  }

  private show(): void {
    const { nameList1, qianTixian, welfareWaits } = VeskerData.instance;
    showRecords(this.list, nameList1);
    this.more.visible = Channel.showGold && TimeHdData.instance.isOn({ activity: 16 });
    // Disabled only once the packet is taken. On a day without welfare the button still works, so
    // that `take` can show why there is nothing; only the red dot depends on `welfareWaits`.
    this.btn.enabled = !qianTixian;
    this.btn.pic1.visible = welfareWaits;
    this.packet.source = `262_json.${qianTixian ? 'packetOpen' : 'packet'}`;
  }

  /**
   * With welfare days 1 and 3, a tap on day 2 shows the error code and sends nothing.
   */
  private take(): void {
    const { welfareWaits, day2 } = VeskerData.instance;
    if (welfareWaits) dispatch(new VeskerTxEvent1({ num: day2 }));
    else ErrorCode.addCode(NO_WELFARE);
  }

  private lookForMore(): void {
    // Checked before anything closes, so the player keeps this window if the packs are not
    // available.
    if (!FunVo.checkCondition(Fun.eventPacks)) return;
    // The window of the red packets lies above all others and would cover the one opened next.
    closest(this, Popup)?.close();
    openWindow(Constants.UI_ID_HUODONG, PACKS);
  }
}
