import { button, type Parts, skin } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { outlined, tint } from '../../ui/kit';
import { EquipjewelDefinition } from './EquipjewelDefinition';
import { GemData } from './GemData';

/** The tab of a type of gems. */
export interface GemTab {
  type: number;
  isChosen: boolean;
  /** Whether the tab is off, because the hero already wears a gem of this type. */
  isOff: boolean;
}

const MOST = 999;

const GemChangeTabRenderSkin = skin(136, 54, {
  btn: button('btn_json.tab', {
    width: 136,
    height: 54,
    selected: 'btn_json.tabOn',
    labelStyle: { x: 8, width: 84, size: 20, bold: true, color: tint.cream, stroke: 3 },
  }),
  count: outlined({
    x: 84,
    width: 44,
    height: 54,
    size: 17,
    align: 'right',
    valign: 'middle',
    color: tint.gold,
  }),
});

export interface GemChangeTabRender extends Parts<typeof GemChangeTabRenderSkin> {}

/** A tab with a type of gems, and how many of them the player has. */
export class GemChangeTabRender extends ListRenderer<GemTab> {
  static override readonly skin = GemChangeTabRenderSkin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw({ type, isChosen, isOff }: GemTab): void {
    this.btn.label = EquipjewelDefinition.instance.getGemNameByType(type);
    this.btn.selected = isChosen;
    this.grey = isOff;
    this.count.text = Math.min(GemData.instance.typeNums[type] ?? 0, MOST);
  }
}
