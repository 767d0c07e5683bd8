import { AutoUtil } from '../../core/util/AutoUtil';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { frameOf, iconOf, nameBelow } from '../../ui/cells/things';
import type { HeldItem } from '../inventory/BagData';
import { LianLuRender2Skin } from './cellSkins';
import { LianLuData } from './LianLuData';

export interface LianLuRender2 extends Parts<typeof LianLuRender2Skin> {}

/** A blueprint: what it is for, its stage, and how many the player has. */
export class LianLuRender2 extends ListRenderer<HeldItem> {
  static override readonly skin = LianLuRender2Skin;

  protected override draw(blueprint: HeldItem): void {
    this.bg.source = frameOf(blueprint.quality);
    this.pic.source = iconOf(blueprint);
    this.img.visible = this.lb1.visible = true;
    this.lb1.text = blueprint.e_stage;
    this.count.text = blueprint.num > 0 ? `x${AutoUtil.getNumberStr(blueprint.num)}` : '';
    this.nameLb.text = nameBelow(blueprint);
    this.select.visible = blueprint.itemId === LianLuData.instance.dZaoXuanVo?.itemId;
  }
}
