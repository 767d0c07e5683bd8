import { table } from '../../../core/tables/Definition';
import { num, record, text } from '../../../core/tables/record';

/** What crosses the beach. */
export enum SummerKind {
  monster = 1,
  boss = 2,
  box = 3,
  /** Opens for gold. */
  lockedBox = 4,
}

export class SummerHdVo extends record({
  id: num(),
  type: num(),
  /** So many seconds it takes to cross its lane. */
  run_time: num(),
  box_cost: text(),
  /** What the list of rewards shows. */
  reward_client: text(),
  monster_level: num(),
  monster_model: num(),
}) {
  get isBox(): boolean {
    return this.type >= SummerKind.box;
  }
}

/** Monsters and boxes of the beach. */
export class SummerHdDefinition extends table('hd_summer_monster', SummerHdVo, 'id') {
  declare static readonly instance: SummerHdDefinition;

  get monsters(): readonly SummerHdVo[] {
    return this.rows.filter(({ isBox }) => !isBox);
  }
}
