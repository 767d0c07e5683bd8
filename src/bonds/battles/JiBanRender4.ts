import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { showRecords } from '../../ui/records';
import { JiBanData } from '../JiBanData';
import type { JiBanVo } from '../JiBanDefinition';
import { type BondFighter, JiBanRender6 } from './JiBanRender6';
import { CLOSED, HERO_ROW, JiBanRender4Skin } from './skins';

export interface BondRow {
  bond: JiBanVo;
  isOpen: boolean;
}

export interface JiBanRender4 extends Parts<typeof JiBanRender4Skin> {}

/** A bond with, when it is open, the battles of its heroes. */
export class JiBanRender4 extends ListRenderer<BondRow> {
  static override readonly skin = JiBanRender4Skin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = JiBanRender6;
    // What is tapped there neither opens nor closes the row.
    this.list.on('tap', (touch) => {
      touch.handled = true;
    });
  }

  protected override draw({ bond, isOpen }: BondRow): void {
    const fighters = bond.heroIds.map((heroId): BondFighter => ({ bond: bond.id, heroId }));
    this.heroes.show(bond);
    this.bg.grey = !JiBanData.instance.jibanBol(bond);
    this.arrow.source = isOpen ? 'btn_json.up' : 'btn_json.down';
    this.arrow.visible = !this.bg.grey;
    this.list.visible = isOpen;
    showRecords(this.list, isOpen ? fighters : []);
    this.height = CLOSED + (isOpen ? fighters.length * HERO_ROW + 6 : 0);
    this.bg.height = this.height;
  }
}
