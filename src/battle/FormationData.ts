import { Data, watched } from '../core/mvc/Data';
import { panel } from '../core/panels';
import { UnitDefinition } from '../core/tables/UnitDefinition';
import type { UnitVo } from '../core/tables/UnitVo';
import { only } from '../core/util/only';
import type { HeroVo } from '../heroes/HeroVo';
import { RoleAllData } from '../heroes/RoleAllData';
import { RoleData } from '../heroes/RoleData';
import { battleKind, type TeamRules } from './BattleKindVo';
import { TEAMS, WarType } from './WarType';

const FULL = 100243;
const TROOPS_FULL = 100359;

/** Who strikes from afar stands behind. */
const RANGED = 2;
/** The places in the order in which they fill: the middle first. 1 to 5 are in front. */
const FRONT_FIRST = [2, 3, 4, 1, 5, 7, 8, 9, 6, 10];
const BACK_FIRST = [7, 8, 9, 6, 10, 2, 3, 4, 1, 5];

/** What a team is lined up for. Each screen that lines one up has a record of its own, see `lineUpFor`. */
export interface Plan {
  type: WarType;
  /** How many heroes the battle allows, where its kind does not say; see `size`. */
  num: number;
  /** The team that is lined up; 1 is the main one. */
  curTeamIdx: number;
}

/**
 * Who fights where in the battle that is prepared, and the troops that the player holds for it. What is particular
 * to the battle's kind are its `rules`, see `TeamRules`.
 */
export class FormationData extends Data {
  static get instance(): FormationData {
    return only(FormationData);
  }

  plan: Plan = { type: WarType.TYPE0, num: 0, curTeamIdx: 1 };
  /** Who stands where: ids of the player's heroes by place, 0 where nobody stands. The first is place 1. */
  ids: readonly number[] = [];
  /** The same for hired troops: ids of monsters. */
  npcArmy: readonly number[] = [];
  /** Heroes of the tables who have fought already and may not again. */
  useHeroIds: readonly number[] = [];
  /** In the realm: in which city's defence a hero of the tables stands, and until when he must rest, in ms. */
  useHeroIds1: Readonly<Record<number, number>> = {};
  tiredHeroIds: Readonly<Record<number, number>> = {};
  /** There the server says how strong the line-up is. */
  myfighting = 0;
  /** For each of several teams whether it has anybody. */
  armyState: number[] = [];
  /** Whom the teams of a rival consist of, by place. */
  defInfo: readonly (UnitVo | undefined)[] = [];
  /** How many of each troop the player holds. */
  readonly npcNum: Record<string, number> = {};
  /** What an edit that is not saved yet has changed of them. */
  readonly npcNum1: Record<string, number> = {};

  /** Rises with each change of the line-up. */
  @watched update = 0;
  /** Rises when the server has told of it. */
  @watched update1 = 0;
  /** Rises when the server has taken it. */
  @watched update2 = 0;

  /** The player's own changes: what the server tells of the time before them is out of date. */
  edits = 0;
  /** The server has told who stands here. Before that nobody can be moved, or the others would be lost. */
  isKnown = false;
  private prepared = '';

  get type(): WarType {
    return this.plan.type;
  }

  get num(): number {
    return this.plan.num;
  }

  get curTeamIdx(): number {
    return this.plan.curTeamIdx;
  }

  get rules(): TeamRules {
    return battleKind(this.type).team ?? {};
  }

  /** How many heroes may fight. */
  get size(): number {
    return this.rules.size?.() ?? this.num;
  }

  /** How many may fight with the hired troops. */
  get most(): number {
    return this.size + (this.rules.troops?.most() ?? 0);
  }

  /** Which line-up of its kind it is, as the server tells them apart. */
  get key(): number {
    return this.rules.key?.() ?? (TEAMS.includes(this.type) ? this.curTeamIdx : this.size);
  }

  get places(): number {
    return this.type === WarType.TYPE28 ? 12 : 10;
  }

  /** The heroes by place. The server replaces their records, so they are looked up. */
  get army(): (HeroVo | undefined)[] {
    return Array.from({ length: this.places }, (_, i) => this.heroAt(i + 1));
  }

