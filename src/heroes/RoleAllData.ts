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

/** Places with a red dot for a single hero: the tabs of the hero window, and the button for bonds. */
type HeroDot = HeroTab | 'bonds';

const GATES = {
  [HeroTab.level]: Fun.heroes,
  [HeroTab.equipment]: Fun.equipment,
  [HeroTab.weapon]: Fun.weaponPage,
  [HeroTab.lifeStars]: Fun.lifeStars,
  bonds: Fun.bonds,
};
const DOTS = [HeroTab.level, HeroTab.equipment, HeroTab.weapon, HeroTab.lifeStars, 'bonds'] as const;

/** Whether something about a hero can be improved now. */
type HeroRule = (hero: HeroVo) => boolean;

declare module '../core/features' {
  interface Feature {
    /**
     * Rules that light the red dots of the player's heroes. A dot lights only while its function is open, and lights the
     * hero's card as well. A rule that depends on the player's choice of heroes with red dots asks `getBol1` itself.
     * The rules run for all heroes at once, so they must only read what is in memory.
     */
    heroDots?: readonly (readonly [at: HeroDot, waits: HeroRule])[];
  }
}

const holds = (rules: HeroRule[], hero: HeroVo): boolean => rules.some((waits) => waits(hero));

type Order = (a: HeroVo, b: HeroVo) => number;

/** What the hero window shows. `vo` changes when the player turns to another hero. */
export interface HeroShown {
  vo?: HeroVo;
  /** Whether to show the hero at its best, even if the player does not own it. */
  fromFlag?: boolean;
  /** The player whose profile the hero was opened from. "Back" returns there. */
  owner?: SingleRole | undefined;
}

/** What the hero grids and the hero window share: the filter, the order, and the hero that is shown. */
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
  /** Where the hero that the tutorial points at lies on the screen. */
  posList: number[] = [];
  /**
   * Attack, defence and health that the level page showed last. When empty, the page shows new values without
   * counting up.
   */
  danqArr: [name: string, value: number][] = [];
  /** Attack, defence and health before a breakthrough. Empty for any other change. */
  heroXXList: number[] = [];

  @watched upChange = 0;

  readonly sort: Order = (a, b) =>
    b.fighting - a.fighting || b.quality - a.quality || b.star - a.star || a.heroId - b.heroId;
  readonly sort1: Order = (a, b) =>
    b.quality - a.quality || b.fighting - a.fighting || b.star - a.star || a.heroId - b.heroId;
  readonly sort2: Order = (a, b) =>
    b.star - a.star || b.fighting - a.fighting || b.quality - a.quality || a.heroId - b.heroId;

  /** The order that the player chose for the grids. */
  get order(): Order {
    return [this.sort, this.sort1, this.sort2][this.sortId] ?? this.sort;
  }

  /** Whether the player has chosen this hero for red dots. */
  getBol1(hero: HeroVo): boolean {
    return hero.level >= this.heroLv && this.qualityList.includes(hero.quality);
  }

  /** The player's heroes of a country; 0 for all countries. */
  getHeros(country: number): HeroVo[] {
    const { heroList } = RoleData.instance;
    return country === 0 ? [...heroList] : heroList.filter((hero) => hero.country === country);
  }

  /** The player's heroes of a country; with a `mode` other than 0, those of all other countries. */
  getHeros1(country: number, mode = 0): HeroVo[] {
    return RoleData.instance.heroList.filter((hero) => (hero.country === country) === (mode === 0));
  }

  /** Whether the player owns the hero with this table id. */
  getBol(hero: { heroId: number }): boolean {
    return RoleData.instance.getHeroByHeroId(hero.heroId) !== null;
  }

  /** The number of heroes that can be collected. */
  getNum(): number {
    return UnitDefinition.instance.getHeroList().filter((hero) => hero.sort > 0).length;
  }

  /** Lets the arrows of the hero window follow the order in which the grid lists the heroes. */
  browse(): void {
    RoleData.instance.heroList1 = this.getHeros(this.countryId).sort(this.order);
  }

  /** The previous (1) or next (2) hero in the hero window. At either end it is the hero itself. */
  getHero(hero: HeroVo, direction: 1 | 2): HeroVo {
    const { heroList1 } = RoleData.instance;
    const at = heroList1.findIndex(({ id }) => id === hero.id);
    const next = at >= 0 && heroList1[at + (direction === 1 ? -1 : 1)];
    // `heroList1` may hold outdated records, because the server replaces them.
    return (next && RoleData.instance.getHero(next.id)) || hero;
  }

  get displayType(): HeroView {
    const { fromFlag, owner } = this.shown;
    if (fromFlag) return HeroView.preview;
    return owner && Number(owner.pid) !== Number(RoleData.instance.pid) ? HeroView.foreign : HeroView.own;
  }

  // Red dots of heroes

  /** Whether anything about the hero can be improved, and the player has chosen it for red dots. */
  setNote(hero: HeroVo): boolean {
    return this.getBol1(hero) && holds(this.rulesAt(...DOTS), hero);
  }

  /** The dot of the level tab, which leads to the bonds as well. */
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

  /** Whether any hero has a red dot. */
  setNote5(): boolean {
    const rules = this.rulesAt(...DOTS);
    return RoleData.instance.heroList.some((hero) => this.getBol1(hero) && holds(rules, hero));
  }

  setNote6(hero: HeroVo): boolean {
    return holds(this.rulesAt('bonds'), hero);
  }

  /** The rules of the given places, without those whose function is not open yet. */
  private rulesAt(...places: HeroDot[]): HeroRule[] {
    const open = places.filter((place) => FunVo.isOpen(GATES[place]));
    return offered('heroDots').flatMap(([place, waits]) => (open.includes(place) ? waits : []));
  }

  /** Writes power for the bitmap fonts: "d" is the separator between groups of three digits. */
  getZdl(power: number, short = false): string {
    if (short) return getNumberStr(power, true);
    return String(Math.floor(power)).replace(/\B(?=(\d{3})+$)/g, 'd');
  }
}
