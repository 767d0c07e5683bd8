import { Definition, reader } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A reward for the time that the player spends in the game today. */
export class HDZaiXianVo extends record({
  id: num(),
  /** Minutes. */
  time: num(),
  reward: text(),
}) {}

export class HDZaiXianDefinition extends Definition<HDZaiXianVo> {
  static get instance(): HDZaiXianDefinition {
    return reader(HDZaiXianDefinition);
  }

  constructor() {
    super('hd_zx', HDZaiXianVo, 'id');
  }

  get listLen(): number {
    return this.rows.length;
  }

  /** All rewards, the earliest first. */
  getListVo(): HDZaiXianVo[] {
    return [...this.rows].sort((a, b) => a.time - b.time);
  }
}
