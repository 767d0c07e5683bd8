/*
 * Shows one advertised hero with portrait, quality, country and type art, and opens its preview on
 * a tap. The art names are built from the hero's own record.
 */
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { previewHero } from '../../ui/window/openHero';
import { nameArt, typeArt } from '../cards/heroCard';
import type { HeroVo } from '../HeroVo';
import { FeaturedHeroSkin } from './parts';

export interface FeaturedHero extends Parts<typeof FeaturedHeroSkin> {}

/** A hero that a pool is advertised with. A tap previews it at its best. */
export class FeaturedHero extends ListRenderer<HeroVo> {
  static override readonly skin = FeaturedHeroSkin;

  constructor() {
    super();
    // Taps on the pictures count as taps on the whole card.
    this.touchChildren = false;
    this.on('tap', (event) => {
      // An empty card or a tap already handled elsewhere opens nothing.
      if (this.vo && !event.handled) previewHero(this.vo.heroId);
    });
  }

  /**
   * An empty place disappears; `draw` must show it again when a hero arrives.
   */
  protected override clear(): void {
    this.visible = false;
  }

  protected override draw(hero: HeroVo): void {
    this.visible = true;
    this.rolePic.show(`${hero.pic}_l`);
    this.roleBg.source = `ui_json.ui_rolebg${hero.quality}`;
    this.quality.source = `ui_json.ui_q${hero.quality}`;
    this.country.source = nameArt(hero);
    this.typePic.source = typeArt(hero);
  }
}
