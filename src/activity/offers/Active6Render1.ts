import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { fitText } from '../../ui/placing';
import type { Section } from './kinds';
import { Active6Render1Skin } from './skins';

export interface SectionSign extends Section {
  place: number;
  isSelected: boolean;
  /** Width of the sign: all signs share the width of the strip. */
  width: number;
}

export interface Active6Render1 extends Parts<typeof Active6Render1Skin> {}

/** The sign of a section, such as one of the server's first days. It has a lock until the section opens. */
export class Active6Render1 extends ListRenderer<SectionSign> {
  static override readonly skin = Active6Render1Skin;

  protected override draw({ name, locked, dot, isSelected, width }: SectionSign): void {
    this.width = this.plate.width = this.lb.width = width;
    this.bg.width = width + 8;
    this.bg0.x = (width - this.bg0.width) / 2;
    this.pic.x = width - 22;
    this.lb.text = name;
    // Leaves room for the lock below the name.
    this.lb.height = locked ? 36 : this.height;
    fitText(this.lb, 21, 15);
    this.bg.visible = isSelected;
    this.bg0.visible = !!locked;
    this.pic.visible = !!dot?.();
  }
}
