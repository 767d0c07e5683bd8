/*
 * Announces the new level of a bond, with one row for each of its heroes that the player owns.
 * JiBanPanel4 calls show after a raise that lifted the bond, and show turns the couple into
 * records of hero and level for the rows. A tap closes the popup again.
 */
import { SkillDefinition } from '../../core/tables/SkillDefinition';
import { SkillLvDefinition } from '../../core/tables/SkillLvDefinition';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { revealRows } from '../../ui/anim/revealRows';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import type { JiBanVo } from '../JiBanDefinition';
import { JiBanPanel4PopSkin, RisenHeroSkin } from './skins';

interface Risen {
  hero: HeroVo;
  level: number;
}

export interface RisenHero extends Parts<typeof RisenHeroSkin> {}

/** One of the two heroes, with the new level of their bond skill. */
export class RisenHero extends ListRenderer<Risen> {
  static override readonly skin = RisenHeroSkin;

  protected override draw({ hero, level }: Risen): void {
    const { name } = SkillDefinition.instance.row(hero.skill_yoke);
    this.role.source = `${hero.pic}_268_png`;
    this.nameLb.text = hero.name;
    // The old level is derived as one less, so 5 reads as Lv.4 → Lv.5. A jump over several levels
    // would not be visible.
    this.skill.text = `${name}  Lv.${level - 1} → Lv.${level}`;
    // A level without a row in the table leaves the text empty.
    this.intro.text = SkillLvDefinition.instance.getVo(hero.skill_yoke, level)?.intro ?? '';
  }
}

export interface JiBanPanel4Pop extends Parts<typeof JiBanPanel4PopSkin> {}

/** The popup for a new level of a bond, which makes both heroes stronger. */
export class JiBanPanel4Pop extends Popup {
  static override readonly skin = JiBanPanel4PopSkin;

  static get instance(): JiBanPanel4Pop {
    return only(JiBanPanel4Pop);
  }

  constructor() {
    super();
    this.list.cellClass = RisenHero;
  }

  show({ couple }: JiBanVo, level: number): void {
    // The filter removes the null of a hero who is not owned, so a row can rely on its hero.
    const heroes = couple.map((id) => RoleData.instance.getHeroByHeroId(id)).filter((hero) => hero !== null);
    this.lv.text = `Lv.${level}`;
    showRecords(
      this.list,
      heroes.map((hero): Risen => ({ hero, level })),
    );
    this.open();
    this.eft.show();
    this.eft.show('shengxing03');
    // Runs last, since the rows must be filled before they can be revealed.
    revealRows(this.list, { wait: 200, apart: 450 });
  }

  protected override onTap(): void {
    this.back();
  }
}
