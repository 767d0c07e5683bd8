/*
 * Draws one star as a cell with its clip, its level and its name in the colour of its quality, or
 * just the socket when the place has no star.
 */
import { Common } from '../../core/Common';
import { image, type Parts, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { outlined, redDot, still } from '../../ui/kit';
import type { LifeStarVo } from './LifeStarDefinition';

const below = { width: 100, align: 'center', valign: 'middle', strokeColor: 0x0a0f24, ...still } as const;

const LifeStarRenderSkin = skin(100, 110, {
  bg: image('221_json.socket', { x: 7, y: 0, width: 86, height: 86, ...still }),
  star: figure('', { x: 50, y: 43 }),
  lv: outlined({ y: 60, height: 22, size: 16, ...below }),
  nameLb: outlined({ y: 86, height: 22, size: 18, ...below }),
  note: redDot(74, -2),
});

export interface LifeStarRender extends Parts<typeof LifeStarRenderSkin> {}

/** A life star that the player owns as an item, or an empty place for one. */
export class LifeStarRender extends ListRenderer<LifeStarVo> {
  static override readonly skin = LifeStarRenderSkin;

  constructor() {
    super();
    // The whole cell takes the tap, not its picture or labels.
    this.touchChildren = false;
  }

  /**
   * Empties the clip and both texts, so nothing of an earlier star remains. The socket picture
   * stays and marks the empty place.
   */
  protected override clear(): void {
    this.star.show();
    this.lv.text = this.nameLb.text = '';
  }

  protected override draw({ pic, name, quality, level }: LifeStarVo): void {
    this.star.show(pic);
    this.nameLb.text = name;
    this.nameLb.color = Common.config.getColor(quality);
    // Level 1 is left unmarked, so the label begins with Lv.2.
    this.lv.text = level > 1 ? `Lv.${level}` : '';
  }
}
