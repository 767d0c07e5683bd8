import { Component, type Parts, type TextRun } from '../../engine';
import { placeTip } from './TargetTips';
import { TipUnitSkin } from './tipSkins';

const LONG = 120;

export interface TipUnit extends Parts<typeof TipUnitSkin> {}

/** A tip with a title and a text, as large as the text needs. Dormant: no screen opens it. */
export class TipUnit extends Component {
  static override readonly skin = TipUnitSkin;

  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  setData(title: string | TextRun[], text: string | TextRun[], x: number, y: number): void {
    const { nameLb, content, bg } = this;
    nameLb.text = title;
    content.text = text;
    content.y = title.length === 0 ? 26 : 63;
    const wide = content.text.length > LONG;
    content.width = wide ? 500 : 278;
    bg.width = wide ? 542 : 320;
    bg.height = content.y + content.textHeight + 36;
    content.height = content.textHeight + 4;
    placeTip(this, bg.width, bg.height, x, y);
  }
}
