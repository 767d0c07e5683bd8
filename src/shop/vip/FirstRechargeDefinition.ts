import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A tier of the first top-up rewards. */
export class FirstRechargeVo extends record({
  id: num(),
  name: text(),
  /** Total amount of money that the player must have paid. */
  rmb: num(),
  type: num(),
  /** The rewards for three days, separated by "|". */
  reward: text(),
  /** The hero on the page. The hero's large figure is this name with "_l". */
  intro: text(),
}) {
  /** The reward of each of the three days. */
  get days(): string[] {
    return this.reward.split('|');
  }
}

/** The tiers of the first top-up rewards. */
export class FirstRechargeDefinition extends table('hd_sc', FirstRechargeVo, 'id', 'type') {}
