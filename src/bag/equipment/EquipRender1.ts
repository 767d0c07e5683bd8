/*
 * Draws one bag cell for three kinds of things, told apart by the fields they carry: enhanceLv
 * marks a piece, enhance a pet, and what remains is an item. The parent draws the common parts
 * first, and the matching method then adds its own marks.
 */
import { ItemType } from '../../core/tables/ItemDefinition';
import { lang } from '../../core/text/lang';
import type { ShenChongVo } from '../../gear/pets/ShenChongDefinition';
import { type HeldItem, ItemPage } from '../inventory/BagData';
import { ItemRender1 } from '../inventory/ItemRender1';
import type { EquipVo } from './EquipDefinition';

/** A cell of the bag's equipment pages: a piece, a pet, or an item. */
export class EquipRender1 extends ItemRender1 {
  /**
   * Hides the marks that belong to one kind, so a cell does not carry them over to another.
   */
  protected override clear(): void {
    for (const mark of [this.img, this.lb0, this.lb1, this.pic0]) mark.visible = false;
  }

  protected override draw(thing: HeldItem | EquipVo | ShenChongVo): void {
    super.draw(thing as HeldItem);
    if ('enhanceLv' in thing) this.drawPiece(thing);
    else if ('enhance' in thing) this.drawPet(thing);
    else if (thing.page === ItemPage.boxes && thing.lbtype === ItemType.choiceBox) this.showBox();
  }

  private drawPiece(piece: EquipVo): void {
    // Replaces the count text with the level: level 3 shows "+3".
    this.count.text = `+${piece.enhanceLv}`;
    this.img.visible = this.lb1.visible = true;
    this.lb1.text = piece.stage;
    this.pic0.visible = piece.getIsuit();
  }

  private drawPet({ level, enhance }: ShenChongVo): void {
    this.lb0.visible = enhance > 0;
    // A pet at level 1 gets an empty text.
    this.lb0.text = level > 1 ? lang(1005715, level) : '';
  }

  /** Marks a box from which the player can choose one thing. */
  private showBox(): void {
    this.time.visible = this.time0.visible = true;
    this.time.source = '216_json.216_16';
    this.time0.text = lang(1001134);
  }
}
