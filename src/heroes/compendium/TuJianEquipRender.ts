import type { EquipVo } from '../../bag/equipment/EquipDefinition';
import { suitPower } from '../../bag/equipment/EquipSuitDefinition';
import { withPanel } from '../../core/panels';
import type { Parts } from '../../engine';
import { ItemRender } from '../../ui/cells/ItemRender';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import type { Thing } from '../../ui/cells/things';
import { fitText } from '../../ui/placing';
import { onRecordTap, showRecords } from '../../ui/records';
import { TuJianEquipRenderSkin } from './skins';
import { type EquipGroup, TuJianData } from './TuJianData';

const WIDTH = 624;
const COLUMNS = 5;
const PITCH = 105;
const GAP = 15;
/** How many pieces of a set can unlock a bonus. */
const PIECES = [2, 3, 4];

/** A piece of equipment. It is grey until the player has owned one. */
class TuJianRender2 extends ItemRender {
  constructor() {
    super();
    this.nameLb.height = 24;
  }

  protected override draw(piece: Thing): void {
    super.draw(piece);
    // The name must fit on one line: the next row begins right below.
    this.nameLb.text = piece.name;
    fitText(this.nameLb, 17, 11);
    this.count.text = '';
    this.grey = !TuJianData.instance.getEquipBol(piece.itemId ?? 0);
  }
}

export interface TuJianEquipRender extends Parts<typeof TuJianEquipRenderSkin> {}

/** A group of equipment, and the bonuses for wearing several pieces of it. */
export class TuJianEquipRender extends ListRenderer<EquipGroup> {
  static override readonly skin = TuJianEquipRenderSkin;

  constructor() {
    super();
    this.list.cellClass = TuJianRender2;
    onRecordTap(this.list, (piece: EquipVo) => withPanel('EquipMessagePanel', (panel) => panel.show(piece)));
  }

  protected override draw({ suit, equipment }: EquipGroup): void {
    const { bg, list, line, suitLb } = this;
    this.nameLb.text = equipment[0]?.client_name ?? '';
    showRecords(list, equipment);
    list.x = (WIDTH - Math.min(equipment.length, COLUMNS) * PITCH + GAP) / 2;

    const powers = PIECES.map((pieces) => suitPower(suit, pieces)).filter(Boolean);
    line.visible = suitLb.visible = powers.length > 0;
    line.y = list.y + list.height + 6;
    suitLb.y = line.y + 14;
    suitLb.text = powers.join('\n');
    bg.height = (suitLb.visible ? suitLb.y + suitLb.textHeight : list.y + list.height) + 16 - bg.y;
  }
}
