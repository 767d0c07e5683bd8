import { image, type Parts, skin } from '../engine';
import { figure } from '../ui/anim/Figure';
import { ListRenderer } from '../ui/cells/ListRenderer';
import { outlined, still, tint } from '../ui/kit';

/** A line: one of the random attributes that players reroll for weapons and pets. */
export interface Line {
  /** The attribute. Without an `icon`, the reason why the place is empty. */
  text: string;
  /** Source of the attribute's picture. */
  icon?: string;
  level?: number;
  /** From 1 to 5; chooses the colour. */
  grade?: number;
  /** Whether the line is locked. Undefined if it cannot be locked. */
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

/** Shows a line, with a lock if it can be locked. A tap anywhere on the row counts for the lock. */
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

  /** Marks a line that has just changed. */
  flash(): void {
    this.eft.flash('baoshi');
  }
}
