import { table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';

/** The five skills that each bond has. */
export const SKILLS = [1, 2, 3, 4, 5] as const;
export type SkillType = (typeof SKILLS)[number];

/** A bond between heroes. */
export class JiBanVo extends record({
  id: num(),
  /** Ids of two or three heroes, separated by ";". */
  hero_id: text(),
  /** The price for raising each skill once, as reward strings. */
  type1_cost: text(),
  type2_cost: text(),
  type3_cost: text(),
  type4_cost: text(),
  type5_cost: text(),
  /** Experience for raising a skill once, and the chance of a lucky raise, which gives twice as much. */
  add_exp: num(),
  crt_pro: num(),
  /** Bonds with a higher value come first in lists. */
  sort: num(),
}) {
  /** Table ids of the heroes. */
  get heroIds(): number[] {
    return this.hero_id.split(';').filter(Boolean).map(Number);
  }

  /** The two heroes who form the bond and have its skill. A third hero is only shown with them. */
  get couple(): number[] {
    return this.heroIds.slice(0, 2);
  }

  costOf(skill: SkillType): string {
    return this[`type${skill}_cost`];
  }
}

export class JiBanDefinition extends table('yoke_main', JiBanVo, 'id') {
  declare static readonly instance: JiBanDefinition;

  private readonly firstOf = new Map<number, JiBanVo>();

  override show(): void {
    super.show();
    this.firstOf.clear();
    for (const bond of this.rows)
      for (const hero of bond.couple) if (!this.firstOf.has(hero)) this.firstOf.set(hero, bond);
  }

  /** All bonds, in the order for lists. These are the stored records, not copies. */
  getList(): JiBanVo[] {
    return [...this.rows].sort((a, b) => b.sort - a.sort || a.id - b.id);
  }

  /** The bond whose skill a hero has. This is the stored record, not a copy. */
  getVoByHeroid(heroId: number | string): JiBanVo | undefined {
    return this.firstOf.get(Number(heroId));
  }
}
