import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import type { BagRwPanelSkin } from './skins';

const COLUMNS = 4;
/** Height of the panel without its rows of cells and its button, and of the place for that. */
const FRAME = 182;
const FOOT = 74;
/** Where the cells' ground lies in the panel, without a button below. */
const GROUND = { left: 24, right: 24, top: 90, bottom: 40 };
/** So many rows are left free where it says that there is nothing. */
const EMPTY = 2;

export interface GridPopup extends Parts<typeof BagRwPanelSkin> {}

/** A popup with things to choose from, as high as it needs to be. */
export abstract class GridPopup extends Popup {
  /** More rows than `most` scroll. */
  protected fill(records: unknown[], rowHeight: number, most: number): void {
    const rows = Math.min(Math.ceil(records.length / COLUMNS), most) || EMPTY;
    const foot = records.length > 0 ? FOOT : 0;
    this.body.height = FRAME + foot + rows * rowHeight;
    this.ground.anchor = { ...GROUND, bottom: GROUND.bottom + foot };
    this.body.y = (this.height - this.body.height) / 2;
    showRecords(this.list, records, this.none);
    this.btn.visible = foot > 0;
  }
}
