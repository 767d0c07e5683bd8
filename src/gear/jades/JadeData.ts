import { Data, watched } from '../../core/mvc/Data';
import { getAttributesArray } from '../../core/tables/attributes';
import { initObject } from '../../core/tables/record';
import { only } from '../../core/util/only';
import { RoleData } from '../../heroes/RoleData';
import { HeroJadeDefinition, JadeInfo } from './HeroJadeDefinition';
import type { JadeEntry } from './JadeEvents';

/** The four places for jades on a hero, numbered like `type`. */
export const JADE_SLOTS = [1, 2, 3, 4] as const;

const LEVELS_A_STEP = 10;

/** Lists derived from the player's jades. They are rebuilt after each change. */
interface Overview {
  bag: readonly JadeInfo[];
  /** Worn jades by hero. Each list holds the four places, counted from 0. */
  worn: ReadonlyMap<number, readonly JadeInfo[]>;
  /** The best jade in the bag by "type_hero", where the hero is the table id of the only one that can wear it, or 0. */
  best: ReadonlyMap<string, JadeInfo>;
  /** By quality: how many jades the bag has, and the sum of their `cost_exp`. */
  piles: ReadonlyMap<number, Pile>;
}

interface Pile {
  count: number;
  exp: number;
}

/** The player's jades, and which heroes wear them. */
export class JadeData extends Data {
  static get instance(): JadeData {
    return only(JadeData);
  }

  /** All jades, in the order in which the player got them. */
  readonly jadeInfos: JadeInfo[] = [];
  private overview: Overview | undefined;

  /** The qualities that automatic choosing feeds, counted from "0". The server keeps this setting. */
  saveValue = ['0'];
  /** Whether automatic choosing takes only jades, and no items. */
  isTrue = false;
  /** The experience beyond the highest level in the last feeding. It comes back as items. */
  leftExp = 0;

  /** Rises when jades were gained or lost. */
  @watched Chaangeupdate = 0;
  /** Rises when a jade was fed. */
  @watched effupdate1 = 0;
  /** Rises when a jade gained a star. */
  @watched effupdate2 = 0;
  /** Rises when a jade was put on or taken off. */
  @watched effupdate3 = 0;
  /** Rises with each of the three counters above. */
  @watched noteUpdate = 0;
  /** Rises when a jade was locked or unlocked. */
  @watched suoChange = 0;

  // Changes

  /** Stores new and changed jades. An entry with a `num` of 0 removes the jade. */
  updateJadeInfos(entries: readonly JadeEntry[]): void {
    for (const entry of entries) {
      if (Number(entry?.num) === 0) this.remove([entry.id]);
      if (Number(entry?.num) !== 1) continue;
      const jade = jadeOf(entry);
      if (!jade.jadeVo.id) continue;
      const at = this.jadeInfos.findIndex(({ id }) => id === jade.id);
      if (at < 0) this.jadeInfos.push(jade);
      else this.jadeInfos[at] = jade;
    }
    this.overview = undefined;
  }

  /** Removes jades that were used up. */
  remove(ids: readonly number[]): void {
    for (const gone of ids) {
      const at = this.jadeInfos.findIndex(({ id }) => id === Number(gone));
      if (at >= 0) this.jadeInfos.splice(at, 1);
    }
    this.overview = undefined;
  }

  getJadeSuo(id: number, state: number): void {
    const jade = this.getJade(id);
    if (jade) jade.lockState = state;
  }

  // Queries

  getJade(id: number): JadeInfo | undefined {
    return this.jadeInfos.find((jade) => jade.id === id);
  }

  /** How many other jades of the same kind the player has, including worn and locked ones. */
  getTypeNum({ id, itemId }: JadeInfo): number {
    return this.jadeInfos.filter((jade) => jade.itemId === itemId && jade.id !== id).length;
  }

  private get known(): Overview {
    this.overview ??= overviewOf(this.jadeInfos);
    return this.overview;
  }

  /** The jades in the bag. With `locked` false, without the locked ones. */
  getBagJadeList(locked = true): JadeInfo[] {
    return this.known.bag.filter(({ lockState }) => locked || !lockState);
  }

  /** The jades in the bag that automatic choosing would feed. */
  get pile(): Pile {
    const sum = { count: 0, exp: 0 };
    for (const saved of this.saveValue) {
      const { count = 0, exp = 0 } = this.known.piles.get(Number(saved) + 1) ?? {};
      sum.count += count;
      sum.exp += exp;
    }
    return sum;
  }

  /** The number of jades with this table id in the bag. */
  countSpare(itemId: number): number {
    return this.known.bag.filter((jade) => jade.itemId === itemId).length;
  }

  /** The jades in the four places of a hero. An empty place holds a jade with the id -1. */
  getRoleJadeList(hero: number): readonly JadeInfo[] {
    return this.known.worn.get(hero) ?? NOTHING_WORN;
  }

  /** All jades that a hero could wear in a place, also those of other heroes. The one that it wears now comes first. */
  getOnJades(type: number, hero: number): JadeInfo[] {
    const heroId = RoleData.instance.getHero(hero)?.heroId;
    const fitting = this.jadeInfos.filter(
      ({ jadeVo }) => jadeVo.type === type && (!jadeVo.hero_id || jadeVo.hero_id === heroId),
    );
    const isOwn = ({ belongPid }: JadeInfo) => belongPid === hero;
    return [...fitting.filter(isOwn), ...fitting.filter((jade) => !isOwn(jade))];
  }

