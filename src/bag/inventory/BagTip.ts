import { Common } from '../../core/Common';
import { only } from '../../core/util/only';
import type { DisplayObject, Parts, TouchInput } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { BagTipSkin } from './skins';

/** Local storage: "1" once the player does not want to be warned any more. */
const SILENT = 'BagTipBol';

declare module '../../core/panels' {
  interface Panels {
    BagTip: BagTip;
  }
}

export interface BagTip extends Parts<typeof BagTipSkin> {}

/** Warns that the bag is nearly full. */
export class BagTip extends Popup {
  static override readonly skin = BagTipSkin;

  static get instance(): BagTip {
    return only(BagTip);
  }

  constructor() {
    super();
    const text = (id: number) => Common.language.getLanguage(id);
    this.tetle.text = text(1001551);
    this.txt.text = text(1001552);
    this.tip.label = text(1001549);
    this.sureBtn.label = text(1001550);
  }

  protected override get closers(): DisplayObject[] {
    return [this.bg, this.cancelBtn, this.sureBtn];
  }

  show(): void {
    if (localStorage.getItem(SILENT) !== '1') this.open();
  }

  protected override onTap(event: TouchInput): void {
    super.onTap(event);
    if (event.target === this.tip) localStorage.setItem(SILENT, this.tip.selected ? '1' : '0');
  }
}
