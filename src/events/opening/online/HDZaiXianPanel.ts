/*
 * Shows the online gifts as a grid, claims them and keeps the grid in step with the clock. The
 * server's replies redraw it through the counters in `HDZaiXianData`. Between replies, `showTime`
 * looks each second whether the number of claimable gifts has changed. Claims only send a request;
 * the cells change when the controller has recorded the reply.
 */
import { everySecond, watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { TimeUtil } from '../../../core/time/TimeUtil';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { thingsOf } from '../../../ui/cells/things';
import { Popup } from '../../../ui/popups/Popup';
import { ShowRewardPanel } from '../../../ui/popups/ShowRewardPanel';
import { onRecordTap, showRecords } from '../../../ui/records';
import { HDZaiXianData } from './HDZaiXianData';
import { HDZaiXianDefinition, type HDZaiXianVo } from './HDZaiXianDefinition';
import { HDZaiXianEvent, HDZaiXianLingQEvent } from './HDZaiXianEvents';
import { HDZaiXianRender2 } from './HDZaiXianRender';
import { HDZaiXianPanelSkin } from './skins';

export interface HDZaiXianPanel extends Parts<typeof HDZaiXianPanelSkin> {}

/** Today's time online, with a grid of the gifts for it. */
export class HDZaiXianPanel extends Popup {
  static override readonly skin = HDZaiXianPanelSkin;

  static get instance(): HDZaiXianPanel {
    return only(HDZaiXianPanel);
  }

  private readonly online = HDZaiXianData.instance;
  /** Number of claimable gifts when the grid was last drawn. */
  private ready = 0;

  constructor() {
    super();
    this.list.cellClass = HDZaiXianRender2;
    onRecordTap(this.list, this.tap, this);
    this.recBtn.on('tap', () => {
      // Looked up at the moment of the tap. One tap claims one gift, the claimable one with the
      // shortest time.
      const { next } = this.online;
      if (next) this.claim(next);
    });
    watch(this, this.online, ['update', 'lingQupdate'], this.showGifts);
    everySecond(this, this.showTime);
  }

  show(): void {
    dispatch(new HDZaiXianEvent());
    this.open();
  }

  private showGifts(): void {
    // Remembered for `showTime`, which compares it with the current number.
    this.ready = this.online.countReady();
    showRecords(this.list, HDZaiXianDefinition.instance.getListVo());
    this.recBtn.enabled = !!this.online.next;
  }

  private showTime(): void {
    const { online } = this;
    this.onlineTime.text = TimeUtil.format(1000 * Math.floor(online.time), 'ms', '', '', '', '', true);
    // While the number stays the same, only the clock changes. If one gift was ready and a second
    // falls due, 2 differs from 1 and the grid is redrawn.
    if (online.countReady() === this.ready) return;
    // Also updates `ready`, so the request below goes out once per change and not every second.
    this.showGifts();
    // Checks with the server, which counts the time itself.
    dispatch(new HDZaiXianEvent());
  }

  /**
   * A tap on a claimed gift shows the first thing of its reward instead.
   */
  private tap(gift: HDZaiXianVo): void {
    const [thing] = thingsOf(gift.reward);
    // Even if the gift does not look due here, the server decides.
    if (!this.online.isClaimed(gift)) this.claim(gift);
    else if (thing) ShowRewardPanel.instance.show(thing);
  }

  private claim({ id }: HDZaiXianVo): void {
    dispatch(new HDZaiXianLingQEvent({ id }));
  }
}
