import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** What monsters drop, up to a certain level. */
export class UnitRewardVo extends record({
  id: num(),
  reward_id: num(),
  level: num(),
  monster_reward: text(),
  /** 1: the drop looks like copper. Otherwise it is a chest. */
  reward_type: num(),
  /** Above 0: a boss drops `boss_hp_reward` each time it has lost this percentage of its health. */
  boss_hp_percent: num(),
  boss_hp_reward: text(),
}) {}

/** The loot that monsters leave on the field, by groups. */
export class UnitRewardDefinition extends table('monster_reward', UnitRewardVo, 'id') {
  declare static readonly instance: UnitRewardDefinition;

  /** The drop for a monster's level and group. Empty when the level is above all rows of the group. */
  dropOf(level: number, group = 1): Readonly<UnitRewardVo> {
    return this.rows.find((row) => row.reward_id === group && row.level >= level) ?? new UnitRewardVo();
  }
}
