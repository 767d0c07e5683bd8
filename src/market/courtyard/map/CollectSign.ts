import type { Parts } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { BackyardData } from '../BackyardData';
import { CollectSignSkin } from './skins';

export interface CollectSign extends Parts<typeof CollectSignSkin> {}

/** Shows above a service how many guests are done. Its record is the service's id. */
export class CollectSign extends ListRenderer<number> {
  static override readonly skin = CollectSignSkin;

  protected override draw(type: number): void {
    const { length } = BackyardData.instance.doneAt(type);
    this.visible = length > 0;
    this.num.text = length > 1 ? `x${length}` : '';
  }
}
