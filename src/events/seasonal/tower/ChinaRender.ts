import type { Parts } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { ChinaHdData } from './ChinaHdData';
import { ChinaRenderSkin } from './skins';

export interface ChinaRender extends Parts<typeof ChinaRenderSkin> {}

/**
 * A floor of the tower. Its lantern is lit once the floor is cleared, and crossed swords mark the next one to fight.
 */
export class ChinaRender extends ListRenderer<number> {
  static override readonly skin = ChinaRenderSkin;

  get isNext(): boolean {
    return this.vo === ChinaHdData.instance.level;
  }

  protected override draw(floor: number): void {
    const { level, top, isOn } = ChinaHdData.instance;
    const next = Math.min(level, top + 1);
    this.lantern.show(floor < next ? 'denglong1' : 'denglong2');
    this.lb.text = `${floor}`;
    this.mark.visible = isOn && this.isNext;
    this.btn.visible = isOn && floor === next - 1;
  }
}
