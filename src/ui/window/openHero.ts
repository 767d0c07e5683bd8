import { Constants } from '../../core/Constants';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import type { HeroVo } from '../../heroes/HeroVo';
import { type HeroShown, RoleAllData } from '../../heroes/RoleAllData';
import { type HeroTab, RoleData } from '../../heroes/RoleData';
import { openWindow } from './openWindow';

/** Opens one of the player's heroes. The window's arrows lead through the heroes that the last grid listed. */
export function openHero(hero: HeroVo, tab: HeroTab = 0, page = 0): void {
  RoleAllData.instance.browse();
  showHero({ vo: hero }, tab, page);
}

/** Shows any hero at its best. `heroId` is the hero's id in the table. */
export function previewHero(heroId: number): void {
  const hero = UnitDefinition.instance.getHeroMaxLv(heroId);
  hero.id = 1;
  showHero({ vo: hero, fromFlag: true });
}

/** Opens the hero window. `asks` requests from the server what the window must know of the hero. */
export function showHero(shown: HeroShown, tab: HeroTab = 0, page = 0, asks?: () => void): void {
  // The heroes through which the window's arrows lead.
  const { heroList1 } = RoleData.instance;
  const about = () => {
    RoleAllData.instance.shown = shown;
    RoleData.instance.heroList1 = heroList1;
    asks?.();
  };
  openWindow(Constants.UI_ID_ROLE, tab, page, { about });
}
