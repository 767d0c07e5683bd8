/*
 * Reports the end of a run in a popup. `show` reads and sets `endBol` in the shared `MiJingData`,
 * so the popup itself keeps no record of having been shown.
 */
import { greenOnDark, lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { MiJingData, RunEnd } from './MiJingData';
import { MiJingEndTipSkin } from './skins';

const NOBODY_LEFT = 1007769;
const COME_BACK = 1007770;

export interface MiJingEndTip extends Parts<typeof MiJingEndTipSkin> {}

/** Tells the player once that the run has ended, because no hero can fight any more. */
export class MiJingEndTip extends Popup {
  static override readonly skin = MiJingEndTipSkin;

  static get instance(): MiJingEndTip {
    return only(MiJingEndTip);
  }

  override readonly above = true;

  constructor() {
    super();
    this.on('tap', this.back, this);
  }

  show(): void {
    const realm = MiJingData.instance;
    if (realm.endBol === RunEnd.told) return;
    // Set before the popup opens, so that further calls return at the check above until `endBol`
    // gets another value.
    realm.endBol = RunEnd.told;
    this.lb.html = lang(NOBODY_LEFT, greenOnDark(lang(COME_BACK)));
    this.effect.show();
    this.effect.show('mijingjieshu');
    this.open();
  }
}
