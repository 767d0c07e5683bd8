import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** Rewards of a war: those for an achievement, and those for places. */
export enum Period {
  single = 1,
  place = 2,
}

export class CountryWarVo extends record({
  /** 1: for servers, 2: for players. */
  type: num(),
  period_type: num(),
  /** The place, if the reward is for one. Otherwise the kind of achievement. */
  reward_type: num(),
  reward: text(),
}) {}

export class CountryWarDefinition extends table(
  'country_battle_reward',
  CountryWarVo,
  'type',
  'period_type',
  'reward_type',
) {
  declare static readonly instance: CountryWarDefinition;
}
