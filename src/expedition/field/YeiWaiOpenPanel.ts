/*
 * Announces a newly opened layer in a popup that grows into place and closes itself after three
 * seconds.
 */
import { later } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { ease, type Parts, tween } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { YeiWaiOpenPanelSkin } from './openSkin';

const [GROW, READ] = [600, 3000];

export interface YeiWaiOpenPanel extends Parts<typeof YeiWaiOpenPanelSkin> {}

/** Shows for a moment that a deeper layer is open. */
export class YeiWaiOpenPanel extends Popup {
  static override readonly skin = YeiWaiOpenPanelSkin;

  static get instance(): YeiWaiOpenPanel {
    return only(YeiWaiOpenPanel);
  }

  show(layer: number): void {
    this.txt.text = lang(1002839, layer);
    this.open();
    // The start values must be set before the tween, which runs from the current ones to full
    // size.
    Object.assign(this.group, { x: 160, scaleX: 0.5, scaleY: 0.5 });
    tween(this.group).to({ x: 0, scaleX: 1, scaleY: 1 }, GROW, ease.quartOut);
    // Counts from the opening, so after 600 ms of growth the text stands still for 2400 ms.
    later(this, READ, this.close);
  }
}
