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

/** What heroes learn from, the thinnest book first. */
export const BOOKS = [112, 113, 114] as const;

/** The dot for levels waits until so many can be gained at once. */
const LEVELS_AHEAD = 521;

const PURPLE = 2;
const RED = 3;
/** Tuning values by the quality that awakens: what it costs, and the stars that it takes. */
const AWAKENING: Partial<Record<number, { cost: number; stars: number }>> = {
  [PURPLE]: { cost: 360, stars: 362 },
  [RED]: { cost: 361, stars: 363 },
};

/** Hero experience that one book gives. */
export function lessonOf(book: number): number {
  return firstOf(ItemDefinition.instance.row(book).reward)?.num ?? 0;
}

/** The hero stands before a break-through. */
export function mustBreakThrough({ level, quality, stageList }: HeroVo): boolean {
  return UpDefinition.instance.row(level, quality).evolve === 1 && !stageList.includes(level);
}

/** There is no further star for him. */
export function hasAllStars({ quality, star }: HeroVo): boolean {
  const stars = StarDefinition.instance;
  return stars.row(quality, star).max_star === 1 || !stars.row(quality, star + 1).star;
}

/** What the break-through costs heroes of his country. */
export function costOfBreakThrough({ level, quality, country }: HeroVo): Thing[] {
  const costs = UpDefinition.instance.row(level, quality).evolve_cost.split('|');
  return thingsOf(costs.find((cost) => cost.startsWith(`${country},`))?.replace(/^\d+,/, ''));
}

/** What awakens heroes of this quality, and from which star on; nothing for those that never awaken. */
export function awakeningOf({ quality }: HeroVo): { cost: Thing | undefined; stars: number } | undefined {
  const rule = AWAKENING[quality];
  if (!rule) return undefined;
  const cost = firstOf(tuningText(rule.cost));
  return { cost, stars: tuning(rule.stars) };
}

// What can be done with a hero now. Each lights a red dot.

/** He can gain several levels from the books that there are. */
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

/** He can break through. */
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

/** He can gain a star. */
export function getStarNote(hero: HeroVo): boolean {
  const fragment = firstOf(hero.chip);
  const { cost } = StarDefinition.instance.row(hero.quality, hero.star);
  return !!fragment && holdingOf(fragment) >= cost && !hasAllStars(hero);
}

export const levelRules = [roleLvNote, roleLvNote1, awakenNote, getStarNote];