  heroAt(place: number): HeroVo | undefined {
    const id = this.ids[place - 1];
    return id ? (RoleData.instance.getHero(id) ?? undefined) : undefined;
  }

  /** Whoever stands there, a hero or a hired troop. */
  unitAt(place: number): UnitVo | undefined {
    const troop = this.npcArmy[place - 1];
    return troop ? UnitDefinition.instance.getMonster(troop) : this.heroAt(place);
  }

  /** The heroes in the line-up, from the first place to the last. */
  getRoleArmy(): HeroVo[] {
    return this.army.filter((hero) => hero !== undefined);
  }

  get curCnt(): number {
    return this.getRoleArmy().length;
  }

  /** The hired troops in it. */
  get curCnt1(): number {
    return this.npcArmy.filter((id) => id > 0).length;
  }

  get zdl(): number {
    if (this.myfighting) return this.myfighting;
    const power = this.rules.troops?.power ?? (() => 0);
    return [
      ...this.getRoleArmy().map(({ fighting }) => fighting),
      ...this.npcArmy.map((id) => id && power(id)),
    ]
      .map((one) => Math.max(0, one || 0))
      .reduce((sum, one) => sum + one, 0);
  }

  /** How many more heroes of the country that the battle asks for must be placed. */
  get missing(): number {
    const quota = this.rules.quota?.();
    if (!quota) return 0;
    const placed = this.getRoleArmy().filter(({ country }) => country === quota.country);
    return Math.max(0, quota.need - placed.length);
  }

  /** The first of several teams that has nobody, or -1. */
  get canTeamFight(): number {
    return this.armyState.indexOf(0);
  }

  /** Whether one of the player's heroes has a place. */
  isInTeam(id: number): boolean {
    return id > 0 && this.ids.includes(id);
  }

  /** He is too badly wounded. */
  isFallen(hero: HeroVo): boolean {
    const health = this.rules.health?.(hero);
    return !!health && health[0] <= 0;
  }

  /** He has fought already, or is too badly wounded. */
  isSpent(hero: HeroVo): boolean {
    return this.useHeroIds.includes(hero.heroId) || this.isFallen(hero);
  }

  /** The fallen in the line-up. They keep their places until somebody needs them. */
  get fallen(): HeroVo[] {
    return this.getRoleArmy().filter((hero) => this.isFallen(hero));
  }

  private get free(): number {
    return Math.max(0, this.size - this.curCnt + this.fallen.length);
  }

  /** There is room for a hero who could still fight. */
  get hasRoom(): boolean {
    return this.free > 0 && this.idle.length > 0;
  }

  /** Who could fight and has no place. */
  private get idle(): HeroVo[] {
    return RoleAllData.instance.getHeros(0).filter((hero) => !this.isInTeam(hero.id) && !this.isSpent(hero));
  }

  /** Another line-up than the last one is asked for: nothing of that shows. */
  prepare(): void {
    const wanted = `${this.type} ${this.rules.key || TEAMS.includes(this.type) ? this.key : ''}`;
    if (wanted === this.prepared) return;
    this.prepared = wanted;
    this.returnTroops();
    Object.assign(this, { ids: [], npcArmy: [], useHeroIds: [], useHeroIds1: {}, tiredHeroIds: {} });
    Object.assign(this, { myfighting: 0, defInfo: [], isKnown: false });
    this.update++;
  }

  /** Places a hero where he fights best, or takes him out. */
  addTeam(id: number): void {
    const hero = RoleData.instance.getHero(id);
    if (this.isInTeam(id)) this.put(this.ids.map((other) => (other === id ? 0 : other)));
    else if (this.free === 0) panel('ErrorCode')?.addCode(FULL);
    else if (hero) this.put(this.with([hero]));
  }

  /** Places one of the hired troops that the player holds. */
  addTroop(id: number): void {
    if (this.curCnt1 >= this.most - this.size) {
      panel('ErrorCode')?.addCode(TROOPS_FULL);
      return;
    }
    const place = this.freePlace(UnitDefinition.instance.getMonster(id), this.ids);
    if (!place || !this.isKnown) return;
    this.keepTroop(id, -1);
    this.put(this.ids, this.changed(this.npcArmy, { [place]: id }));
  }

