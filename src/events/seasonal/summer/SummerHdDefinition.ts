import { table } from '../../../core/tables/Definition';
import { num, record, text } from '../../../core/tables/record';

/** What can appear on the beach. */
export enum SummerKind {
  monster = 1,
  boss = 2,
  box = 3,
  /** A box that costs gold to open. */
  lockedBox = 4,
}

export class SummerHdVo extends record({
  id: num(),
  type: num(),
  /** Seconds that it takes to cross the lane. */
  run_time: num(),
  box_cost: text(),
  /** The rewards shown in the list of monsters. */
  reward_client: text(),
  monster_level: num(),
  monster_model: num(),
}) {
  get isBox(): boolean {
    return this.type >= SummerKind.box;
  }
}

/** The monsters and boxes of the beach. */
export class SummerHdDefinition extends table('hd_summer_monster', SummerHdVo, 'id') {
  declare static readonly instance: SummerHdDefinition;

  get monsters(): readonly SummerHdVo[] {
    return this.rows.filter(({ isBox }) => !isBox);
  }
}
