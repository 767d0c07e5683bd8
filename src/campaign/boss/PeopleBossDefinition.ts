import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A boss that a room of one or two players fights. */
export class PeopleBossVo extends record({
  id: num(),
  name: text(),
  /** The kind of boss, 1 to 4. */
  type: num(),
  boss_level: num(),
  /** How far the player must have come to choose the boss. To join a room for it, they need this player level. */
  open_level: num(),
  monster_group: num(),
  reward_show: text(),
  /** The lines are separated by "[br]". */
  intro: text(),
  country: num(),
  /** What heroes of a certain country can do against the boss. */
  effect_intro: text(),
  exp_reward: text(),
}) {}

export class PeopleBossDefinition extends table('boss_people', PeopleBossVo, 'id') {
  declare static readonly instance: PeopleBossDefinition;

  /** The bosses of a kind, the lowest level first. */
  getVo1(kind = 0): PeopleBossVo[] {
    return [...this.by('type', kind)].sort((a, b) => a.boss_level - b.boss_level);
  }
}
