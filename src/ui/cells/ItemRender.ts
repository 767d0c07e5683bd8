/*
 * Fills the layout inherited from `GoodRender` with one thing. Setting `data` runs `clear` and
 * then, if there is a record, `draw`; both hand the same `marks` to `showMarks`.
 */
import { AutoUtil } from '../AutoUtil';
import { GoodRender } from './GoodRender';
import { type Marks, showMarks } from './marks';
import { amountOf, frameOf, iconOf, type Thing, writeNameBelow } from './things';

/** A thing with its name, amount and marks. */
export class ItemRender extends GoodRender<Thing> {
  /** The x of the icon's centre. */
  protected readonly centreX: number = 45;

  /**
   * A subclass may leave out entries, as `showRwRender` does with gem level and jade; `clear` and
   * `draw` then both follow.
   */
  protected get marks(): Marks {
    return {
      fragment: this.pic1,
      stage: this.lb1,
      stagePlate: this.img,
      set: this.pic0,
      gemLevel: this.gemLv,
      jade: this.jadeGrp,
      jadeHero: this.jName,
    };
  }

  protected override clear(): void {
    showMarks(this.marks, undefined);
  }

  protected override draw(thing: Thing): void {
    writeNameBelow(this.nameLb, thing);
    this.bg.source = frameOf(thing.quality);
    this.pic.source = iconOf(thing);
    showMarks(this.marks, thing);
    const amount = amountOf(thing);
    // An amount of 0 or less empties the text.
    this.count.text = amount > 0 ? `x${AutoUtil.getNumberStr(amount)}` : '';
    AutoUtil.showQualityEff(thing.quality, this, this.centreX, 45, 2);
  }
}
