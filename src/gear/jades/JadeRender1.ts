import { AutoUtil } from '../../core/util/AutoUtil';
import { button, image, type Parts, part, skin } from '../../engine';
import { StarRow } from '../../heroes/cards/StarRow';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { iconOf } from '../../ui/cells/things';
import { outlined, redDot, still } from '../../ui/kit';
import type { JadeInfo } from './HeroJadeDefinition';

const SIDE = 90;

const JadeRender1Skin = skin(SIDE, 116, {
  bg0: image('203_json.203GemIcon2_1', { width: SIDE, height: SIDE }),
  bg: image('203_json.203GemBg1', { width: SIDE, height: SIDE }),
  pic: image('', { x: 5, y: 5, width: 80, height: 80 }),
  stars: part(StarRow, { x: 45, y: 74, size: 18 }),
  count: outlined({ x: -35, y: 93, width: 160, height: 24, size: 18, align: 'center', valign: 'middle' }),
  addSign: image('btn_json.plus', { x: 58, y: 58, width: 34, height: 34, visible: false, ...still }),
  btn: button('btn_json.search', { x: 66, y: -8, width: 36, height: 36, visible: false }),
  note: redDot(70, -4),
});

export interface JadeRender1 extends Parts<typeof JadeRender1Skin> {}

/** One of a hero's four places for jades: the jade that he wears there, or what belongs there. */
export class JadeRender1 extends ListRenderer<JadeInfo> {
  static override readonly skin = JadeRender1Skin;

  /** Which of them, from 1 on. */
  set slot(slot: number) {
    this.bg0.source = `203_json.203GemIcon2_${slot}`;
  }

  protected override clear(): void {
    this.bg0.visible = true;
    for (const part of [this.bg, this.pic, this.stars, this.count]) part.visible = false;
    AutoUtil.showQualityEff(0, this, 45, 45);
  }

  protected override draw(jade: JadeInfo): void {
    if (!jade.itemId) {
      this.clear();
      return;
    }
    const { quality, level, starLv, jadeVo } = jade;
    const isOwn = jadeVo.hero_id > 0;
    this.bg0.visible = false;
    for (const part of [this.bg, this.pic, this.stars, this.count]) part.visible = true;
    this.bg.source = `203_json.203GemBg${quality}${isOwn ? 's' : ''}`;
    this.pic.source = iconOf(jade);
    this.stars.count = isOwn ? starLv : 0;
    this.count.text = `Lv.${level}`;
  }
}
