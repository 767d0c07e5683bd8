import { later } from '../../core/mvc/life';
import { ease, type Parts, tween } from '../../engine';
import { RoleAllData } from '../../heroes/RoleAllData';
import { revealRows } from '../../ui/anim/revealRows';
import type { ListRenderer } from '../../ui/cells/ListRenderer';
import { UIComponent } from '../../ui/managers/UIComponent';
import { pointBelow } from '../../ui/moreBelow';
import { RulePanel } from '../../ui/popups/RulePanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { chooseCountry, countryStrip } from '../countryStrip';
import { JiBanData } from '../JiBanData';
import type { JiBanVo } from '../JiBanDefinition';
import type { BondRow } from './FightersRow';
import type { FightersPageSkin } from './skins';

/** By then a row has its new height. */
const PLACED = 50;

export interface FightersPage extends Parts<typeof FightersPageSkin> {}

/** Lists bonds. A tap on one opens what its heroes can fight for it, and closes the one before. */
export abstract class FightersPage extends UIComponent {
  protected opened = 0;

  protected abstract readonly row: new () => ListRenderer<BondRow>;
  protected abstract readonly rules: { text: number; parts: number };

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = this.row;
    pointBelow(this.bar);
    countryStrip(this.tabs, this.showCountry.bind(this));
    onRecordTap(this.list, this.toggle, this);
    this.ruleBtn.on('tap', () => RulePanel.instance.show(this.rules.text, this.rules.parts));
  }

  /** Begins with all countries, and nothing open. */
  protected beginAnew(): void {
    chooseCountry(this.tabs, 0);
    this.showCountry();
  }

  /** Whether the bond opens; tells the player why it does not. */
  protected mayOpen(_bond: JiBanVo): boolean {
    return true;
  }

  /** Asks the server what there is to fight for a bond; its answer draws the list. */
  protected abstract ask(bond: number): void;

  protected toggle({ bond, isOpen }: BondRow): void {
    if (!this.mayOpen(bond)) return;
    this.opened = isOpen ? 0 : bond.id;
    if (isOpen) this.draw();
    else this.ask(bond.id);
  }

  private showCountry(): void {
    this.opened = 0;
    this.bar.scrollV = 0;
    this.draw();
    revealRows(this.list, { ms: 300, apart: 100, slide: 606 });
  }

  protected draw(): void {
    const bonds = JiBanData.instance.getHeros(RoleAllData.instance.countryId);
    const rows = bonds.map((bond): BondRow => ({ bond, isOpen: bond.id === this.opened }));
    showRecords(this.list, rows, this.none);
    later(this, PLACED, this.showOpened);
  }

  /** Brings all of the open bond into view. */
  private showOpened(): void {
    const row = this.list.cellsOf(this.row).find(({ vo }) => vo?.isOpen);
    const hidden = row ? row.y + row.height - this.bar.height - this.bar.scrollV : 0;
    if (hidden > 0) tween(this.bar).to({ scrollV: this.bar.scrollV + hidden }, 200, ease.quadOut);
  }
}
