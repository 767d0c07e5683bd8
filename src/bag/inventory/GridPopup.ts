import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import type { BagRwPanelSkin } from './skins';

const COLUMNS = 4;
/** Height of the panel without rows and button, and height of the area for the button. */
const FRAME = 182;
const FOOT = 74;
/** Distance of the cells' ground from the edges of the panel, when there is no button. */
const GROUND = { left: 24, right: 24, top: 90, bottom: 40 };
/** How many rows high the panel is when there is nothing to choose. */
const EMPTY = 2;

export interface GridPopup extends Parts<typeof BagRwPanelSkin> {}

/** A popup with a grid of things to choose from. Its height follows the number of rows. */
export abstract class GridPopup extends Popup {
  /** Fills the grid. It shows at most `most` rows, and the others scroll. */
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
