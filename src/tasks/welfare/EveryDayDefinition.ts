import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

const DAYS = 30;

/** What a day of a sign-in month brings. Each month has a set of its own. */
export class EveryDayVo extends record({ id: num(), type: num(), reward: text() }) {
  /** Its place in the month, from 1. */
  get day(): number {
    return this.id - DAYS * this.type;
  }
}

export class EveryDayDefinition extends table('hd_everyday_signin', EveryDayVo, 'id') {}

/** A chest that opens when the player has signed so many days. */
export class EveryDayRewardVo extends record({ id: num(), day: num(), reward: text() }) {}

/** As many chests stand over the month. */
const CHESTS = 5;

export class EveryDayRewardDefinition extends table('hd_everyday_accumulate', EveryDayRewardVo, 'id') {
  declare static readonly instance: EveryDayRewardDefinition;

  get chests(): EveryDayRewardVo[] {
    return this.rows.filter(({ id }) => id <= CHESTS);
  }
}

/** What the player gets for reaching a level. */
export class LevelRewardVo extends record({ id: num(), level: num(), reward: text() }) {}

export class LevelRewardDefinition extends table('hd_levelreward', LevelRewardVo, 'id') {}
