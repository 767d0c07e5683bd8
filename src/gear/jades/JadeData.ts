import { Data, watched } from '../../core/mvc/Data';
import { getAttributesArray } from '../../core/tables/attributes';
import { initObject } from '../../core/tables/record';
import { only } from '../../core/util/only';
import { RoleData } from '../../heroes/RoleData';
import { HeroJadeDefinition, JadeInfo } from './HeroJadeDefinition';
import type { JadeEntry } from './JadeEvents';

/** A hero's four places, as `type` counts them. */
export const JADE_SLOTS = [1, 2, 3, 4] as const;

const LEVELS_A_STEP = 10;

/** What follows from the player's jades, worked out once after each change. */
interface Overview {
  bag: readonly JadeInfo[];
  /** By hero, then by place from 0 on. */
  worn: ReadonlyMap<number, readonly JadeInfo[]>;
  /** The best in the bag for each place and hero; 0 is for those that anybody can wear. */
  best: ReadonlyMap<string, JadeInfo>;
  /** How many lie in the bag of each quality, and the experience of their own that they give. */
  piles: ReadonlyMap<number, Pile>;
}

interface Pile {
  count: number;
  exp: number;
}

/** The player's jades, and who wears which. */
export class JadeData extends Data {
  static get instance(): JadeData {
    return only(JadeData);
  }

  /** All of them, in the order in which they came. */
  readonly jadeInfos: JadeInfo[] = [];
  private overview: Overview | undefined;

  /** The qualities that are used up without being chosen one by one: "0" for the first. The server keeps them. */
  saveValue = ['0'];
  /** Choosing by itself takes only jades, no items. */
  isTrue = false;
  /** The experience that went beyond the top when a jade was fed last; it comes back as items. */
  leftExp = 0;

  /** Jades came or went. */
  @watched Chaangeupdate = 0;
  /** One has been fed. */
  @watched effupdate1 = 0;
  /** One has gained a star. */
  @watched effupdate2 = 0;
  /** One has been put on or taken off. */
  @watched effupdate3 = 0;
  /** Any of these. */
  @watched noteUpdate = 0;
  /** One has been locked or unlocked. */
  @watched suoChange = 0;

  // What the server tells

  /** Takes in jades that are new or have changed; `num` 0 takes one away. */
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

  /** These have been used up. */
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

  // What there is

  getJade(id: number): JadeInfo | undefined {
    return this.jadeInfos.find((jade) => jade.id === id);
  }

  /** How many others of its kind there are, also worn and locked ones. */
  getTypeNum({ id, itemId }: JadeInfo): number {
    return this.jadeInfos.filter((jade) => jade.itemId === itemId && jade.id !== id).length;
  }

  private get known(): Overview {
    this.overview ??= overviewOf(this.jadeInfos);
    return this.overview;
  }

  /** Those that no hero wears, with or without the locked ones. */
  getBagJadeList(locked = true): JadeInfo[] {
    return this.known.bag.filter(({ lockState }) => locked || !lockState);
  }

  /** Those in the bag that may be used up without being chosen one by one. */
  get pile(): Pile {
    const sum = { count: 0, exp: 0 };
    for (const saved of this.saveValue) {
      const { count = 0, exp = 0 } = this.known.piles.get(Number(saved) + 1) ?? {};
      sum.count += count;
      sum.exp += exp;
    }
    return sum;
  }

  /** How many of a kind lie in the bag. */
  countSpare(itemId: number): number {
    return this.known.bag.filter((jade) => jade.itemId === itemId).length;
  }

  /** What a hero wears in his four places; an empty place is a jade with the id -1. */
  getRoleJadeList(hero: number): readonly JadeInfo[] {
    return this.known.worn.get(hero) ?? NOTHING_WORN;
  }

  /** What a hero could wear in a place, also what others wear now. His own comes first. */
  getOnJades(type: number, hero: number): JadeInfo[] {
    const heroId = RoleData.instance.getHero(hero)?.heroId;
    const fitting = this.jadeInfos.filter(
      ({ jadeVo }) => jadeVo.type === type && (!jadeVo.hero_id || jadeVo.hero_id === heroId),
    );
    const isOwn = ({ belongPid }: JadeInfo) => belongPid === hero;
    return [...fitting.filter(isOwn), ...fitting.filter((jade) => !isOwn(jade))];
  }

  /** The jades in the bag that a hero would better wear, at most one for each place. */
  getBetterEquips(hero: number): JadeInfo[] {
    return JADE_SLOTS.flatMap((type) => this.betterFor(hero, type) ?? []);
  }

  /** A jade in the bag that is better than what a hero wears in a place. */
  betterFor(hero: number, type: number): JadeInfo | undefined {
    const { best } = this.known;
    const heroId = RoleData.instance.getHero(hero)?.heroId;
    const found = (heroId && best.get(`${type}_${heroId}`)) || best.get(`${type}_0`);
    const worn = this.getRoleJadeList(hero)[type - 1];
    const isBetter = found && (!worn || worn.id < 0 || getBetterJade(worn, found) === found);
    return isBetter ? found : undefined;
  }

  /** Whether there are enough others of its kind for its next star. */
  hasCopies(jade: JadeInfo): boolean {
    return jade.jadeVo.copiesFor(jade.starLv) <= this.getTypeNum(jade);
  }

  /** It gains a star: it is made for its hero, who wears it and whose famed weapon is far enough. */
  ifStarup(jade: JadeInfo): boolean {
    return canHaveStar(jade) && isWeaponReady(jade) && this.hasCopies(jade);
  }

  /** What a kind of jade gives at a level, with so many stars. */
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

  /** The best first. */
  readonly sort1 = (a: JadeInfo, b: JadeInfo): number =>
    b.quality - a.quality ||
    b.jadeVo.hero_id - a.jadeVo.hero_id ||
    b.jadeVo.type - a.jadeVo.type ||
    b.getZdl() - a.getZdl();
}

/** Four empty places. */
export const NOTHING_WORN: readonly JadeInfo[] = JADE_SLOTS.map(() => new JadeInfo());

/** Its kind has stars, and it has not got all of them. */
export const canHaveStar = ({ jadeVo, starLv }: JadeInfo): boolean =>
  jadeVo.hero_id > 0 && starLv < jadeVo.star_max;

/** The famed weapon of its wearer allows one more star. */
export const isWeaponReady = ({ belongPid, starLv }: JadeInfo): boolean =>
  belongPid > 0 && (RoleData.instance.getHero(belongPid)?.outfitLevel ?? 0) > starLv;

/** A jade as the server tells of it, with what the table knows. */
export function jadeOf(entry: JadeEntry): JadeInfo {
  const jade = HeroJadeDefinition.instance.getVo1(Number(entry.itemId));
  initObject(jade, entry);
  jade.id = Number(entry.id);
  jade.belongPid = Number(entry.belongPid ?? 0);
  jade.lockState = Number(entry.lockState ?? 0);
  jade.rdmAttr = JadeData.instance.getRdmAttr(jade.itemId, jade.level, jade.starLv);
  return jade;
}

/** The better of two; of equals the first. One that is made for a hero comes before all that anybody can wear. */
function getBetterJade(a: JadeInfo, b: JadeInfo): JadeInfo {
  const difference =
    a.jadeVo.hero_id - b.jadeVo.hero_id ||
    a.quality - b.quality ||
    a.level - b.level ||
    a.starLv - b.starLv ||
    a.getZdl() - b.getZdl();
  return difference >= 0 ? a : b;
}

/** Each jade in its place, from 0 on. */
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
