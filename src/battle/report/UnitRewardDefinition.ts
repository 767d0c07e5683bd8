import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** What monsters up to a level drop. */
export class UnitRewardVo extends record({
  id: num(),
  reward_id: num(),
  level: num(),
  monster_reward: text(),
  /** 1: shows as copper, else as boxes. */
  reward_type: num(),
  /** Above 0: a boss drops `boss_hp_reward` each time that he has lost so many percent of his health. */
  boss_hp_percent: num(),
  boss_hp_reward: text(),
}) {}

/** The loot that lies on the field, by groups. */
export class UnitRewardDefinition extends table('monster_reward', UnitRewardVo, 'id') {
  declare static readonly instance: UnitRewardDefinition;

  /** Of a monster's level and group. Empty above all levels of the group. */
  dropOf(level: number, group = 1): Readonly<UnitRewardVo> {
    return this.rows.find((row) => row.reward_id === group && row.level >= level) ?? new UnitRewardVo();
  }
}
