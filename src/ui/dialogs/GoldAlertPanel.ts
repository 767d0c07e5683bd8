import { Common } from '../../core/Common';
import { GoodsDefinition } from '../../core/tables/GoodsDefinition';
import { only } from '../../core/util/only';
import type { DisplayObject, Parts, TouchInput } from '../../engine';
import { Popup } from '../popups/Popup';
import { GoldAlertPanelSkin } from './skins';

export interface GoldAlertPanel extends Parts<typeof GoldAlertPanelSkin> {}

/** Asks whether to spend gold. */
export class GoldAlertPanel extends Popup {
  static override readonly skin = GoldAlertPanelSkin;

  static get instance(): GoldAlertPanel {
    return only(GoldAlertPanel);
  }

  override readonly above = true;
  private onOk: (() => void) | undefined;

  constructor() {
    super();
    this.tetle.text = Common.language.getLanguage(1007731);
    this.btn1.label = Common.language.getLanguage(1000002);
    this.btn2.label = Common.language.getLanguage(1000003);
  }

  protected override get closers(): DisplayObject[] {
    return [this.btn1, this.btn2];
  }

  /** The notes stand behind the price, and below. */
  show(gold: number, onOk: () => void, note = '', note2 = ''): void {
    this.onOk = onOk;
    const name = GoodsDefinition.instance.row('gold').name;
    const price = `<font color='#ff0700'>${name}x${gold}</font>`;
    this.lb1.html = `${Common.language.getLanguage(1002239)}${price}${note}`;
    this.lb2.text = note2;
    this.open();
  }

  protected override onTap(event: TouchInput): void {
    super.onTap(event);
    if (event.target === this.btn1) this.onOk?.();
  }
}
