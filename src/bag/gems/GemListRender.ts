import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { onRecordTap, showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { GemListRenderSkin, GemUnityRenderSkin } from './cellSkins';
import type { EquipjewelVo } from './EquipjewelDefinition';
import { GemItemRender, GemItemRender3 } from './GemItemRender';

/** Gems of the same level or type. */
export interface GemGroup {
  title: string;
  gems: EquipjewelVo[];
  /** Runs when a gem was tapped. */
  open(gem: EquipjewelVo): void;
}

export interface GemListRender extends Parts<typeof GemListRenderSkin> {}

/** A group of gems with its title. */
export class GemListRender extends ListRenderer<GemGroup> {
  static override readonly skin = GemListRenderSkin;

  constructor() {
    super();
    this.list.cellClass = GemItemRender;
    onRecordTap(this.list, (gem: EquipjewelVo) => this.vo?.open(gem));
  }

  protected override draw({ title, gems }: GemGroup): void {
    this.title.text = title;
    showRecords(this.list, gems);
  }
}

export interface GemUnityRender extends Parts<typeof GemUnityRenderSkin> {}

/** The gems that merging uses up, or those that it makes. */
export class GemUnityRender extends ListRenderer<EquipjewelVo[]> {
  static override readonly skin = GemUnityRenderSkin;

  protected override draw(gems: EquipjewelVo[]): void {
    this.none.visible = gems.length === 0;
    showRewards(this.list, gems, GemItemRender3);
  }
}
