import { table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';

/** A bond has five skills: 1 to 5. */
export const SKILLS = [1, 2, 3, 4, 5] as const;
export type SkillType = (typeof SKILLS)[number];

/** Heroes who are close to each other. */
export class JiBanVo extends record({
  id: num(),
  /** Two or three heroes, separated by ";". */
  hero_id: text(),
  /** Reward strings: what it costs to raise each skill once. */
  type1_cost: text(),
  type2_cost: text(),
  type3_cost: text(),
  type4_cost: text(),
  type5_cost: text(),
  /** What raising it once brings; a lucky stroke brings twice as much. */
  add_exp: num(),
  crt_pro: num(),
  /** Larger ones come first in lists. */
  sort: num(),
}) {
  /** By their ids in the table. */
  get heroIds(): number[] {
    return this.hero_id.split(';').filter(Boolean).map(Number);
  }

  /** The heroes who make the bond, and carry its skill. A third one only keeps them company. */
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

  /** The stored bonds in the order of lists. */
  getList(): JiBanVo[] {
    return [...this.rows].sort((a, b) => b.sort - a.sort || a.id - b.id);
  }

  /** The stored bond whose skill a hero carries. */
  getVoByHeroid(heroId: number | string): JiBanVo | undefined {
    return this.firstOf.get(Number(heroId));
  }
}
