/*
 * Draws one prize as an item cell or, while `isBox` is set, as a chest in its place. `openBox`
 * clears that flag on the prize itself, plays a clip for `OPENING` ms and then runs `draw` again,
 * which now reveals the item.
 */
import { later } from '../../core/mvc/life';
import { image, type Parts, part, skin } from '../../engine';
import { Figure } from '../../ui/anim/Figure';
import { ItemRender } from '../../ui/cells/ItemRender';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import type { Prize } from './prizes';

const OPENING = 300;

const WarRewardRenderSkin = skin(90, 116, {
  good: part(ItemRender),
  box0: image('102_json.ui_box3', { x: -3, y: -6, width: 96, height: 96 }),
});

export interface WarRewardRender extends Parts<typeof WarRewardRenderSkin> {}

/** A prize. If it is in a chest, the chest opens while the player watches. */
export class WarRewardRender extends ListRenderer<Prize> {
  static override readonly skin = WarRewardRenderSkin;

  protected override draw({ thing, isBox }: Prize): void {
    this.good.data = thing;
    this.good.nameLb.visible = false;
    this.good.visible = !isBox;
    this.box0.visible = isBox;
  }

  openBox(): void {
    const prize = this.vo;
    if (!prize?.isBox) return;
    // This comes before the clip, so a second call returns early and a redraw from the same data
    // shows the item.
    prize.isBox = false;
    this.box0.visible = false;
    const clip = this.addChild(Object.assign(new Figure('boxmc5'), { x: 45, y: 45, scale: 0.4 }));
    later(this, OPENING, () => {
      this.removeChild(clip);
      this.draw(prize);
    });
  }
}
