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

/** Labels for all blueprints and for those of each type of equipment. */
const FILTERS = [1008311, 1008312, 1008313, 1008314, 1008315];
/** Stands for all blueprints where players read how to get more. */
const ANY_BLUEPRINT = 50000;

export interface BlueprintPage extends Parts<typeof BlueprintPageSkin> {}

/**
 * A page of the forge: what can be done with one of the player's blueprints above, and all of them to choose from
 * below. One is always chosen as long as there are any.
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

  /** Begins anew with the same blueprint: it was just chosen, or the server has done what was asked. */
  protected restart(): void {
    this.show();
  }

  /** Draws all of it. A blueprint that has been used up gives way to the best one. */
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

  /** Draws what can be done with it. It runs again whenever the player gets or spends something. */
  protected abstract showChosen(blueprint: HeldItem | undefined): void;
}
