import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** The world boss at one of its levels. */
export class WorldBossVo extends record({
  id: num(),
  boss_level: num(),
  monster_group: num(),
  /** Background of the battle. */
  map_pic: num(),
  reward: text(),
  /** How many heroes may fight it. */
  pre_type: num(),
}) {}

export class WorldBossDefinition extends table('boss_world', WorldBossVo, 'boss_level') {}

/** The effect on the heroes after this many inspirations, and the price of the last one. */
export class WorldInspireBossVo extends record({
  id: num(),
  cost: text(),
  /** The attack grows by `att_percent`, in hundredths of a percent. */
  effect: text(),
}) {}

export class WorldInspireDefinition extends table('boss_world_inspire', WorldInspireBossVo, 'id') {}

/** The reward for ranks by damage to a boss. A row without ranks is for everybody who took part. */
export class BossRewardVo extends record({
  id: num(),
  /** 1: the world boss. */
  type: num(),
  boss_level: num(),
  from: num('rank_min'),
  to: num('rank_max'),
  reward: text(),
}) {}

export class BossRewardDefinition extends table('boss_reward', BossRewardVo, 'id') {}
