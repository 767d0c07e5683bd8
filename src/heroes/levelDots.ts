import { BagData } from '../bag/inventory/BagData';
import { tuning, tuningText } from '../core/tables/ConfigDefinition';
import { Fun } from '../core/tables/Fun';
import { FunVo } from '../core/tables/FunVo';
import { ItemDefinition } from '../core/tables/ItemDefinition';
import { firstOf, type Thing, thingsOf } from '../ui/cells/things';
import { holdingOf, isHeld } from '../ui/holdings';
import type { HeroVo } from './HeroVo';
import { RoleAllData } from './RoleAllData';
import { RoleData } from './RoleData';
import { StarDefinition } from './StarDefinition';
import { UpDefinition } from './UpDefinition';

/** The books that give hero experience, the smallest first. */
export const BOOKS = [112, 113, 114] as const;

/** Tuning value: the red dot for levels lights once the hero can gain this many at a time. */
const LEVELS_AHEAD = 521;

const PURPLE = 2;
const RED = 3;
/** Tuning values for heroes that can awaken, by quality: the cost, and the number of stars needed. */
const AWAKENING: Partial<Record<number, { cost: number; stars: number }>> = {
  [PURPLE]: { cost: 360, stars: 362 },
  [RED]: { cost: 361, stars: 363 },
};

/** Hero experience that one book gives. */
export function lessonOf(book: number): number {
  return firstOf(ItemDefinition.instance.row(book).reward)?.num ?? 0;
}

/** Whether the hero needs a breakthrough before it can gain another level. */
export function mustBreakThrough({ level, quality, stageList }: HeroVo): boolean {
  return UpDefinition.instance.row(level, quality).evolve === 1 && !stageList.includes(level);
}

/** Whether the hero has the highest star of its quality. */
export function hasAllStars({ quality, star }: HeroVo): boolean {
  const stars = StarDefinition.instance;
  return stars.row(quality, star).max_star === 1 || !stars.row(quality, star + 1).star;
}

/** The cost of the breakthrough at the hero's level. It depends on the hero's country. */
export function costOfBreakThrough({ level, quality, country }: HeroVo): Thing[] {
  const costs = UpDefinition.instance.row(level, quality).evolve_cost.split('|');
  return thingsOf(costs.find((cost) => cost.startsWith(`${country},`))?.replace(/^\d+,/, ''));
}

/** The cost of awakening a hero of this quality and the stars needed, or undefined if it cannot awaken. */
export function awakeningOf({ quality }: HeroVo): { cost: Thing | undefined; stars: number } | undefined {
  const rule = AWAKENING[quality];
  if (!rule) return undefined;
  const cost = firstOf(tuningText(rule.cost));
  return { cost, stars: tuning(rule.stars) };
}

// Rules for red dots: what the player can do with a hero now.

/** Whether the player's books are enough for several levels. */
export function roleLvNote(hero: HeroVo): boolean {
  const { level, quality, stageList } = hero;
  const ahead = tuning(LEVELS_AHEAD);
  if (!RoleAllData.instance.getBol1(hero) || level + ahead > RoleData.instance.level) return false;
  let need = -hero.heroExp;
  for (let at = level; at < level + ahead; at++) {
    const row = UpDefinition.instance.row(at, quality);
    if (!row.level || row.max_level === 1 || (row.evolve === 1 && !stageList.includes(at))) return false;
    need += row.exp;
  }
  return BOOKS.reduce((sum, book) => sum + BagData.instance.getCount(book) * lessonOf(book), 0) >= need;
}

/** Whether the hero can break through. */
export function roleLvNote1(hero: HeroVo): boolean {
  return (
    RoleAllData.instance.getBol1(hero) &&
    mustBreakThrough(hero) &&
    UpDefinition.instance.row(hero.level, hero.quality).max_level !== 1 &&
    costOfBreakThrough(hero).every((price) => isHeld(price))
  );
}

export function awakenNote(hero: HeroVo): boolean {
  const awakening = awakeningOf(hero);
  return (
    !!awakening &&
    hero.star >= awakening.stars &&
    isHeld(awakening.cost) &&
    RoleAllData.instance.getBol1(hero) &&
    FunVo.isOpen(Fun.awakening)
  );
}

/** Whether the hero can gain a star. */
export function getStarNote(hero: HeroVo): boolean {
  const fragment = firstOf(hero.chip);
  const { cost } = StarDefinition.instance.row(hero.quality, hero.star);
  return !!fragment && holdingOf(fragment) >= cost && !hasAllStars(hero);
}

export const levelRules = [roleLvNote, roleLvNote1, awakenNote, getStarNote];
