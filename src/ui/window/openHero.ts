import { Constants } from '../../core/Constants';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import type { HeroVo } from '../../heroes/HeroVo';
import { type HeroShown, RoleAllData } from '../../heroes/RoleAllData';
import { type HeroTab, RoleData } from '../../heroes/RoleData';
import { openWindow } from './openWindow';

/** Opens one of the player's heroes. The arrows lead to the others as the last grid of heroes listed them. */
export function openHero(hero: HeroVo, tab: HeroTab = 0, page = 0): void {
  RoleAllData.instance.browse();
  showHero({ vo: hero }, tab, page);
}

/** Shows any hero as strong as he can become, by his id in the table. */
export function previewHero(heroId: number): void {
  const hero = UnitDefinition.instance.getHeroMaxLv(heroId);
  hero.id = 1;
  showHero({ vo: hero, fromFlag: true });
}

/** Opens the hero window. `asks` has the server tell what it must know of him. */
export function showHero(shown: HeroShown, tab: HeroTab = 0, page = 0, asks?: () => void): void {
  // What the arrows lead through.
  const { heroList1 } = RoleData.instance;
  const about = () => {
    RoleAllData.instance.shown = shown;
    RoleData.instance.heroList1 = heroList1;
    asks?.();
  };
  openWindow(Constants.UI_ID_ROLE, tab, page, { about });
}
