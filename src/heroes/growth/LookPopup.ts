import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { type Attribute, addAttribute, getAttributesArray } from '../../core/tables/attributes';
import type { HeroPfVo } from '../../core/tables/HeroPfDefinition';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { Popup } from '../../ui/popups/Popup';
import { toMainScreen } from '../../ui/window/toMainScreen';
import { nameArt } from '../cards/heroCard';
import type { RolePfPanel1Skin } from './skinSkins';

export interface LookPopup extends Parts<typeof RolePfPanel1Skin> {}

/** Shows a hero in one of its skins, over the whole screen. */
export abstract class LookPopup extends Popup {
  constructor() {
    super();
    this.backBtn.on('tap', this.close, this);
    this.mainBtn.on('tap', toMainScreen);
  }

  /** Opens with a fade only, because the popup fills the screen. */
  protected openStill(): void {
    AutoUtil.showTip(this, false, 1);
    this.putOnTop();
  }

  /** A tap beside the buttons does not close it: the popup has no backdrop. */
  protected override onTap(): void {}

  /** Draws the skin and returns the attributes that it adds. */
  protected showLook({ hero_id, pic, background, effect }: HeroPfVo): Attribute[] {
    this.title.source = nameArt({ heroId: hero_id });
    const land = `${background || 'skinbg1'}_jpg`;
    for (const picture of [this.bg1, this.sky, this.floor]) picture.source = land;
    this.rolePic.show(`${pic}_l`);
    this.pic.show(pic);
    const sums: Attribute[] = [];
    for (const attribute of getAttributesArray(effect)) addAttribute(sums, attribute);
    [this.lb1, this.lb2, this.lb3, this.lb4].forEach((line, i) => {
      const [code, value] = sums[i] ?? [];
      line.text = code && value ? AttributeDefinition.instance.getNameAtt(code, value) : '';
    });
    return sums;
  }
}
