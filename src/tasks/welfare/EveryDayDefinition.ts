import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

const DAYS = 30;

/** The reward for a day of the sign-in month. Each month uses one set (`type`) of rewards. */
export class EveryDayVo extends record({ id: num(), type: num(), reward: text() }) {
  /** The day of the month, counted from 1. */
  get day(): number {
    return this.id - DAYS * this.type;
  }
}

export class EveryDayDefinition extends table('hd_everyday_signin', EveryDayVo, 'id') {}

/** A chest that opens after a number of signed days. */
export class EveryDayRewardVo extends record({ id: num(), day: num(), reward: text() }) {}

/** Number of chests on the sign-in page. Later rows of the table are not shown. */
const CHESTS = 5;

export class EveryDayRewardDefinition extends table('hd_everyday_accumulate', EveryDayRewardVo, 'id') {
  declare static readonly instance: EveryDayRewardDefinition;

  get chests(): EveryDayRewardVo[] {
    return this.rows.filter(({ id }) => id <= CHESTS);
  }
}

/** The reward for reaching a level. */
export class LevelRewardVo extends record({ id: num(), level: num(), reward: text() }) {}

export class LevelRewardDefinition extends table('hd_levelreward', LevelRewardVo, 'id') {}