  /** Takes one of them out. */
  removeTroop(id: number): void {
    const place = this.npcArmy.indexOf(id) + 1;
    if (place > 0) this.changePos(place);
  }

  /** Fills the free places with the strongest who may fight. Says whether there were any. */
  getRoleShangZh(): boolean {
    const able = this.idle.sort(RoleAllData.instance.sort);
    const { missing } = this;
    const country = this.rules.quota?.().country;
    const needed = able.filter((hero) => hero.country === country).slice(0, missing);
    // Others are of no use while those that the battle asks for are too few.
    const others = needed.length < missing ? [] : able.filter((hero) => !needed.includes(hero));
    const chosen = [...needed, ...others].slice(0, this.free);
    if (chosen.length === 0 || !this.isKnown) return false;
    this.put(this.with(chosen));
    return true;
  }

  /** Takes all heroes out. */
  getRoleXiaZh(): void {
    this.put([]);
  }

  /** Takes the fallen out. */
  dropFallen(): void {
    const fallen = this.fallen.map(({ id }) => id);
    if (fallen.length > 0) this.put(this.ids.map((id) => (fallen.includes(id) ? 0 : id)));
  }

  /** Moves whoever stands at a place to another one, from where he who stood there takes his; without one he leaves. */
  changePos(from: number, to?: number): void {
    const moved = (line: readonly number[]) => {
      const [one = 0, other = 0] = [line[from - 1], to && line[to - 1]];
      return this.changed(line, to ? { [from]: other, [to]: one } : { [from]: 0 });
    };
    const troop = this.npcArmy[from - 1];
    if (troop && !to && this.isKnown) this.keepTroop(troop, 1);
    this.put(moved(this.ids), moved(this.npcArmy));
  }

  private changed(line: readonly number[], by: Readonly<Record<number, number>>): number[] {
    return Array.from({ length: this.places }, (_, i) => by[i + 1] ?? line[i] ?? 0);
  }

  private keepTroop(id: number, by: number): void {
    for (const held of [this.npcNum, this.npcNum1]) held[id] = (held[id] ?? 0) + by;
  }

  /** The player has hired one more: it takes its place at once, if there is one. */
  hire(id: number): void {
    this.npcNum[id] = (this.npcNum[id] ?? 0) + 1;
    this.addTroop(id);
    this.update++;
  }

  /** The server tells what is in stock. It does not know yet whom an edit has placed. */
  keepInReserve(stock: Readonly<Record<string, number>>): void {
    for (const id of Object.keys(this.npcNum)) delete this.npcNum[id];
    Object.assign(this.npcNum, stock);
    for (const [id, change] of Object.entries(this.npcNum1))
      this.npcNum[id] = (this.npcNum[id] ?? 0) + change;
    this.update++;
  }

  /** An edit is given up: its troops are in stock again. */
  returnTroops(): void {
    for (const [id, change] of Object.entries(this.npcNum1)) {
      this.npcNum[id] = (this.npcNum[id] ?? 0) - change;
      delete this.npcNum1[id];
    }
  }

  private with(heroes: HeroVo[]): number[] {
    const ids = this.army.map((hero) => hero?.id ?? 0);
    const fallen = this.fallen.map(({ id }) => id);
    for (const hero of heroes) {
      const isFull = ids.filter(Boolean).length >= this.size;
      if (isFull && fallen.length > 0) ids[ids.indexOf(fallen.shift()!)] = 0;
      const place = this.freePlace(hero, ids);
      if (place) ids[place - 1] = hero.id;
    }
    return ids;
  }

  private freePlace({ act_range }: UnitVo, ids: readonly number[]): number | undefined {
    const order = this.rules.order?.() ?? (act_range === RANGED ? BACK_FIRST : FRONT_FIRST);
    return order.find((place) => !ids[place - 1] && !this.npcArmy[place - 1]);
  }

  private put(ids: readonly number[], npcArmy = this.npcArmy): void {
    if (!this.isKnown) return;
    Object.assign(this, { ids, npcArmy, myfighting: 0 });
    this.edits++;
    this.update++;
  }
}
