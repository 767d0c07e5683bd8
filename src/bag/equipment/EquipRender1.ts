import type { HeldItem } from '../inventory/BagData';
import { ItemRender1 } from '../inventory/ItemRender1';
import type { EquipVo } from './EquipDefinition';

/** What lies on the bag's page for equipment: a piece with stage and level, or an item. */
export class EquipRender1 extends ItemRender1 {
  protected override clear(): void {
    this.img.visible = this.lb1.visible = this.pic0.visible = false;
  }

  protected override draw(thing: HeldItem | EquipVo): void {
    super.draw(thing as HeldItem);
    if (!('enhanceLv' in thing)) return;
    this.count.text = `+${thing.enhanceLv}`;
    this.img.visible = this.lb1.visible = true;
    this.lb1.text = thing.stage;
    this.pic0.visible = thing.getIsuit();
  }
}
