import { image, type Parts, skin } from '../engine';
import { figure } from '../ui/anim/Figure';
import { ListRenderer } from '../ui/cells/ListRenderer';
import { outlined, still, tint } from '../ui/kit';

/** One of the lines that players reroll for their gear. */
export interface Line {
  /** What it gives; or, without an icon, why there is none. */
  text: string;
  /** Its picture. */
  icon?: string;
  level?: number;
  /** 1 to 5, for its colour. */
  grade?: number;
  /** Whether it stays as it is; missing where nothing can be locked. */
  isLocked?: boolean;
}

const GRADES = [tint.cream, 0x8fd0ff, 0xe7a2ff, 0xff9a86, tint.gold, 0xffb35c];

const LineRowSkin = skin(270, 80, {
  ground: image('ui_json.label', { width: 270, height: 78, alpha: 0.85, ...still }),
  pic: image('', { x: 8, y: 12, width: 54, height: 54, ...still }),
  nameLb: outlined({ x: 70, y: 12, width: 160, height: 28, size: 19, valign: 'middle', ...still }),
  lv: outlined({
    x: 70,
    y: 42,
    width: 100,
    height: 24,
    size: 16,
    color: tint.cream,
    valign: 'middle',
    ...still,
  }),
  lb: outlined({
    width: 270,
    height: 78,
    size: 19,
    color: 0xb39a80,
    align: 'center',
    valign: 'middle',
    ...still,
  }),
  pic0: image('203_json.203_2_15', { x: 222, y: 22, width: 40, height: 40, touchEnabled: true }),
  eft: figure('', { x: 35, y: 39, ...still }),
});

export interface LineRow extends Parts<typeof LineRowSkin> {}

/** A line, with a lock where it can be kept. A tap on the row is one on the lock. */
export class LineRow extends ListRenderer<Line> {
  static override readonly skin = LineRowSkin;

  protected override draw({ text, icon, level, grade = 0, isLocked }: Line): void {
    for (const part of [this.pic, this.nameLb, this.lv]) part.visible = !!icon;
    this.lb.visible = !icon;
    this.lb.text = this.nameLb.text = text;
    this.pic.source = icon ?? '';
    this.nameLb.color = GRADES[grade] ?? tint.cream;
    this.lv.text = `Lv.${level}`;
    this.pic0.visible = isLocked !== undefined;
    this.pic0.source = isLocked ? '203_json.203_2_14' : '203_json.203_2_15';
  }

  /** It is new. */
  flash(): void {
    this.eft.flash('baoshi');
  }
}
