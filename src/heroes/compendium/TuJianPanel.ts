import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { onSubTab, showSubTabs } from '../../ui/window/subTabs';
import { TuJianPanelSkin } from './skins';

export interface TuJianPanel extends Parts<typeof TuJianPanelSkin> {}

/** A page of the compendium: a list of groups, with sub-tabs that filter it. */
export abstract class TuJianPanel extends UIComponent {
  static override readonly skin = TuJianPanelSkin;

  /** Text ids of the sub-tabs' labels. */
  protected abstract readonly subTabs: readonly number[];
  protected selected = 0;

  constructor() {
    super();
    this.touchThrough = true;
    onSubTab(this.pages, (place) => this.choose(place));
  }

  /** Starts on the first sub-tab, which shows everything, and asks the server what is collected. */
  override create(): void {
    this.choose(0);
    this.ask();
  }

  private choose(index: number): void {
    this.selected = index;
    this.bar.scrollV = 0;
    this.update();
  }

  /**
   * Draws nothing until the server has answered. Collected heroes have other portraits, so each would be fetched
   * twice.
   */
  update(): void {
    showSubTabs(this.pages, this.subTabs, this.selected);
    this.num.visible = this.isKnown;
    if (!this.isKnown) return;
    const [collected, all] = this.count;
    this.num.text = lang(1006204, collected, all);
    showRecords(this.list, this.groups(), this.none);
  }

  /** Whether the server has sent what is collected. */
  protected abstract get isKnown(): boolean;
  protected abstract get count(): readonly [collected: number, all: number];
  protected abstract groups(): unknown[];
  protected abstract ask(): void;
}