  /** The jades in the bag that are better than what a hero wears, at most one for each place. */
  getBetterEquips(hero: number): JadeInfo[] {
    return JADE_SLOTS.flatMap((type) => this.betterFor(hero, type) ?? []);
  }

  /** The jade in the bag that is better than what a hero wears in a place, if there is one. */
  betterFor(hero: number, type: number): JadeInfo | undefined {
    const { best } = this.known;
    const heroId = RoleData.instance.getHero(hero)?.heroId;
    const found = (heroId && best.get(`${type}_${heroId}`)) || best.get(`${type}_0`);
    const worn = this.getRoleJadeList(hero)[type - 1];
    const isBetter = found && (!worn || worn.id < 0 || getBetterJade(worn, found) === found);
    return isBetter ? found : undefined;
  }

  /** Whether the player has enough jades of the same kind for the next star. */
  hasCopies(jade: JadeInfo): boolean {
    return jade.jadeVo.copiesFor(jade.starLv) <= this.getTypeNum(jade);
  }

  /**
   * Whether the jade can gain a star now. It needs other jades of its kind, and a high enough level of the wearer's
   * weapon.
   */
  ifStarup(jade: JadeInfo): boolean {
    return canHaveStar(jade) && isWeaponReady(jade) && this.hasCopies(jade);
  }

  /** The attributes of a kind of jade at this level and with this many stars. */
  getRdmAttr(itemId: number, level: number, star = 0): Record<string, number> {
    const row = HeroJadeDefinition.instance.row(itemId);
    const sums: Record<string, number> = {};
    const add = (effect: string, times: number) => {
      if (times <= 0) return;
      for (const [code, value] of getAttributesArray(effect)) sums[code] = (sums[code] ?? 0) + value * times;
    };
    add(row.effect_1, 1);
    add(row.level_effect_1, level - 1);
    add(row.star_effect, row.hero_id ? star : 0);
    add(row.effect_2, 1);
    add(row.level_effect_2, Math.floor(level / LEVELS_A_STEP));
    return sums;
  }

  /** Puts the best jade first. */
  readonly sort1 = (a: JadeInfo, b: JadeInfo): number =>
    b.quality - a.quality ||
    b.jadeVo.hero_id - a.jadeVo.hero_id ||
    b.jadeVo.type - a.jadeVo.type ||
    b.getZdl() - a.getZdl();
}

/** Four empty places. */
export const NOTHING_WORN: readonly JadeInfo[] = JADE_SLOTS.map(() => new JadeInfo());

/** Whether the jade can have more stars than it has now. */
export const canHaveStar = ({ jadeVo, starLv }: JadeInfo): boolean =>
  jadeVo.hero_id > 0 && starLv < jadeVo.star_max;

/** Whether the level of the wearer's famed weapon allows one more star. */
export const isWeaponReady = ({ belongPid, starLv }: JadeInfo): boolean =>
  belongPid > 0 && (RoleData.instance.getHero(belongPid)?.outfitLevel ?? 0) > starLv;

/** Makes a record of a jade from the server's entry and the row of the table. */
export function jadeOf(entry: JadeEntry): JadeInfo {
  const jade = HeroJadeDefinition.instance.getVo1(Number(entry.itemId));
  initObject(jade, entry);
  jade.id = Number(entry.id);
  jade.belongPid = Number(entry.belongPid ?? 0);
  jade.lockState = Number(entry.lockState ?? 0);
  jade.rdmAttr = JadeData.instance.getRdmAttr(jade.itemId, jade.level, jade.starLv);
  return jade;
}

/** The better of two jades, or the first if they are equal. Jades for one hero are better than those for any hero. */
function getBetterJade(a: JadeInfo, b: JadeInfo): JadeInfo {
  const difference =
    a.jadeVo.hero_id - b.jadeVo.hero_id ||
    a.quality - b.quality ||
    a.level - b.level ||
    a.starLv - b.starLv ||
    a.getZdl() - b.getZdl();
  return difference >= 0 ? a : b;
}

/** Sorts worn jades into the four places, counted from 0. */
export function placesOf(worn: readonly JadeInfo[]): JadeInfo[] {
  return NOTHING_WORN.map((none, i) => worn.find(({ jadeVo }) => jadeVo.type === i + 1) ?? none);
}

function overviewOf(jades: readonly JadeInfo[]): Overview {
  const bag = jades.filter(({ belongPid }) => belongPid <= 0);
  const wearers = new Set(jades.flatMap(({ belongPid }) => (belongPid > 0 ? belongPid : [])));
  const worn = new Map(
    [...wearers].map((hero) => [hero, placesOf(jades.filter(({ belongPid }) => belongPid === hero))]),
  );
  const best = new Map<string, JadeInfo>();
  const piles = new Map<number, Pile>();
  for (const jade of bag) {
    const pile = piles.get(jade.quality) ?? { count: 0, exp: 0 };
    piles.set(jade.quality, { count: pile.count + 1, exp: pile.exp + jade.jadeVo.cost_exp });
    const key = `${jade.jadeVo.type}_${jade.jadeVo.hero_id}`;
    const known = best.get(key);
    best.set(key, known ? getBetterJade(known, jade) : jade);
  }
  return { bag, worn, best, piles };
}
