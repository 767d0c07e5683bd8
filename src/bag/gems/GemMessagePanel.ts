/*
 * Fills one popup with the details of a gem that the caller hands in. `show` takes name, level,
 * power and attributes from the gem itself, asks `GemData` for the number owned, and opens the
 * popup last, when its texts are set. The skin above the class fixes the layout.
 */
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { bitmapLabel, image, type Parts, part, skin } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { showAttributes } from '../../ui/attributes';
import { popupFrame, text, tint } from '../../ui/kit';
import { Popup } from '../../ui/popups/Popup';
import type { EquipjewelVo } from './EquipjewelDefinition';
import { GemData } from './GemData';
import { GemItemRender3 } from './GemItemRender';

/**
 * The attribute rows differ only in `y`: 594 and 630 leave 2 pixels between rows of height 34.
 */
const attribute = (y: number) => text({ x: 120, y, width: 400, height: 34, valign: 'middle' });

const GemMessagePanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 340, width: 520, height: 370 }, { shade: 'bg1', lang: 1009712 }),
  icon: part(GemItemRender3, { x: 104, y: 412, touchEnabled: false }),
  nameLb: text({ x: 220, y: 412, width: 320, size: 26, bold: true }),
  lv: text({ x: 220, y: 456, width: 150, size: 20, color: tint.inkSoft }),
  count: text({ x: 380, y: 456, width: 160, size: 20, color: tint.inkSoft }),
  img: image('ui_json.power', { x: 218, y: 486, width: 62, height: 24 }),
  zdl: bitmapLabel({ x: 288, y: 482, width: 240, height: 32, font: 'font1_fnt', valign: 'middle' }),
  line: image('ui_json.line', { x: 100, y: 532, width: 440, height: 6 }),
  lb: text({ lang: 1001751, x: 104, y: 556, size: 22, bold: true }),
  lb0: attribute(594),
  lb1: attribute(630),
});

export interface GemMessagePanel extends Parts<typeof GemMessagePanelSkin> {}

/** Shows the details of a gem: its attributes, and how many the player has. */
export class GemMessagePanel extends Popup {
  static override readonly skin = GemMessagePanelSkin;

  static get instance(): GemMessagePanel {
    return only(GemMessagePanel);
  }

  show(gem: EquipjewelVo): void {
    this.icon.data = gem;
    // The cell's labels would repeat `lv` and show the record's own `num`, which need not be the
    // number that the player has.
    this.icon.count.visible = this.icon.gemLv.visible = false;
    this.nameLb.text = gem.name;
    this.lv.text = `${lang(1009126)}${gem.level}`;
    this.count.text = `${lang(1009713)}${GemData.instance.getGemNum(gem.id)}`;
    this.zdl.text = AutoUtil.getNumberStr(gem.getZdl());
    // `rdmAttr` maps attribute codes to values. Its entries go over as pairs, and the skin has two
    // rows for them.
    showAttributes([this.lb0, this.lb1], Object.entries(gem.rdmAttr));
    this.open();
  }
}
