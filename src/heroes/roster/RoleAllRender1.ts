import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { drawHeroCard } from '../cards/heroCard';
import type { HeroVo } from '../HeroVo';
import { getStarNote } from '../levelDots';
import { RoleAllData } from '../RoleAllData';
import { RoleAllRender1Skin } from './skins';

export interface RoleAllRender1 extends Parts<typeof RoleAllRender1Skin> {}

/** A hero in the roster. It has a red dot when it can be improved, and a glow when it can gain a star. */
export class RoleAllRender1 extends ListRenderer<HeroVo> {
  static override readonly skin = RoleAllRender1Skin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw(hero: HeroVo): void {
    drawHeroCard(this, hero);
    this.showNote();
  }

  showNote(): void {
    const { vo } = this;
    if (!vo) return;
    this.note.visible = RoleAllData.instance.setNote(vo);
    this.glow.show(getStarNote(vo) ? 'shengxingtishi' : '');
  }
}
