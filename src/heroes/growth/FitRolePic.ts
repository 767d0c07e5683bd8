import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import type { HeroVo } from '../HeroVo';
import { RoleData } from '../RoleData';
import { FitRolePicSkin } from './cellSkins';

export interface FitRolePic extends Parts<typeof FitRolePicSkin> {}

/** The portrait of a hero, or of the variant that is in the team. Grey when none is. Dormant. */
export class FitRolePic extends ListRenderer<HeroVo> {
  static override readonly skin = FitRolePicSkin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw(hero: HeroVo): void {
    const member = RoleData.instance.isRealHeroOnTeam(hero.real_hero);
    const { bg, pic, nameLb } = this;
    AutoUtil.setHero(nameLb, bg, member ?? hero);
    pic.source = `${(member ?? hero).pic}_png`;
    bg.grey = pic.grey = !member;
  }
}
