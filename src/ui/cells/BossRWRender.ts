import { GoodsVo } from '../../core/tables/GoodsDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { SummerHdData } from '../../events/seasonal/summer/SummerHdData';
import { AutoUtil } from '../AutoUtil';
import { GoodRender } from './GoodRender';
import { showHeroEffect } from './heroEffect';
import { ItemRender } from './ItemRender';
import { ListRenderer } from './ListRenderer';
import { type Marks, showMarks } from './marks';
import { BossRenderSkin, showRwRenderSkin } from './skins';
import { amountOf, frameOf, iconOf, type Thing, writeNameBelow } from './things';
import { showVoucher } from './voucher';

/** Badge n has the text with the id `BADGES + n`. */
const BADGES = 1001543;

export interface BossRWRender extends Parts<typeof BossRenderSkin> {}

/** A reward that the player can win or has won. */
export class BossRWRender extends ListRenderer<Thing> {
  static override readonly skin = BossRenderSkin;

  /** An effect that a subclass adds. It ends with the record. */
  eft: { destroy(): void } | undefined;

  protected get marks(): Marks {
    return {
      fragment: this.pic1,
      stage: this.lb,
      stagePlate: this.img,
      set: this.pic2,
      gemLevel: this.gemLv,
      jade: this.jadeGrp,
      jadeHero: this.jName,
    };
  }

  protected override clear(): void {
    showMarks(this.marks, undefined);
    this.count.visible = true;
    this.lb0.visible = this.img0.visible = false;
    this.time.visible = this.time0.visible = false;
    this.eft?.destroy();
    this.eft = undefined;
  }

  protected override draw(thing: Thing): void {
    this.bg.source = frameOf(thing.quality);
    this.pic.source = iconOf(thing);
    showMarks(this.marks, thing);
    this.drawCount(thing);
    showVoucher(this, thing);
    this.glow(eventHolding(thing) === undefined ? thing.quality : 0);
    if (!thing.rwbg) return;
    this.lb0.visible = this.img0.visible = true;
    this.lb0.text = lang(BADGES + thing.rwbg);
  }

  private drawCount(thing: Thing): void {
    const { count } = this;
    const equip = thing.kind === 'equip';
    count.align = equip ? 'center' : 'right';
    count.x = equip ? -3 : -13;
    count.text = countOf(thing);
    count.visible = !['', '0', 'x0'].includes(count.text);
  }

  /** Shows the glow of a quality. Quality 0 has none. */
  protected glow(quality: number): void {
    AutoUtil.showQualityEff(quality, this, 45, 45, 2);
  }

  show(): void {}

  override destroy(): void {
    AutoUtil.removeAll(this);
    this.eft?.destroy();
    this.eft = undefined;
    this.vo = undefined;
  }
}

/**
 * How many the player has of a thing that belongs to the summer event. Cells of such things show this in place of an
 * amount. Undefined for all other things.
 */
function eventHolding(thing: Thing): number | undefined {
  if (!(thing instanceof GoodsVo) || !/^hd_(item[1-5]|zhuanpan)$/.test(thing.coding)) return undefined;
  return SummerHdData.instance[thing.coding as 'hd_zhuanpan'];
}

function countOf(thing: Thing): string {
  if (thing.kind === 'equip') return String(thing.enhanceLv ?? 0);
  const held = eventHolding(thing);
  if (held !== undefined) return `x${held}`;
  const whole = thing.kind === 'gem' || (thing instanceof GoodsVo && thing.coding === 'ploy_res');
  return `x${whole ? amountOf(thing) : AutoUtil.getNumberStr(amountOf(thing))}`;
}

/** Shows only the frame and the icon of what a building makes. */
export class BossRWRender1 extends GoodRender<Thing> {
  protected override draw(thing: Thing): void {
    this.count.visible = this.nameLb.visible = false;
    this.bg.source = frameOf(thing.quality);
    this.pic.source = `${thing.pic}_png`;
    this.count.text = `x${amountOf(thing)}`;
  }
}

/** A reward to choose, with its name below. */
export class BossRWRender2 extends BossRWRender {
  protected readonly nameLb = AutoUtil.getLabel(16, 0xffffff, 110, 'center');
  protected readonly nameSize: number = 16;

  constructor() {
    super();
    AutoUtil.add(this.nameLb, this, -10, 92);
  }

  protected override get marks(): Marks {
    const { gemLevel, jade, jadeHero, ...marks } = super.marks;
    return marks;
  }

  protected override draw(thing: Thing): void {
    super.draw(thing);
    writeNameBelow(this.nameLb, thing, this.nameSize);
  }

  protected override glow(quality: number): void {
    showHeroEffect(this, quality);
  }
}

export interface showRwRender extends Parts<typeof showRwRenderSkin> {}

/** A reward in a grid, with room for its name. */
export class showRwRender extends ItemRender {
  static override readonly skin = showRwRenderSkin;

  protected override readonly centreX = 65;

  protected override get marks(): Marks {
    const { gemLevel, jade, jadeHero, ...marks } = super.marks;
    return marks;
  }

  protected override draw(thing: Thing): void {
    super.draw(thing);
    this.count.align = thing.kind === 'equip' ? 'center' : 'right';
    if (amountOf(thing) <= 1) this.count.text = '';
  }
}
