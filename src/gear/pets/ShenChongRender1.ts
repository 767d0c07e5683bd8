import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { ShenChongRender1Skin } from './cellSkins';

export interface PetGroup {
  id: number;
  name: string;
  chosen: boolean;
  /** Whether the group has a red dot. */
  waits: boolean;
}

export interface ShenChongRender1 extends Parts<typeof ShenChongRender1Skin> {}

/** A group of pets in the strip. */
export class ShenChongRender1 extends ListRenderer<PetGroup> {
  static override readonly skin = ShenChongRender1Skin;

  protected override draw({ name, chosen, waits }: PetGroup): void {
    this.btn.label = name;
    this.btn.selected = chosen;
    this.pic.visible = waits;
  }
}
