import { Constants } from '../../core/Constants';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { type HeroTab, RoleData } from '../../heroes/RoleData';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { openWindow } from './openWindow';

/** Opens one of the player's heroes. The arrows lead to the others as the last grid of heroes listed them. */
export function openHero(hero: HeroVo, tab: HeroTab = 0): void {
  RoleData.instance.fromFlag = false;
  SingleRoleData.instance.singleBol = false;
  RoleAllData.instance.vo = hero;
  RoleAllData.instance.browse();
  openWindow(Constants.UI_ID_ROLE, tab);
}

/** Shows any hero as strong as he can become, by his id in the table. */
export function previewHero(heroId: number): void {
  const hero = UnitDefinition.instance.getHeroMaxLv(heroId);
  hero.id = 1;
  RoleData.instance.fromFlag = true;
  RoleAllData.instance.vo = hero;
  openWindow(Constants.UI_ID_ROLE);
}
