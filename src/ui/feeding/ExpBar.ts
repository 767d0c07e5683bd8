import { laterOrLeaving } from '../../core/mvc/life';
import { Component, ease, image, type Parts, skin, stopTweens, tween } from '../../engine';
import { outlined } from '../kit';

/** Width of a full bar. */
const FULL = 300;

const filling = (source: string) =>
  image(source, { x: 6, y: 5, width: FULL, height: 16, slice: [4, 4, 4, 4], touchEnabled: false });

const ExpBarSkin = skin(FULL + 12, 26, {
  track: image('ui_json.barBg', { width: FULL + 12, height: 26, touchEnabled: false }),
  ahead: filling('ui_json.barGold'),
  now: filling('ui_json.barJade'),
  flash: image('ui_json.barGold', {
    x: 3,
    y: 2,
    width: FULL + 6,
    height: 22,
    slice: [4, 4, 4, 4],
    visible: false,
  }),
  lb: outlined({
    width: FULL + 12,
    height: 26,
    size: 17,
    align: 'center',
    valign: 'middle',
    touchEnabled: false,
  }),
});

export interface ExpBar extends Parts<typeof ExpBarSkin> {}

/**
 * Shows the experience on the way to the next level, and beyond it what the chosen fodder would add. Shares go from 0
 * to 1.
 */
export class ExpBar extends Component {
  static override readonly skin = ExpBarSkin;

  /** Shows the present experience. */
  show(share: number, text: string): void {
    stopTweens(this.ahead);
    this.ahead.visible = false;
    this.now.visible = true;
    this.now.width = FULL * Math.min(1, share);
    this.lb.text = text;
  }

  /**
   * Shows the experience that the fodder would bring. If that leads to another level, the bar for the present one is
   * hidden.
   */
  preview(share: number, isLevelUp: boolean, moves: boolean): void {
    const width = FULL * Math.min(1, share);
    stopTweens(this.ahead);
    if (!this.ahead.visible) this.ahead.width = this.now.width;
    this.ahead.visible = true;
    this.now.visible = !isLevelUp || moves;
    if (!moves) this.ahead.width = width;
    else
      tween(this.ahead)
        .to({ width }, 300, ease.quartOut)
        .set({})
        .call(() => {
          this.now.visible = !isLevelUp;
        });
  }

  /** Flashes, to celebrate a level. */
  blaze(share: number): void {
    this.now.visible = false;
    this.flash.width = FULL * Math.min(1, share) + 6;
    this.flash.visible = true;
    laterOrLeaving(this, 280, () => {
      this.flash.visible = false;
      this.now.visible = true;
    });
  }
}
