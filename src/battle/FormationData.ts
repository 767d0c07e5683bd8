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

/** The `act_range` of heroes who strike from afar. They stand behind. */
const RANGED = 2;
/** Places in the order in which they fill, the middle ones first. Places 1 to 5 are in front. */
const FRONT_FIRST = [2, 3, 4, 1, 5, 7, 8, 9, 6, 10];
const BACK_FIRST = [7, 8, 9, 6, 10, 2, 3, 4, 1, 5];

/** The battle for which a team is lined up. Each line-up screen has a plan of its own, see `lineUpFor`. */
export interface Plan {
  type: WarType;
  /** How many heroes may fight, unless the kind of battle says so itself; see `size`. */
  num: number;
  /** The team that is lined up; 1 is the main one. */
  curTeamIdx: number;
}

/**
 * The line-up of the next battle, and the hired troops that the player holds for it. `rules` has what is particular
 * to the kind of battle.
 */
export class FormationData extends Data {
  static get instance(): FormationData {
    return only(FormationData);
  }

  plan: Plan = { type: WarType.TYPE0, num: 0, curTeamIdx: 1 };
  /** Ids of the player's heroes by place, 0 for an empty one. The first is place 1. */
  ids: readonly number[] = [];
  /** Ids of hired troops by place, like `ids`. They are ids of monsters. */
  npcArmy: readonly number[] = [];
  /** Table ids of heroes who have fought already and may not fight again. */
  useHeroIds: readonly number[] = [];
  /**
   * In the realm, by table id of the hero: the city whose defence the hero is in, and when the hero's rest ends, in
   * ms.
   */
  useHeroIds1: Readonly<Record<number, number>> = {};
  tiredHeroIds: Readonly<Record<number, number>> = {};
  /**
   * The line-up's power as the server sends it, only in the realm. If it is 0, the client adds up the power of the
   * heroes.
   */
  myfighting = 0;
  /** For each of several teams: 1 if it has a hero, 0 if it is empty. */
  armyState: number[] = [];
  /** The heroes in a rival's teams, by place. */
  defInfo: readonly (UnitVo | undefined)[] = [];
  /** How many of each troop the player holds. */
  readonly npcNum: Record<string, number> = {};
  /** How an unsaved edit has changed `npcNum`. */
  readonly npcNum1: Record<string, number> = {};

  /** Rises with each change of the line-up. */
  @watched update = 0;
  /** Rises when the server has sent the line-up. */
  @watched update1 = 0;
  /** Rises when the server has saved the line-up. */
  @watched update2 = 0;

  /** Counts the player's changes. An answer to a request from before the last change is out of date. */
  edits = 0;
  /** Whether the server has sent the line-up. Before that nobody can be moved, or the heroes in it would be lost. */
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

  /** How many heroes and hired troops may fight. */
  get most(): number {
    return this.size + (this.rules.troops?.most() ?? 0);
  }

  /** Tells apart the line-ups of one kind of battle, as the server does. */
  get key(): number {
    return this.rules.key?.() ?? (TEAMS.includes(this.type) ? this.curTeamIdx : this.size);
  }

  get places(): number {
    return this.type === WarType.TYPE28 ? 12 : 10;
  }

  /** The heroes by place. They are looked up each time, because the server replaces their records. */
  get army(): (HeroVo | undefined)[] {
    return Array.from({ length: this.places }, (_, i) => this.heroAt(i + 1));
  }

  heroAt(place: number): HeroVo | undefined {
    const id = this.ids[place - 1];
    return id ? (RoleData.instance.getHero(id) ?? undefined) : undefined;
  }

  /** The hero or the hired troop at a place. */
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

  /** How many hired troops are in the line-up. */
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

  /** How many more heroes of the required country must be placed. */
  get missing(): number {
    const quota = this.rules.quota?.();
    if (!quota) return 0;
    const placed = this.getRoleArmy().filter(({ country }) => country === quota.country);
    return Math.max(0, quota.need - placed.length);
  }

  /** Index of the first team without a hero, or -1. */
  get canTeamFight(): number {
    return this.armyState.indexOf(0);
  }

  /** Whether one of the player's heroes has a place. */
  isInTeam(id: number): boolean {
    return id > 0 && this.ids.includes(id);
  }

  /** Whether the hero has no health left, where wounds last. */
  isFallen(hero: HeroVo): boolean {
    const health = this.rules.health?.(hero);
    return !!health && health[0] <= 0;
  }

  /** Whether the hero cannot fight: they have fought already, or have no health left. */
  isSpent(hero: HeroVo): boolean {
    return this.useHeroIds.includes(hero.heroId) || this.isFallen(hero);
  }

  /** Fallen heroes in the line-up. They keep their places until another hero needs them. */
  get fallen(): HeroVo[] {
    return this.getRoleArmy().filter((hero) => this.isFallen(hero));
  }

  private get free(): number {
    return Math.max(0, this.size - this.curCnt + this.fallen.length);
  }

  /** Whether there is a free place, and a hero who could take it. */
  get hasRoom(): boolean {
    return this.free > 0 && this.idle.length > 0;
  }

  /** Heroes who could fight but have no place. */
  private get idle(): HeroVo[] {
    return RoleAllData.instance.getHeros(0).filter((hero) => !this.isInTeam(hero.id) && !this.isSpent(hero));
  }

  /** Empties the line-up before a different one is read. */
  prepare(): void {
    const wanted = `${this.type} ${this.rules.key || TEAMS.includes(this.type) ? this.key : ''}`;
    if (wanted === this.prepared) return;
    this.prepared = wanted;
    this.returnTroops();
    Object.assign(this, { ids: [], npcArmy: [], useHeroIds: [], useHeroIds1: {}, tiredHeroIds: {} });
    Object.assign(this, { myfighting: 0, defInfo: [], isKnown: false });
    this.update++;
  }

  /** Places a hero in the best free place, or takes the hero out. */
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

  /** Takes one hired troop out. */
  removeTroop(id: number): void {
    const place = this.npcArmy.indexOf(id) + 1;
    if (place > 0) this.changePos(place);
  }

  /** Fills the free places with the strongest heroes who may fight. Returns false if there are none. */
  getRoleShangZh(): boolean {
    const able = this.idle.sort(RoleAllData.instance.sort);
    const { missing } = this;
    const country = this.rules.quota?.().country;
    const needed = able.filter((hero) => hero.country === country).slice(0, missing);
    // While too few heroes of the required country are placed, others would only take up room.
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

  /** Takes the fallen heroes out. */
  dropFallen(): void {
    const fallen = this.fallen.map(({ id }) => id);
    if (fallen.length > 0) this.put(this.ids.map((id) => (fallen.includes(id) ? 0 : id)));
  }

  /** Swaps what stands at two places. Without `to`, whoever stands at `from` leaves the line-up. */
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

  /** Adds a troop that the player has just hired, and places it if there is room. */
  hire(id: number): void {
    this.npcNum[id] = (this.npcNum[id] ?? 0) + 1;
    this.addTroop(id);
    this.update++;
  }

  /**
   * Takes over the stock from the server. It still has the troops that an unsaved edit has placed, so they are
   * subtracted.
   */
  keepInReserve(stock: Readonly<Record<string, number>>): void {
    for (const id of Object.keys(this.npcNum)) delete this.npcNum[id];
    Object.assign(this.npcNum, stock);
    for (const [id, change] of Object.entries(this.npcNum1))
      this.npcNum[id] = (this.npcNum[id] ?? 0) + change;
    this.update++;
  }

  /** Puts the troops of an unsaved edit back into stock. */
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
