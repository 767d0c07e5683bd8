/*
 * Fills a list cell with a guard's quality frame, picture and name. Each draw sets all three
 * parts, so a cell that is used again keeps nothing of the unit it showed before.
 */
import type { UnitVo } from '../../core/tables/UnitVo';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { frameOf } from '../../ui/cells/things';
import { MaoXianRender3Skin } from './cellSkins';

export interface MaoXianRender3 extends Parts<typeof MaoXianRender3Skin> {}

/** One of the guards of a square. */
export class MaoXianRender3 extends ListRenderer<UnitVo> {
  static override readonly skin = MaoXianRender3Skin;

  protected override draw({ name, quality, pic }: UnitVo): void {
    this.bg.source = frameOf(quality);
    this.pic.source = `${pic}_png`;
    this.nameLb.text = name;
  }
}
