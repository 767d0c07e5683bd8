/*
 * Asks for a yes before gold is spent, and hands the spending to the caller's `ok`. `show` sets
 * the callback and both texts before it opens the shared dialog. Both buttons end in the base
 * class, which closes first and calls back afterwards.
 */
import { GoodsDefinition } from '../../core/tables/GoodsDefinition';
import { coloured, lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Dialog } from './Dialog';
import { GoldAlertPanelSkin } from './skins';

const WHOLE = 180;
const ABOVE_NOTE = 110;

export interface GoldAlertPanel extends Parts<typeof GoldAlertPanelSkin> {}

/** Asks whether to spend gold. */
export class GoldAlertPanel extends Dialog {
  static override readonly skin = GoldAlertPanelSkin;

  static get instance(): GoldAlertPanel {
    return only(GoldAlertPanel);
  }

  constructor() {
    super();
    this.btn1.on('tap', () => this.answer('ok'));
    this.btn2.on('tap', this.back, this);
  }

  /** `note` stands behind the price, and `note2` below it. */
  show(gold: number, ok: () => void, note = '', note2 = ''): void {
    // Only `ok` is set, so cancelling closes the dialog and the caller hears nothing.
    this.answers = { ok };
    const name = GoodsDefinition.instance.row('gold').name;
    const price = coloured('#ff0700', `${name}x${gold}`);
    this.lb1.html = `${lang(1002239)}${price}${note}`;
    // The upper label shrinks from 180 to 110 when there is a second note.
    this.lb1.height = note2 ? ABOVE_NOTE : WHOLE;
    this.lb2.text = note2;
    this.open();
  }
}
