import { only } from '../../core/util/only';
import { storage } from '../../core/util/storage';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { BagTipSkin } from './skins';

/** Key in the local storage: "1" if the player does not want this warning any more. */
const SILENT = 'BagTipBol';

export interface BagTip extends Parts<typeof BagTipSkin> {}

/** Warns that the bag is nearly full. */
export class BagTip extends Popup {
  static override readonly skin = BagTipSkin;

  static get instance(): BagTip {
    return only(BagTip);
  }

  constructor() {
    super();
    this.sureBtn.on('tap', this.close, this);
    this.tip.on('tap', () => storage.set(SILENT, this.tip.selected ? '1' : '0'));
  }

  show(): void {
    if (storage.get(SILENT) !== '1') this.open();
  }
}
