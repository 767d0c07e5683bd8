import { type Attribute, addAttribute, getAttributesArray } from '../../core/tables/attributes';
import { tuning } from '../../core/tables/ConfigDefinition';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { firstOf, type Thing } from '../../ui/cells/things';
import { holdingOf } from '../../ui/holdings';
import { LifeStarDefinition, type LifeStarVo } from './LifeStarDefinition';

/** Number of stars over each hero. */
const SLOTS = 10;
/** Tuning value: how many levels the player must be able to pay at once before a lit star has a red dot. */
const LEVELS_AHEAD = 579;

/** One of the stars over a hero, at some level. */
export interface StarSlot {
  hero: HeroVo;
  index: number;
  row: Readonly<LifeStarVo>;
  /** Whether the star needs a breakthrough before it can be raised. */
  mustBreak: boolean;
}

const isLit = ({ startMap }: HeroVo, index: number) => Number(startMap[index]) === 1;

/** The star at this index. Without `level`, at its current level. */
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

/** The star at its highest level. */
export function topOf(hero: HeroVo, index: number): StarSlot {
  const { type } = slotOf(hero, index).row;
  return slotOf(hero, index, LifeStarDefinition.instance.getMaxLevel(type));
}

export const isTop = ({ row }: StarSlot): boolean => row.max_level === 1;

/** The clip of the star. A level with a breakthrough has a new clip, which is used only after the breakthrough. */
export function picOf({ row, mustBreak }: StarSlot): string {
  return mustBreak ? LifeStarDefinition.instance.row(row.type, row.level - 1).pic : row.pic;
}

/** The attributes that the star gives the hero. */
export function effectOf({ row, mustBreak }: StarSlot): Attribute[] {
  const sums = getAttributesArray(row.level_effect);
  if (!mustBreak) for (const one of getAttributesArray(row.evolve_effect)) addAttribute(sums, one);
  return sums;
}

/** The price of the next step, which is a level or a breakthrough. */
export function costOf({ row, mustBreak }: StarSlot): Thing[] {
  const costs = [mustBreak ? row.evolve_cost : row.level_cost, row.level_cost2];
  return costs.flatMap((cost) => firstOf(cost) ?? []);
}

/**
 * Whether the star has a red dot. An unlit star has one when it can be lit. A lit star has one when the player can
 * pay for several levels, or for all steps up to and including the next breakthrough. Near the highest level there is
 * none.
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

/** Whether any star over the hero has a red dot. */
export const heroStarsWait = (hero: HeroVo): boolean => slotsOf(hero).some(slotWaits);
