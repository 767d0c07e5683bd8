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

/** Delay in ms until an expanded row has its new height. */
const PLACED = 50;

export interface FightersPage extends Parts<typeof FightersPageSkin> {}

/**
 * Base for pages with a list of bonds. A tap on a bond expands it to show its heroes' battles, and collapses the one
 * before.
 */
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

  /** Shows the bonds of all countries, with none expanded. */
  protected beginAnew(): void {
    chooseCountry(this.tabs, 0);
    this.showCountry();
  }

  /** Whether the bond can be expanded. If not, shows the reason to the player. */
  protected mayOpen(_bond: JiBanVo): boolean {
    return true;
  }

  /** Requests the battles of a bond. The reply redraws the list. */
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

  /** Scrolls until the whole expanded bond is visible. */
  private showOpened(): void {
    const row = this.list.cellsOf(this.row).find(({ vo }) => vo?.isOpen);
    const hidden = row ? row.y + row.height - this.bar.height - this.bar.scrollV : 0;
    if (hidden > 0) tween(this.bar).to({ scrollV: this.bar.scrollV + hidden }, 200, ease.quadOut);
  }
}
