import { EquipData } from '../../bag/equipment/EquipData';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../AutoUtil';
import { ListRenderer } from './ListRenderer';
import { RolePic3Skin, RolePic4Skin, RolePicSkin } from './skins';

const OPEN_SLOT = 'ui_json.ui_50';
const LOCKED_SLOT = 'ui_json.ui_58';
/** From this place of the team on, heroes are substitutes. */
const FIRST_SUBSTITUTE = 8;

export interface RolePic extends Parts<typeof RolePicSkin> {}

/** A hero of the player with level, stars and breakthroughs, or an empty place of the line-up. */
export class RolePic extends ListRenderer<HeroVo> {
  static override readonly skin = RolePicSkin;

  protected override clear(): void {
    this.pic0.visible = false;
  }

  protected override draw(hero: HeroVo): void {
    const owned = hero.id > 0;
    this.pic.visible = owned;
    this.star.visible = this.starPic.visible = owned && hero.star > 0;
    this.step.visible = owned && hero.stages > 0;
    if (owned) this.drawHero(hero);
    else this.drawSlot(hero);
  }

  private drawHero(hero: HeroVo): void {
    AutoUtil.setHero(undefined, this.bg, hero);
    this.pic0.visible = hero.awakenLv > 0;
    this.pic0.source = `ui_json.ui_56${hero.quality}`;
    this.pic.source = `${hero.pic}_png`;
    this.lv.visible = true;
    this.lv.text = hero.level;
    this.star.text = hero.star;
    this.step.text = `+${hero.stages}`;
    this.addBtn.visible = false;
    this.sub.visible = hero.teamPos >= FIRST_SUBSTITUTE;
  }

  private drawSlot(slot: HeroVo): void {
    const locked = this.isLocked(slot);
    this.bg.source = locked ? LOCKED_SLOT : OPEN_SLOT;
    this.addBtn.visible = !locked;
    this.lv.visible = locked;
    if (locked) this.lv.text = lang(1001216, slot.openLv);
    // An empty place has an id only if it is for a substitute.
    this.sub.visible = slot.id !== 0;
  }

  protected isLocked({ openLv }: HeroVo): boolean {
    return openLv > 0;
  }

  /** Draws the hero anew if it is the one that the cell shows. */
  update(hero: HeroVo): void {
    if (this.vo?.id === hero.id) this.data = hero;
  }
}

export interface RolePic3 extends Parts<typeof RolePic3Skin> {}

/** A hero that can be chosen. More places open as the campaign goes on. */
export class RolePic3 extends RolePic {
  static override readonly skin = RolePic3Skin;

  protected override draw(hero: HeroVo): void {
    super.draw(hero);
    this.setNote();
    this.select.visible = hero.id === RoleData.instance.selectPid;
  }

  protected override isLocked({ openLv }: HeroVo): boolean {
    return openLv > 0 && openLv >= RoleData.instance.dungeonId;
  }

  setNote(): void {}
}

export interface RolePic4 extends Parts<typeof RolePic4Skin> {}

/** A hero of the equipment screen's strip, with a red dot when its equipment can be improved. */
export class RolePic4 extends RolePic {
  static override readonly skin = RolePic4Skin;

  protected override draw(hero: HeroVo): void {
    super.draw(hero);
    this.setNote();
    this.select.visible = hero.id === RoleData.instance.selectPid;
  }

  setNote(): void {
    this.note.visible = !!this.vo && !!EquipData.instance.canupList[this.vo.id]?.canNote;
  }
}
