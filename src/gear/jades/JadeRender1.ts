/*
 * Draws a place for a jade in layers: either the empty socket with the picture of its place, or
 * the jade's background, icon, stars and level. The two states exclude each other, so `clear` and
 * `draw` switch the same parts in opposite ways. The plus sign and the red dot are left to the
 * owner of the cell, because neither method touches them.
 */
import { image, type Parts, part, skin } from '../../engine';
import { StarRow } from '../../heroes/cards/StarRow';
import { figure } from '../../ui/anim/Figure';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { iconOf } from '../../ui/cells/things';
import { outlined, redDot, still } from '../../ui/kit';
import type { JadeInfo } from './HeroJadeDefinition';

const SIDE = 90;

const JadeRender1Skin = skin(SIDE, 116, {
  bg0: image('203_json.203GemIcon2_1', { width: SIDE, height: SIDE }),
  bg: image('203_json.203GemBg1', { width: SIDE, height: SIDE }),
  pic: image('', { x: 5, y: 5, width: 80, height: 80 }),
  shine: figure('zhuanshu', { x: 45, y: 45, visible: false, ...still }),
  stars: part(StarRow, { x: 45, y: 74, size: 18 }),
  count: outlined({ x: -35, y: 93, width: 160, height: 24, size: 18, align: 'center', valign: 'middle' }),
  addSign: image('btn_json.plus', { x: 58, y: 58, width: 34, height: 34, visible: false, ...still }),
  note: redDot(70, -4),
});

export interface JadeRender1 extends Parts<typeof JadeRender1Skin> {}

/** One of a hero's four places for jades. An empty one shows what belongs there. */
export class JadeRender1 extends ListRenderer<JadeInfo> {
  static override readonly skin = JadeRender1Skin;

  /** Number of the place, counted from 1. */
  set slot(slot: number) {
    this.bg0.source = `203_json.203GemIcon2_${slot}`;
  }

  protected override clear(): void {
    this.bg0.visible = true;
    for (const part of [this.bg, this.pic, this.stars, this.count, this.shine]) part.visible = false;
  }

  protected override draw(jade: JadeInfo): void {
    // An empty place comes as a blank record, not as undefined, so the missing table id decides.
    if (!jade.itemId) {
      this.clear();
      return;
    }
    const { quality, level, starLv, jadeVo } = jade;
    const isOwn = jadeVo.hero_id > 0;
    this.bg0.visible = false;
    for (const part of [this.bg, this.pic, this.stars, this.count]) part.visible = true;
    this.shine.visible = isOwn;
    // A jade of quality 2 gets `203GemBg2`, or `203GemBg2s` if it is for one hero only.
    this.bg.source = `203_json.203GemBg${quality}${isOwn ? 's' : ''}`;
    this.pic.source = iconOf(jade);
    this.stars.count = isOwn ? starLv : 0;
    this.count.text = `Lv.${level}`;
  }
}
