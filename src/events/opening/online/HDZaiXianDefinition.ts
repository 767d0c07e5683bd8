import { table } from '../../../core/tables/Definition';
import { num, record, text } from '../../../core/tables/record';

/** A reward for the time that the player spends in the game today. */
export class HDZaiXianVo extends record({
  id: num(),
  /** Minutes. */
  time: num(),
  reward: text(),
}) {}

export class HDZaiXianDefinition extends table('hd_zx', HDZaiXianVo, 'id') {
  declare static readonly instance: HDZaiXianDefinition;

  /** All rewards, the earliest first. */
  getListVo(): HDZaiXianVo[] {
    return [...this.rows].sort((a, b) => a.time - b.time);
  }
}
