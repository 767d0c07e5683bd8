import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import type { BagRwPanelSkin } from './skins';

const COLUMNS = 4;
/** Height of the panel without its rows of cells. */
const FRAME = 256;
/** So many rows are left free where it says that there is nothing. */
const EMPTY = 2;

export interface GridPopup extends Parts<typeof BagRwPanelSkin> {}

/** A popup with things to choose from, as high as it needs to be. */
export abstract class GridPopup extends Popup {
  /** More rows than `most` scroll. */
  protected fill(records: unknown[], rowHeight: number, most: number): void {
    const rows = Math.min(Math.ceil(records.length / COLUMNS), most) || EMPTY;
    this.body.height = FRAME + rows * rowHeight;
    this.body.y = (this.height - this.body.height) / 2;
    showRecords(this.list, records, this.none);
    this.btn.visible = records.length > 0;
  }
}
