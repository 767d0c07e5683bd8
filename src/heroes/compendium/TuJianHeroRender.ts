import type { UnitVo } from '../../core/tables/UnitVo';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { onRecordTap, showRecords } from '../../ui/records';
import { previewHero } from '../../ui/window/openHero';
import { drawHeroCard, grade } from '../cards/heroCard';
import { TuJianHeroRenderSkin, TuJianRender2Skin1 } from './skins';
import { TuJianData } from './TuJianData';

export interface HeroGroup {
  quality: number;
  heroes: UnitVo[];
}

/** Cards in the compendium show heroes at this level. */
const BEST_LEVEL = 100;

export interface TuJianRender2v2 extends Parts<typeof TuJianRender2Skin1> {}

/** A hero in the compendium. The card is grey until the player has won the hero. */
export class TuJianRender2v2 extends ListRenderer<UnitVo> {
  static override readonly skin = TuJianRender2Skin1;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw(hero: UnitVo): void {
    drawHeroCard(this, hero, !TuJianData.instance.getHeroBol(hero.heroId));
    this.lv.text = BEST_LEVEL;
  }
}

export interface TuJianHeroRender extends Parts<typeof TuJianHeroRenderSkin> {}

/** The heroes of one quality. A tap previews a hero at its best. */
export class TuJianHeroRender extends ListRenderer<HeroGroup> {
  static override readonly skin = TuJianHeroRenderSkin;

  constructor() {
    super();
    this.list.cellClass = TuJianRender2v2;
    onRecordTap(this.list, ({ heroId }: UnitVo) => previewHero(heroId));
  }

  protected override draw({ quality, heroes }: HeroGroup): void {
    this.nameLb.text = grade(quality) + lang(1003201);
    showRecords(this.list, heroes);
  }
}
