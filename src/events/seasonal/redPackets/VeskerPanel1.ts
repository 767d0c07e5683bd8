/*
 * Lets the player open the current day's packet and withdraw the balance. `create` requests the
 * state, and when `update` rises in VeskerData, `show` redraws the days, the balance and the
 * button. Taps are checked against the same data and then dispatch an event, so the page itself
 * writes no state.
 */
import { watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import { RoleData } from '../../../heroes/RoleData';
import { onRecordTap, showRecords } from '../../../ui/records';
import { ErrorCode } from '../../../ui/text/ErrorCode';
import { VeskerPanel1Skin } from './skins';
import { DAYS, money, Packets, VeskerData } from './VeskerData';
import { VeskerEvent, VeskerEvent1, VeskerTxEvent } from './VeskerEvents';
import { VeskerPage } from './VeskerPage';
import { VeskerPanel4 } from './VeskerPanel4';
import { VeskerRender1 } from './VeskerRender1';

const [BALANCE, WITHDRAW, PAID] = [1007627, 1007631, 1007630];
const NOT_YET = 100227;
/**
 * Splits the seven days into 1 to 3 for the upper row and 4 to 7 for the lower one.
 */
const IN_FIRST_ROW = 3;
const days = Array.from({ length: DAYS }, (_, i) => i + 1);

export interface VeskerPanel1 extends Parts<typeof VeskerPanel1Skin> {}

/** The page with a packet for each day's sign-in, and the money collected so far. */
export class VeskerPanel1 extends VeskerPage {
  static override readonly skin = VeskerPanel1Skin;
  protected override readonly kind = Packets.signing;

  constructor() {
    super();
    for (const row of [this.list0, this.list1]) {
      row.cellClass = VeskerRender1;
      onRecordTap(row, this.openDay, this);
    }
    this.btn.on('tap', this.withdraw, this);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    watch(this, VeskerData.instance, 'update', this.show);
  }

  override create(): void {
    dispatch(new VeskerEvent());
  }

  private show(): void {
    const state = VeskerData.instance;
    showRecords(this.list, state.nameList);
    showRecords(this.list0, days.slice(0, IN_FIRST_ROW));
    showRecords(this.list1, days.slice(IN_FIRST_ROW));
    this.money.text = lang(BALANCE) + money(state.qianNum);
    // Stays enabled after the current stage was paid while another stage is open. A tap then leads
    // to the code for too little money.
    this.btn.enabled = state.hasMore;
    this.btn.label = state.isStagePaid ? lang(PAID, 0) : lang(WITHDRAW);
    this.btn.pic1.visible = state.withdrawal(RoleData.instance.dungeonId).can;
    // Runs at every update while the packet is closed, so `show` of the popup has to tolerate
    // repeated calls.
    if (state.isClosed) VeskerPanel4.instance.show();
  }

  /**
   * A later day gives an error code. An earlier day, or today's packet once it is opened, does
   * nothing.
   */
  private openDay(day: number): void {
    const { day1, isClosed } = VeskerData.instance;
    if (day > day1) ErrorCode.addCode(NOT_YET);
    else if (day === day1 && isClosed) dispatch(new VeskerEvent1());
  }

  /**
   * `text` and `why` are both optional: a refusal with neither, such as when all stages are paid,
   * shows no message.
   */
  private withdraw(): void {
    const withdrawal = VeskerData.instance.withdrawal(RoleData.instance.dungeonId);
    if (withdrawal.can) dispatch(new VeskerTxEvent());
    else if (withdrawal.text) ErrorCode.addLanguage(lang(withdrawal.text));
    else if (withdrawal.why) ErrorCode.addCode(withdrawal.why);
  }
}
