import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { drawHeroCard } from '../cards/heroCard';
import type { HeroVo } from '../HeroVo';
import { UpDefinition } from '../UpDefinition';
import { RecruitRender2Skin } from './popupSkins';
import { RecruitData } from './RecruitData';

export interface RecruitRender2 extends Parts<typeof RecruitRender2Skin> {}

/** A hero that the player can wish for, with its highest level. */
export class RecruitRender2 extends ListRenderer<HeroVo> {
  static override readonly skin = RecruitRender2Skin;

  protected override draw(hero: HeroVo): void {
    drawHeroCard(this, hero);
    this.lv.text = UpDefinition.instance.getMaxLevel(hero.quality) ?? hero.level;
    this.btn.visible = this.check.visible = RecruitData.instance.xuanzRoleId === hero.heroId;
  }
}
