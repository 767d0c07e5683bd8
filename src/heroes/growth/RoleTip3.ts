/*
 * Fills both layouts of the tip, shows the one that `singleLine` asks for, and fits each
 * background to its text.
 */
import { lineBreaks } from '../../core/text/LanguageManager';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { Popup } from '../../ui/popups/Popup';
import { RoleTip3Skin } from './tipSkins';

const ROUND_TEXT = 94;
const ROUND_LINE = 72;

export interface RoleTip3 extends Parts<typeof RoleTip3Skin> {}

/** A small tip with a title and a text, or with a single line. Any tap closes it. */
export class RoleTip3 extends Popup {
  static override readonly skin = RoleTip3Skin;

  static get instance(): RoleTip3 {
    return only(RoleTip3);
  }

  show(title = '', text = '', _size = 90, singleLine = false): void {
    const { group, group0, lb, intro, img, intro0, img1 } = this;
    group.visible = !singleLine;
    group0.visible = singleLine;
    lb.text = title;
    intro.text = lineBreaks(text);
    // The text must be set before it is measured, here and for `intro0` below.
    img.height = intro.textHeight + ROUND_TEXT;
    intro0.text = title;
    img1.width = intro0.textWidth + ROUND_LINE;
    intro0.x = ROUND_LINE / 2;
    // Centres the line on x 320: a text 128 wide gives a background of 200 and an x of 220.
    group0.x = 320 - img1.width / 2;
    this.open();
  }

  protected override onTap(): void {
    AutoUtil.remove(this);
  }
}
