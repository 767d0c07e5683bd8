/*
 * Draws a star over a hero from its slot, with the name, the level and either the lit clip or only
 * the unlit picture.
 */
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { LifeStarRender2Skin } from './slotSkin';
import { picOf, type StarSlot } from './starSlots';

export interface LifeStarRender2 extends Parts<typeof LifeStarRender2Skin> {}

/** One of the ten stars over a hero, lit or unlit. */
export class LifeStarRender2 extends ListRenderer<StarSlot> {
  static override readonly skin = LifeStarRender2Skin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw(slot: StarSlot): void {
    const { name, level, pic } = slot.row;
    this.nameLb.text = name;
    this.lv.text = level ? `Lv.${level}` : '';
    this.dark.source = `${pic}2_png`;
    // Level 0 passes an empty name, so a cell that showed a lit star before doesn't keep its clip.
    this.star.show(level ? picOf(slot) : '');
  }
}
