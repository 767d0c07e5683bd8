import { table } from '../core/tables/Definition';
import type { Reward } from '../core/tables/RewardVo';
import { num, record, text } from '../core/tables/record';
import { getRewards } from '../core/tables/rewards';

const MINUTES = 60;

/** A level of the player. */
export class LordVo extends record({
  id: num(),
  level: num(),
  /** Use `needed` instead: the last level has a number here as well. */
  exp: num(),
  /** What one minute of idling brings at this level. */
  lord_exp_reward: text(),
}) {
  /** Experience needed for the next level; 0 on the last one. */
  get needed(): number {
    return LordDefinition.instance.list[this.level + 1] ? this.exp : 0;
  }

  /** What one hour of idling brings. A `bonus` of 0.2 adds 20 %. */
  incomeOfHour(bonus = 0): Reward[] {
    // Rounded, so that a floating-point error never costs the player a point.
    return getRewards(this.lord_exp_reward, Number((MINUTES * (1 + bonus)).toFixed(6)));
  }
}

/** The player's levels. */
export class LordDefinition extends table('lord', LordVo, 'level') {}
