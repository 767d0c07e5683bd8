import { type Attribute, addAttribute, getAttributesArray } from '../../core/tables/attributes';
import { tuning } from '../../core/tables/ConfigDefinition';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { firstOf, type Thing } from '../../ui/cells/things';
import { holdingOf } from '../../ui/holdings';
import { LifeStarDefinition, type LifeStarVo } from './LifeStarDefinition';

/** As many stars stand over each hero. */
const SLOTS = 10;
/** The dot of a lit star waits until so many levels can be gained at once. */
const LEVELS_AHEAD = 579;

/** A place over a hero, with his star as it is at some level. */
export interface StarSlot {
  hero: HeroVo;
  index: number;
  row: Readonly<LifeStarVo>;
  /** It must break through before it can be raised. */
  mustBreak: boolean;
}

const isLit = ({ startMap }: HeroVo, index: number) => Number(startMap[index]) === 1;

/** Without a level: the one that the star has. */
export function slotOf(
  hero: HeroVo,
  index: number,
  level = isLit(hero, index) ? Number(hero.startGradeMap[index] ?? 0) : 0,
): StarSlot {
  const type = Number(hero.fate_type.split(';')[index]);
  const row = LifeStarDefinition.instance.row(type, level);
  const mustBreak = row.isGate && !(hero.stepMap[index] ?? []).map(Number).includes(row.level);
  return { hero, index, row, mustBreak };
}

export const slotsOf = (hero: HeroVo): StarSlot[] =>
  Array.from({ length: SLOTS }, (_, index) => slotOf(hero, index));

/** The highest level of the star in a place. */
export function topOf(hero: HeroVo, index: number): StarSlot {
  const { type } = slotOf(hero, index).row;
  return slotOf(hero, index, LifeStarDefinition.instance.getMaxLevel(type));
}

export const isTop = ({ row }: StarSlot): boolean => row.max_level === 1;

/** Its clip: what a break-through makes of it shows only then. */
export function picOf({ row, mustBreak }: StarSlot): string {
  return mustBreak ? LifeStarDefinition.instance.row(row.type, row.level - 1).pic : row.pic;
}

/** What the star gives its hero. */
export function effectOf({ row, mustBreak }: StarSlot): Attribute[] {
  const sums = getAttributesArray(row.level_effect);
  if (!mustBreak) for (const one of getAttributesArray(row.evolve_effect)) addAttribute(sums, one);
  return sums;
}

/** What the next step takes: the level, or the break-through before it. */
export function costOf({ row, mustBreak }: StarSlot): Thing[] {
  const costs = [mustBreak ? row.evolve_cost : row.level_cost, row.level_cost2];
  return costs.flatMap((cost) => firstOf(cost) ?? []);
}

/**
 * An unlit star can be lit, or a lit one can be raised by several levels or up to a break-through that can be done as
 * well. It no longer calls when it is nearly at the top.
 */
export function slotWaits(slot: StarSlot): boolean {
  const { hero, index, row } = slot;
  if (!row.type || !RoleAllData.instance.getBol1(hero)) return false;
  const levels = row.level ? tuning(LEVELS_AHEAD) : 1;
  const need = new Map<string, { thing: Thing; count: number }>();
  for (let level = row.level; level < row.level + levels; level++) {
    const step = slotOf(hero, index, level);
    if (isTop(step)) return false;
    if (step.mustBreak && hero.level < step.row.hero_level) return false;
    for (const thing of costOf(step)) {
      const sum = need.get(thing.pic) ?? { thing, count: 0 };
      sum.count += thing.num ?? 0;
      need.set(thing.pic, sum);
      if (sum.count > holdingOf(thing)) return false;
    }
    if (step.mustBreak) return true;
  }
  return true;
}

/** Any of his stars waits. */
export const heroStarsWait = (hero: HeroVo): boolean => slotsOf(hero).some(slotWaits);
