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

/** The numbers of a weapon's holes. */
export const HOLES = [1, 2, 3] as const;
/** How many lines each hole has. */
const LINES = 4;

/**
 * Tuning values: the item and the currency for a reroll, the price of each locked line, and the grades for `gradeOf`.
 */
const PRICE = 293;
const PRICE1 = 397;
const LOCK_PRICE = 294;
const GRADES = 312;

const price = (id: number): Thing | undefined => firstOf(tuningText(id));

/** The prices of a reroll: the item, the currency, and what each locked line costs without stones. */
export const rerollPrices = () => ({ item: price(PRICE), copper: price(PRICE1), lock: price(LOCK_PRICE) });

/** The lines of a hole. An empty place is undefined. */
export type Lines = readonly (ShenBingSkillVo | undefined)[];

/** State of the famed weapons. Their levels and lines are stored in the heroes' records. */
export class ShenBingData extends Data {
  static get instance(): ShenBingData {
    return only(ShenBingData);
  }

  /** Whether rerolls with locked lines are sent without asking the player first. */
  shenbJnBol = false;
  @watched isTrue = 0;

  /** The hero and the hole that the last reply was about. The player may look at another one by now. */
  changed: { heroId: number; hole?: number } = { heroId: 0 };
  /** Rises when a weapon gained a level, but only while the player still looks at the screen that asked for it. */
  @watched effupdate = 0;
  /** Rises when a hole was rerolled. */
  @watched effupdate1 = 0;
  /** Rises when a line was locked or unlocked, or the server has refused that. */
  @watched effupdate2 = 0;
  /** Rises when the player has kept the result of a reroll. */
  @watched texiaoUpdate = 0;

  /** Whether the player has the item and the currency for a reroll. */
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
/**
 * The lines that the hole would have if the player kept the last reroll. Lines locked since then keep their old
 * values.
 */
export function pendingIn(hero: HeroVo, hole: number): Lines {
  const [lines, locks] = [linesIn(hero, hole), locksIn(hero, hole)];
  const rolled = linesOf(hero.changeOutfitEffect[hole]);
  return rolled.map((line, i) => (line && locks.includes(i) && lines[i]) || line);
}
/**
 * The locked lines of a hole, counted from 0. A lock that the player has just tapped counts before the reply, also in
 * the price.
 */
export function locksIn({ id, outfitLockList }: HeroVo, hole: number): number[] {
  const locks = new Set((outfitLockList[hole] ?? []).map(Number));
  for (const tap of Common.service.awaited<ShenBingSuoEvent['data']>(RmList.ROLE_MINGQIJIASUO))
    if (tap.heroId === id && tap.hole === hole && !locks.delete(tap.lock)) locks.add(tap.lock);
  return [...locks];
}

export const isHoleOpen = (hero: HeroVo, hole: number): boolean =>
  ShenBingDefinition.instance.getStart(hole, hero.mq_type) <= hero.outfitLevel;

/** The grade of a hole, from 0 (empty) to 5 (best). It depends on the sum of the lines' levels. */
export function gradeOf(lines: Lines): number {
  const sum = lines.reduce((all, line) => all + (line?.level ?? 0), 0);
  return sum
    ? tuningText(GRADES)
        .split(';')
        .filter((least) => sum >= Number(least)).length
    : 0;
}

/** The sum of the lines' attributes. */
export function sumOf(lines: Lines): Attribute[] {
  const sums: Attribute[] = [];
  for (const line of lines) for (const one of getAttributesArray(line?.effect)) addAttribute(sums, [...one]);
  return sums;
}

/** The picture of a grade. */
export const gradeArt = (grade: number): string => (grade ? `203_json.203_8${grade}` : '203_json.203_95');

/** Whether the hole is open and empty, and the player can pay for a reroll. */
export const holeWaits = (hero: HeroVo, hole: number): boolean =>
  isHoleOpen(hero, hole) && !hero.outfitEffect[hole]?.length && ShenBingData.instance.setNote1();

/** Whether the player has the item for the weapon's next level. */
export function levelWaits({ mq_type, outfitLevel }: HeroVo): boolean {
  const { cost, star_max } = ShenBingDefinition.instance.row(mq_type, outfitLevel);
  return star_max !== 1 && isHeld(firstOf(cost));
}

/** The dot for a new level lights for every hero. The dot for holes lights only for heroes chosen for red dots. */
export const weaponNote = (hero: HeroVo): boolean =>
  levelWaits(hero) || (RoleAllData.instance.getBol1(hero) && HOLES.some((hole) => holeWaits(hero, hole)));
