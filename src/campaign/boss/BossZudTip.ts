/*
 * Counts down to an end time on the server's clock. The button and the end of the countdown both
 * run `back`, which gives up the search, if one is still running, and then closes the popup.
 */
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { countdown } from '../../ui/countdown';
import { Popup } from '../../ui/popups/Popup';
import { BossData } from '../BossData';
import { BossZuDEvent } from '../BossEvents';
import { BossZudTipSkin } from './skins';

/**
 * In milliseconds, like the server's time that it is added to.
 */
const PATIENCE = 60_000;

export interface BossZudTip extends Parts<typeof BossZudTipSkin> {}

/** Shows that quick matching is looking for a partner, for a minute at most. Closing it ends the search. */
export class BossZudTip extends Popup {
  static override readonly skin = BossZudTipSkin;

  static get instance(): BossZudTip {
    return only(BossZudTip);
  }

  constructor() {
    super();
    this.btn.on('tap', this.back, this);
  }

  show(): void {
    const end = serverNow() + PATIENCE;
    countdown(this.cdLb, end, { seconds: true, onEnd: () => this.back() });
    this.open();
  }

  override back(): void {
    // A boss id of -1 asks the server to end the search. Nothing is sent when `zuduiBol` is
    // already false, for example because a partner has been found.
    if (BossData.instance.zuduiBol) dispatch(new BossZuDEvent({ bossId: -1 }));
    this.close();
  }
}
