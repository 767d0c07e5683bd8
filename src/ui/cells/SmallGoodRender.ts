import type { Parts } from '../../engine';
import { AutoUtil } from '../AutoUtil';
import { ItemRender } from './ItemRender';
import { ListRenderer } from './ListRenderer';
import {
  SmallGoodRender1Skin,
  SmallGoodRender2Skin,
  SmallGoodRender3Skin,
  SmallGoodRenderSkin,
} from './skins';
import { amountOf, type Thing } from './things';

/** Icon and amount of a thing, for a line of text. */
export class SmallGoodRender extends ItemRender {
  static override readonly skin = SmallGoodRenderSkin;

  protected override clear(): void {}

  protected override draw(thing: Thing): void {
    this.pic.source = `${thing.pic}_png`;
    this.count.text = `x${AutoUtil.getNumberStr1(amountOf(thing))}`;
  }
}

export interface SmallGoodRender1 extends Parts<typeof SmallGoodRender1Skin> {}

/** A thing, and how much of it comes in per hour. */
export class SmallGoodRender1 extends ListRenderer<Thing> {
  static override readonly skin = SmallGoodRender1Skin;

  protected override draw(thing: Thing): void {
    this.pic.source = `${thing.pic}_png`;
    this.lb.text = thing.name;
    this.lb1.text = `${AutoUtil.getNumberStr(amountOf(thing))}/h`;
  }
}

/** A thing, and the minutes in which that amount comes in. */
export type Output = [minutes: number, thing: Thing];

/** A period as text: "10m", "2h". */
export const periodText = (minutes: number): string =>
  minutes % 60 === 0 ? `${minutes / 60}h` : `${minutes}m`;

/** Amount and period: "100/10m". */
const rateOf = ([minutes, thing]: Output): string =>
  `${AutoUtil.getNumberStr1(amountOf(thing))}/${periodText(minutes)}`;

export interface SmallGoodRender2 extends Parts<typeof SmallGoodRender2Skin> {}

/** A thing that a place yields, with its name and rate. */
export class SmallGoodRender2 extends ListRenderer<Output> {
  static override readonly skin = SmallGoodRender2Skin;

  protected override draw(output: Output): void {
    const [, { pic, name }] = output;
    this.pic.source = `${pic}_png`;
    this.lb.text = name;
    this.lb1.text = rateOf(output);
  }
}

export interface SmallGoodRender3 extends Parts<typeof SmallGoodRender3Skin> {}

/** Like `SmallGoodRender2`, but without the name, for which the rows of the chapters have no room. */
export class SmallGoodRender3 extends ListRenderer<Output> {
  static override readonly skin = SmallGoodRender3Skin;

  protected override draw(output: Output): void {
    this.pic.source = `${output[1].pic}_png`;
    this.lb1.text = rateOf(output);
  }
}
