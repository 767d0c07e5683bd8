import { table } from '../../../core/tables/Definition';
import { num, record, text } from '../../../core/tables/record';

/** A gift for the time that the player spends online in a day. */
export class HDZaiXianVo extends record({
  id: num(),
  /** Minutes online that are needed. */
  time: num(),
  reward: text(),
}) {}

export class HDZaiXianDefinition extends table('hd_zx', HDZaiXianVo, 'id') {
  declare static readonly instance: HDZaiXianDefinition;

  /** All gifts, shortest time first. */
  getListVo(): HDZaiXianVo[] {
    return [...this.rows].sort((a, b) => a.time - b.time);
  }
}
