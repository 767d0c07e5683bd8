/*
 * Draws one of the places for a wanted blueprint on the exchange page. The mark is worked out from
 * `XuanHuanId` while drawing, so a change of that field shows only once the list is drawn again,
 * as `LianLuPanel2` does after a tap.
 */
import type { ItemVo } from '../../core/tables/ItemDefinition';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { frameOf, iconOf, writeNameBelow } from '../../ui/cells/things';
import { LianLuDzaoRender2Skin } from './cellSkins';
import { LianLuData } from './LianLuData';

export interface LianLuDzaoRender2 extends Parts<typeof LianLuDzaoRender2Skin> {}

/** A blueprint that the player can get in exchange for copies of another one. May be empty. */
export class LianLuDzaoRender2 extends ListRenderer<ItemVo | null> {
  static override readonly skin = LianLuDzaoRender2Skin;

  protected override clear(): void {
    // An empty place keeps a plain frame, so the row looks the same when there are fewer
    // blueprints to choose from.
    this.bg.source = '220_json.220_10';
    this.pic.source = this.nameLb.text = '';
    this.img.visible = this.lb1.visible = this.select.visible = this.tick.visible = false;
  }

  protected override draw(blueprint: ItemVo): void {
    this.bg.source = frameOf(blueprint.quality);
    this.pic.source = iconOf(blueprint);
    writeNameBelow(this.nameLb, blueprint);
    this.img.visible = this.lb1.visible = true;
    this.lb1.text = blueprint.e_stage;
    this.select.visible = this.tick.visible = blueprint.itemId === LianLuData.instance.XuanHuanId;
  }
}
