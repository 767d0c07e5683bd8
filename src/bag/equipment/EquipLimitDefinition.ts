import { table } from '../../core/tables/Definition';
import { num, record } from '../../core/tables/record';

/** How far pieces can be improved, step by step. */
export class EquipLimitVo extends record({
  id: num(),
  refine_level: num(),
  gem_level: num(),
  star_level: num(),
}) {}

export class EquipLimitDefinition extends table('equip_limit', EquipLimitVo, 'id') {
  declare static readonly instance: EquipLimitDefinition;

  /** The step that allows more than a level; -1 after the last. */
  getNextRefiningVo(level: number): number {
    return this.next('refine_level', level);
  }

  getNextGenLv(level: number): number {
    return this.next('gem_level', level);
  }

  getNextStarLv(level: number): number {
    return this.next('star_level', level);
  }

  private next(field: 'refine_level' | 'gem_level' | 'star_level', level: number): number {
    return this.rows.find((row) => row[field] > level)?.id ?? -1;
  }
}
