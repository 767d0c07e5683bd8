import { hear } from '../../core/mvc/life';
import type { Parts, Skin } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { UIComponent } from '../../ui/managers/UIComponent';
import { onRecordTap, showRecords } from '../../ui/records';
import { onSubTab, showSubTabs } from '../../ui/window/subTabs';
import { BagData, type HeldItem } from '../inventory/BagData';
import { LianLuData } from './LianLuData';
import { LianLuRender2 } from './LianLuRender2';
import type { BlueprintPageSkin } from './skins';

/** Text ids of the filters: all blueprints, then one for each type of equipment. */
const FILTERS = [1008311, 1008312, 1008313, 1008314, 1008315];
/** The item whose `guide` lists where to get blueprints of any kind. */
const ANY_BLUEPRINT = 50000;

export interface BlueprintPage extends Parts<typeof BlueprintPageSkin> {}

/**
 * A page of the forge. The player chooses one of their blueprints below, and the upper half shows what can be done with
 * it. One is always chosen, unless the player has none.
 */
export abstract class BlueprintPage extends UIComponent {
  static override readonly skin: Skin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.touchThrough = true;
    this.list.cellClass = LianLuRender2;
    onSubTab(this.filters, (place) => this.choose(undefined, place));
    onRecordTap(this.list, (blueprint: HeldItem) => this.choose(blueprint));
    this.waysLb.on('tap', () => BagData.instance.getGuide(ANY_BLUEPRINT));
    hear(this, BagData.instance, 'update', this.show);
    hear(this, RoleData.instance, 'copper', this.show);
  }

  override create(): void {
    this.choose(undefined, 0);
  }

  private choose(blueprint: HeldItem | undefined, filter = LianLuData.instance.anNiu4): void {
    const forge = LianLuData.instance;
    if (filter !== forge.anNiu4 || !blueprint) this.bar.scrollV = 0;
    forge.anNiu4 = filter;
    forge.dZaoXuanVo = blueprint;
    this.restart();
  }

  /** Runs when a blueprint was chosen, and after an exchange or melting. Forgets other choices on the page. */
  protected restart(): void {
    this.show();
  }

  /** Draws the page. If the chosen blueprint is used up, the best one takes its place. */
  protected show(): void {
    const forge = LianLuData.instance;
    const { anNiu4: filter, dZaoXuanVo: last } = forge;
    const blueprints = forge.getItemAll(filter);
    const chosen = blueprints.find(({ itemId }) => itemId === last?.itemId) ?? blueprints[0];
    forge.dZaoXuanVo = chosen;
    showSubTabs(this.filters, FILTERS, filter);
    showRecords(this.list, blueprints, this.none);
    this.waysLb.visible = !chosen;
    this.showChosen(chosen);
  }

  /** Draws the upper half. Also called when the player's possessions change. */
  protected abstract showChosen(blueprint: HeldItem | undefined): void;
}
