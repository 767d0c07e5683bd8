import { offered } from '../core/features';
import { Data, watched } from '../core/mvc/Data';
import { Fun } from '../core/tables/Fun';
import { FunVo } from '../core/tables/FunVo';
import { UnitDefinition } from '../core/tables/UnitDefinition';
import { getNumberStr } from '../core/util/numbers';
import { only } from '../core/util/only';
import type { SingleRole } from '../social/profile/SingleRoleData';
import type { HeroVo } from './HeroVo';
import { HeroTab, HeroView, RoleData } from './RoleData';

/** What has a red dot of a hero's own: the tabs, and the button for his bonds. */
type HeroDot = HeroTab | 'bonds';

const GATES = {
  [HeroTab.level]: Fun.heroes,
  [HeroTab.equipment]: Fun.equipment,
  [HeroTab.weapon]: Fun.weaponPage,
  [HeroTab.lifeStars]: Fun.lifeStars,
  bonds: Fun.bonds,
};
const DOTS = [HeroTab.level, HeroTab.equipment, HeroTab.weapon, HeroTab.lifeStars, 'bonds'] as const;

/** Whether something of a hero can be improved now. */
type HeroRule = (hero: HeroVo) => boolean;

declare module '../core/features' {
  interface Feature {
    /**
     * What lights the red dots of the player's heroes, while the function behind is open. All of them light the
     * hero's card as well. A rule that only holds for the heroes that the player wants to hear of
     * asks `getBol1` itself. They run for all heroes at once, so they only read what is in memory.
     */
    heroDots?: readonly (readonly [at: HeroDot, waits: HeroRule])[];
  }
}

const holds = (rules: HeroRule[], hero: HeroVo): boolean => rules.some((waits) => waits(hero));

type Order = (a: HeroVo, b: HeroVo) => number;

/** What the hero window shows: the record changes with the hero to whom the player turns. */
export interface HeroShown {
  vo?: HeroVo;
  /** He is one that the player may not own, at his best. */
  fromFlag?: boolean;
  /** Whose card the way back leads to. */
  owner?: SingleRole | undefined;
}

/** What the hero grids and the hero screens share: filter, order, and the hero that is looked at. */
export class RoleAllData extends Data {
  static get instance(): RoleAllData {
    return only(RoleAllData);
  }

  /** 0: all countries. */
  countryId = 0;
  /** 0 by power, 1 by quality, 2 by stars. */
  sortId = 0;
  shown: HeroShown = {};
  get vo(): HeroVo | undefined {
    return this.shown.vo;
  }
  /** Which heroes get red dots: their qualities, and the lowest level. */
  qualityList: number[] = [];
  heroLv = 1;
  /** Where the tutorial's hero lies on the screen. */
  posList: number[] = [];
  /** Attack, defence and health as the level page counts them up; empty when it is to show them at once. */
  danqArr: [name: string, value: number][] = [];
  /** The same as they were before a break-through, while it is told. */
  heroXXList: number[] = [];

  @watched upChange = 0;

  readonly sort: Order = (a, b) =>
    b.fighting - a.fighting || b.quality - a.quality || b.star - a.star || a.heroId - b.heroId;
  readonly sort1: Order = (a, b) =>
    b.quality - a.quality || b.fighting - a.fighting || b.star - a.star || a.heroId - b.heroId;
  readonly sort2: Order = (a, b) =>
    b.star - a.star || b.fighting - a.fighting || b.quality - a.quality || a.heroId - b.heroId;

  /** How the grids are ordered just now. */
  get order(): Order {
    return [this.sort, this.sort1, this.sort2][this.sortId] ?? this.sort;
  }

  /** Whether a hero is one of those that get red dots. */
  getBol1(hero: HeroVo): boolean {
    return hero.level >= this.heroLv && this.qualityList.includes(hero.quality);
  }

  /** The owned heroes of a country; of all for 0. */
  getHeros(country: number): HeroVo[] {
    const { heroList } = RoleData.instance;
    return country === 0 ? [...heroList] : heroList.filter((hero) => hero.country === country);
  }

  /** The heroes of a country, or with a mode those of all others. */
  getHeros1(country: number, mode = 0): HeroVo[] {
    return RoleData.instance.heroList.filter((hero) => (hero.country === country) === (mode === 0));
  }

  /** Whether the player owns the hero of a table row. */
  getBol(hero: { heroId: number }): boolean {
    return RoleData.instance.getHeroByHeroId(hero.heroId) !== null;
  }

  /** How many heroes there are to collect. */
  getNum(): number {
    return UnitDefinition.instance.getHeroList().filter((hero) => hero.sort > 0).length;
  }

  /** From now on the hero screen turns its pages as the grid lists its heroes. */
  browse(): void {
    RoleData.instance.heroList1 = this.getHeros(this.countryId).sort(this.order);
  }

  /** The previous (1) or next (2) hero in the order of the hero screen; at either end the hero itself. */
  getHero(hero: HeroVo, direction: 1 | 2): HeroVo {
    const { heroList1 } = RoleData.instance;
    const at = heroList1.findIndex(({ id }) => id === hero.id);
    const next = at >= 0 && heroList1[at + (direction === 1 ? -1 : 1)];
    // The server replaces records, and the list keeps those of the moment when it was made.
    return (next && RoleData.instance.getHero(next.id)) || hero;
  }

  get displayType(): HeroView {
    const { fromFlag, owner } = this.shown;
    if (fromFlag) return HeroView.preview;
    return owner && Number(owner.pid) !== Number(RoleData.instance.pid) ? HeroView.foreign : HeroView.own;
  }

  // Red dots of heroes

  /** Whether anything of a hero can be improved, and the player wants to hear of it. */
  setNote(hero: HeroVo): boolean {
    return this.getBol1(hero) && holds(this.rulesAt(...DOTS), hero);
  }

  /** The tab for levels, which leads to the bonds as well. */
  setNote1(hero: HeroVo): boolean {
    return holds(this.rulesAt(HeroTab.level, 'bonds'), hero);
  }

  setNote2(hero: HeroVo): boolean {
    return holds(this.rulesAt(HeroTab.equipment), hero);
  }

  setNote3(hero: HeroVo): boolean {
    return holds(this.rulesAt(HeroTab.weapon), hero);
  }

  setNote4(hero: HeroVo): boolean {
    return holds(this.rulesAt(HeroTab.lifeStars), hero);
  }

  /** Whether any hero has a dot. */
  setNote5(): boolean {
    const rules = this.rulesAt(...DOTS);
    return RoleData.instance.heroList.some((hero) => this.getBol1(hero) && holds(rules, hero));
  }

  setNote6(hero: HeroVo): boolean {
    return holds(this.rulesAt('bonds'), hero);
  }

  /** The rules of those places that are open. */
  private rulesAt(...places: HeroDot[]): HeroRule[] {
    const open = places.filter((place) => FunVo.isOpen(GATES[place]));
    return offered('heroDots').flatMap(([place, waits]) => (open.includes(place) ? waits : []));
  }

  /** Power for the bitmap fonts: "d" stands for the mark before every three digits. */
  getZdl(power: number, short = false): string {
    if (short) return getNumberStr(power, true);
    return String(Math.floor(power)).replace(/\B(?=(\d{3})+$)/g, 'd');
  }
}
