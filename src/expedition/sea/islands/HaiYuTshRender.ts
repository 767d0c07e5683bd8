import type { Parts } from '../../../engine';
import { drawHeroCard } from '../../../heroes/cards/heroCard';
import type { HeroVo } from '../../../heroes/HeroVo';
import { RoleData } from '../../../heroes/RoleData';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { HaiYuTshRenderSkin } from './skins';

/** A place for a hero on an island, with the hero who is there. */
export interface HeroPlace {
  hero: HeroVo | undefined;
}

export interface HaiYuTshRender extends Parts<typeof HaiYuTshRenderSkin> {}

/** The places of an island, with these heroes on the first ones. */
export function placesOf(count: number, ids: readonly number[]): HeroPlace[] {
  return Array.from({ length: count }, (_, i) => ({
    hero: RoleData.instance.getHero(ids[i] ?? 0) ?? undefined,
  }));
}

/** A place for a hero on an island. */
export class HaiYuTshRender extends ListRenderer<HeroPlace> {
  static override readonly skin = HaiYuTshRenderSkin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw({ hero }: HeroPlace): void {
    this.card.visible = !!hero;
    this.empty.visible = this.btn.visible = !hero;
    if (hero) drawHeroCard(this, hero);
  }
}
