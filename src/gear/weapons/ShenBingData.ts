import { Common } from '../../core/Common';
import { Data, watched } from '../../core/mvc/Data';
import { RmList } from '../../core/net/RmList';
import { type Attribute, addAttribute, getAttributesArray } from '../../core/tables/attributes';
import { tuningText } from '../../core/tables/ConfigDefinition';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { only } from '../../core/util/only';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { firstOf, type Thing } from '../../ui/cells/things';
import { isHeld } from '../../ui/holdings';
import { ShenBingDefinition, ShenBingSkillDefinition, type ShenBingSkillVo } from './ShenBingDefinition';
import type { ShenBingSuoEvent } from './ShenBingEvents';

/** The holes of a weapon. */
export const HOLES = [1, 2, 3] as const;
/** So many lines lie in each. */
const LINES = 4;

/** Tuning values: what a reroll costs, what each locked line adds, and the sums of levels for each grade. */
const PRICE = 293;
const PRICE1 = 397;
const LOCK_PRICE = 294;
const GRADES = 312;

const price = (id: number): Thing | undefined => firstOf(tuningText(id));

/** The item, the currency, and for each lock the other currency. */
export const rerollPrices = () => ({ item: price(PRICE), copper: price(PRICE1), lock: price(LOCK_PRICE) });

/** The lines of a hole; a place without one holds nothing. */
export type Lines = readonly (ShenBingSkillVo | undefined)[];

/** The famed weapons. How far each has come stands on its hero. */
export class ShenBingData extends Data {
  static get instance(): ShenBingData {
    return only(ShenBingData);
  }

  /** The player does not want to be asked before each reroll with locked lines. */
  shenbJnBol = false;
  @watched isTrue = 0;

  /** Whose weapon the last answer was about, and which hole of it. Another one may show by then. */
  changed: { heroId: number; hole?: number } = { heroId: 0 };
  /** A weapon has gained a level, and the player still looks at it. */
  @watched effupdate = 0;
  /** A hole has been rerolled. */
  @watched effupdate1 = 0;
  /** A line has been locked or unlocked, or the server has refused it. */
  @watched effupdate2 = 0;
  /** The result of a reroll has been kept. */
  @watched texiaoUpdate = 0;

  /** The player has the item and the copper for a reroll. */
  setNote1(): boolean {
    const { item, copper } = rerollPrices();
    return FunVo.isOpen(Fun.weaponHoles) && isHeld(item) && isHeld(copper);
  }
}

const linesOf = (ids: readonly (number | string)[] = []): Lines =>
  Array.from({ length: LINES }, (_, i) => {
    const line = ShenBingSkillDefinition.instance.row(Number(ids[i] ?? 0));
    return line.id ? line : undefined;
  });

export const linesIn = (hero: HeroVo, hole: number): Lines => linesOf(hero.outfitEffect[hole]);
/** What the last reroll brought, if the player takes it: of lines that he has locked since, the old ones stay. */
export function pendingIn(hero: HeroVo, hole: number): Lines {
  const [lines, locks] = [linesIn(hero, hole), locksIn(hero, hole)];
  const rolled = linesOf(hero.changeOutfitEffect[hole]);
  return rolled.map((line, i) => (line && locks.includes(i) && lines[i]) || line);
}
/** Which lines of a hole are locked, from 0 on. What the player has just tapped counts at once, for the price too. */
export function locksIn({ id, outfitLockList }: HeroVo, hole: number): number[] {
  const locks = new Set((outfitLockList[hole] ?? []).map(Number));
  for (const tap of Common.service.awaited<ShenBingSuoEvent['data']>(RmList.ROLE_MINGQIJIASUO))
    if (tap.heroId === id && tap.hole === hole && !locks.delete(tap.lock)) locks.add(tap.lock);
  return [...locks];
}

export const isHoleOpen = (hero: HeroVo, hole: number): boolean =>
  ShenBingDefinition.instance.getStart(hole, hero.mq_type) <= hero.outfitLevel;

/** From 0 for nothing to 5 for the best, by how good the lines are together. */
export function gradeOf(lines: Lines): number {
  const sum = lines.reduce((all, line) => all + (line?.level ?? 0), 0);
  return sum
    ? tuningText(GRADES)
        .split(';')
        .filter((least) => sum >= Number(least)).length
    : 0;
}

/** What the lines give together. */
export function sumOf(lines: Lines): Attribute[] {
  const sums: Attribute[] = [];
  for (const line of lines) for (const one of getAttributesArray(line?.effect)) addAttribute(sums, [...one]);
  return sums;
}

/** The picture of a grade. */
export const gradeArt = (grade: number): string => (grade ? `203_json.203_8${grade}` : '203_json.203_95');

/** A hole is open and empty, and can be filled. */
export const holeWaits = (hero: HeroVo, hole: number): boolean =>
  isHoleOpen(hero, hole) && !hero.outfitEffect[hole]?.length && ShenBingData.instance.setNote1();

/** The item for the next level is there. */
export function levelWaits({ mq_type, outfitLevel }: HeroVo): boolean {
  const { cost, star_max } = ShenBingDefinition.instance.row(mq_type, outfitLevel);
  return star_max !== 1 && isHeld(firstOf(cost));
}

/** For a level the dot shows on every hero's own screen, for holes only on those that the player wants to hear of. */
export const weaponNote = (hero: HeroVo): boolean =>
  levelWaits(hero) || (RoleAllData.instance.getBol1(hero) && HOLES.some((hole) => holeWaits(hero, hole)));
