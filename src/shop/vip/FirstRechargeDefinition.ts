import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A tier of the first top-up. */
export class FirstRechargeVo extends record({
  id: num(),
  name: text(),
  /** What the player must have paid in total. */
  rmb: num(),
  type: num(),
  /** What it gives on three days, between them "|". */
  reward: text(),
  /** The hero beside it: his large figure is this and "_l". */
  intro: text(),
}) {
  /** The reward strings of the three days. */
  get days(): string[] {
    return this.reward.split('|');
  }
}

/** What the first top-ups are rewarded with. */
export class FirstRechargeDefinition extends table('hd_sc', FirstRechargeVo, 'id', 'type') {}
