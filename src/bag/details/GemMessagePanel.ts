/*
 * Fills a popup from a gem's own values and from the number that `GemData` reports for its id.
 * `show` writes the texts, has the inherited `arrange` stack the two blocks, and opens the popup
 * last.
 */
import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { RoleAllData } from '../../heroes/RoleAllData';
import type { EquipjewelVo } from '../gems/EquipjewelDefinition';
import { GemData } from '../gems/GemData';
import { DetailPopup } from './DetailPopup';
import { GemMessagePanelSkin } from './skins';

export interface GemMessagePanel extends Parts<typeof GemMessagePanelSkin> {}

/** Tells all about a gem, and how many of its kind the player has. */
export class GemMessagePanel extends DetailPopup {
  static override readonly skin = GemMessagePanelSkin;

  static get instance(): GemMessagePanel {
    return only(GemMessagePanel);
  }

  constructor() {
    super();
    this.equip.EquipIntro.visible = false;
  }

  show(gem: EquipjewelVo): void {
    this.equip.data = gem;
    this.lb0.text = gem.name;
    this.zdl.text = RoleAllData.instance.getZdl(gem.getZdl());
    this.lb1.text = `${lang(1009126)}${gem.level}`;
    this.lb2.text = `${lang(1009713)}${GemData.instance.getGemNum(gem.id)}`;
    const attributes = Object.entries(gem.rdmAttr);
    // The two lines take the first two attributes in the order of `rdmAttr`. A gem with one
    // attribute leaves the second line with an empty code and 0, and further ones are not shown.
    [this.lb3, this.lb4].forEach((line, i) => {
      const [code = '', value = 0] = attributes[i] ?? [];
      line.text = AttributeDefinition.instance.getNameAtt1(code, value);
    });
    this.arrange([this.head, this.basic]);
    this.open();
  }
}
