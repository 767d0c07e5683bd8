import { EquipDefinition, type EquipVo } from '../../bag/equipment/EquipDefinition';
import { Data, watched } from '../../core/mvc/Data';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import type { UnitVo } from '../../core/tables/UnitVo';
import { only } from '../../core/util/only';

/** Pieces of equipment that the compendium shows as one group. */
export interface EquipGroup {
  /** The equipment set that they make; 0 for none. */
  suit: number;
  equipment: EquipVo[];
}

/** A skill that several heroes share. */
export interface SharedSkill {
  skill: number;
  heroes: UnitVo[];
}

/** What there is to collect, and what the player has collected. */
export class TuJianData extends Data {
  static get instance(): TuJianData {
    return only(TuJianData);
  }

  /** Table ids of the collected heroes and equipment; undefined until the server has sent them. */
  heroList: readonly number[] | undefined;
  equipList: readonly number[] | undefined;

  /** `update` rises when the server has sent the heroes, `useupdate` when it has sent the equipment. */
  @watched update = 0;
  @watched useupdate = 0;

  getHeroBol(heroId: number): boolean {
    return !!this.heroList?.includes(heroId);
  }

  getEquipBol(itemId: number): boolean {
    return !!this.equipList?.includes(itemId);
  }

  /** How many heroes are collected, of how many. */
  get heroCount(): [collected: number, all: number] {
    const all = UnitDefinition.instance.getHeroList();
    return [all.filter(({ heroId }) => this.getHeroBol(heroId)).length, all.length];
  }

  get equipCount(): [collected: number, all: number] {
    const all = listedEquipment();
    return [all.filter(({ itemId }) => this.getEquipBol(itemId)).length, all.length];
  }

  /** The heroes of a quality, from one country, or from all for 0. */
  getHero(quality: number, country: number): UnitVo[] {
    return UnitDefinition.instance
      .getHeroList()
      .filter((hero) => hero.sort > 0 && hero.quality === quality && (!country || hero.country === country))
      .sort((a, b) => b.sort - a.sort || a.heroId - b.heroId);
  }

  /** The shared skills of heroes of a quality. Those of three heroes come first. */
  getHeroSkill(quality: number): SharedSkill[] {
    const table = UnitDefinition.instance;
    const skills: SharedSkill[] = [];
    for (const hero of table.getHeroList()) {
      if (hero.sort <= 0 || hero.quality !== quality) continue;
      const partners = hero.comb_hero_id.split(';').slice(0, 2);
      const heroes = [hero, ...partners.flatMap((id) => table.list[id] ?? [])];
      if (skills.some((known) => known.heroes.some((one) => heroes.includes(one)))) continue;
      for (const { skill_comb: skill } of heroes) if (skill > 0) skills.push({ skill, heroes });
    }
    return skills.sort((a, b) => b.heroes.length - a.heroes.length || a.skill - b.skill);
  }

  /** The equipment for one kind of heroes, or for all with 0. The newest groups come first. */
  getEquip(mold: number): EquipGroup[] {
    const groups = new Map<number, EquipVo[]>();
    for (const piece of listedEquipment()) {
      if (mold && piece.mold !== mold) continue;
      const group = groups.get(piece.client_group);
      if (group) group.push(piece);
      else groups.set(piece.client_group, [piece]);
    }
    return [...groups.values()]
      .reverse()
      .map((equipment) => ({ suit: Math.max(0, equipment[0]?.suit_id ?? 0), equipment }));
  }
}

const listedEquipment = () =>
  EquipDefinition.instance.getEquipList().filter(({ client_group }) => client_group > 0);
