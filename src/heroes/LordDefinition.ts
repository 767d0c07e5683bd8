import { table } from '../core/tables/Definition';
import type { Reward } from '../core/tables/RewardVo';
import { num, record, text } from '../core/tables/record';
import { getRewards } from '../core/tables/rewards';

const MINUTES = 60;

/** A level of the player. */
export class LordVo extends record({
  id: num(),
  level: num(),
  /** Read `needed`: the last level has a number here too. */
  exp: num(),
  /** What a minute of idling brings at this level. */
  lord_exp_reward: text(),
}) {
  /** Experience that takes the player to the next level; 0 on the last one. */
  get needed(): number {
    return LordDefinition.instance.list[this.level + 1] ? this.exp : 0;
  }

  /** What an hour of it brings. The bonus of the cards is 0.2 for 20 % more. */
  incomeOfHour(bonus = 0): Reward[] {
    // Rounded, so that no trace of a float costs the player a point.
    return getRewards(this.lord_exp_reward, Number((MINUTES * (1 + bonus)).toFixed(6)));
  }
}

/** The player's levels. */
export class LordDefinition extends table('lord', LordVo, 'level') {}
