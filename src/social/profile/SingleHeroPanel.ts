/*
 * Lists the heroes of the player whose `pid` is set in `SingleRoleData`, and opens the hero
 * screens on a tap. The player's own heroes come from `RoleData`, those of others from the base
 * data the server has sent. The list is rebuilt when the page is created and when `told` or
 * `update` rises.
 */
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { initObject } from '../../core/tables/record';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { closest, type Parts } from '../../engine';
import { RoleAllRender } from '../../heroes/cards/RoleAllRender';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { HeroTab, RoleData } from '../../heroes/RoleData';
import { UIComponent } from '../../ui/managers/UIComponent';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { showHero } from '../../ui/window/openHero';
import { SingleRoleData } from './SingleRoleData';
import { SingleRoleEquipEvent, SingleRoleJadeEvent } from './SingleRoleEvents';
import { SingleHeroPanelSkin } from './skins';

export interface SingleHeroPanel extends Parts<typeof SingleHeroPanelSkin> {}

/** A player's heroes. A tap opens the hero screens. Those of other players can only be looked at. */
export class SingleHeroPanel extends UIComponent {
  static override readonly skin = SingleHeroPanelSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = RoleAllRender;
    onRecordTap(this.list, this.look, this);
    hear(this, SingleRoleData.instance, ['told', 'update'], this.showHeroes);
  }

  override create(): void {
    this.bar.scrollV = 0;
    this.showHeroes();
  }

  private showHeroes(): void {
    const { pid } = SingleRoleData.instance;
    const isOwn = pid === Number(RoleData.instance.pid);
    // `sort` works in place, so the own list is copied first to keep the order in `RoleData`.
    // `heroesOf` builds a new array anyway.
    const heroes = isOwn ? [...RoleData.instance.heroList] : heroesOf(pid);
    showRecords(this.list, heroes.sort(RoleAllData.instance.sort), this.none);
  }

  private look(hero: HeroVo): void {
    // Both are read at the tap, so the later requests still name this player if another profile
    // has been chosen since.
    const { pid, fristVo } = SingleRoleData.instance;
    const card = closest(this, Popup);
    card?.detach();
    // On the hero screens, the player can browse from one of their own heroes to the next.
    RoleAllData.instance.countryId = 0;
    RoleAllData.instance.browse();
    showHero({ vo: hero, owner: fristVo }, HeroTab.level, 0, () => {
      // The last hero's gear goes first, so it isn't taken for this hero's while the two requests
      // are under way.
      SingleRoleData.instance.undress(hero.id);
      for (const event of [SingleRoleEquipEvent, SingleRoleJadeEvent])
        dispatch(new event({ heroPid: hero.id, pid }));
    });
  }
}

/** Another player's heroes, as far as the client knows them. */
function heroesOf(pid: number): HeroVo[] {
  // A player without base data gives an empty list, which is filled once `told` rises. `heroId`
  // finds the hero in the tables, and `known` then supplies this player's own values, such as
  // level and star.
  return (SingleRoleData.instance.getsingle(pid).baseHeroes ?? []).map((known) => {
    const hero = UnitDefinition.instance.getHero(known.heroId);
    initObject(hero, known);
    return hero;
  });
}
