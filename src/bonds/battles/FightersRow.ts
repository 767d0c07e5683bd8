/*
 * Draws one bond of the list as a row that can grow to hold its heroes' battles. The row keeps no
 * state about being expanded: the page passes `isOpen` with the bond, and a redraw sets the arrow,
 * the inner list and the height from it. Subclasses choose the cell class for the heroes.
 */
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { showRecords } from '../../ui/records';
import { type BondBattle, JiBanData } from '../JiBanData';
import type { JiBanVo } from '../JiBanDefinition';
import { CLOSED, type FightersRowSkin, HERO_ROW } from './skins';

export interface BondRow {
  bond: JiBanVo;
  isOpen: boolean;
}

export interface FightersRow extends Parts<typeof FightersRowSkin> {}

/** A bond. When expanded, it has a row for each of its heroes. */
export abstract class FightersRow extends ListRenderer<BondRow> {
  protected abstract readonly fighter: new () => ListRenderer<BondBattle>;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = this.fighter;
    // Taps on the heroes' rows do not expand or collapse the bond.
    this.list.on('tap', (touch) => {
      touch.handled = true;
    });
  }

  /**
   * Cells may be drawn again with another bond, so both the expanded and the collapsed state are
   * set in full.
   */
  protected override draw({ bond, isOpen }: BondRow): void {
    const fighters = bond.heroIds.map((heroId): BondBattle => ({ bond: bond.id, heroId }));
    this.heroes.show(bond);
    this.heroes.x = (this.width - this.heroes.extent) / 2;
    this.bg.grey = this.grove.grey = !JiBanData.instance.jibanBol(bond);
    this.arrow.source = isOpen ? 'btn_json.up' : 'btn_json.down';
    this.list.visible = isOpen;
    showRecords(this.list, isOpen ? fighters : []);
    // Three heroes add 3 * 108 + 6 = 330, so the row becomes 166 + 330 = 496 high.
    this.stretch(isOpen ? fighters.length * HERO_ROW + 6 : 0);
  }

  protected stretch(more: number): void {
    this.height = CLOSED + more;
    this.bg.height = this.height;
  }
}
