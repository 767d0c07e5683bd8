import { table } from '../../core/tables/Definition';
import { RewardVo } from '../../core/tables/RewardVo';
import { num, record, text } from '../../core/tables/record';

/** A pet: a kind of the tables, one of a player's own, a prize, or copies of it in the bag. */
export class ShenChongVo extends record(
  {
    itemId: num('id'),
    name: text(),
    quality: num(),
    pic: text(),
    group: num(),
    group_name: text(),
    intro: text(),
    /** Where-to-get list. */
    guide: text(),
    /** What it takes to catch it, the chance in percent, and what both ends bring. */
    cost: text(),
    pro: num(),
    win_reward: text(),
    lose_reward: text(),
  },
  RewardVo,
) {
  readonly kind = 'pet';

  level = 0;
  /** How far it has been cultivated, from 1 on; 0 for one that nobody owns. */
  enhance = 0;
  /** What it has learned: ids of skills, "12;45". */
  skillInfo = '';
  /** What it would learn instead, if the player keeps it. */
  newSkillInfo = '';
  /** Places that stay as they are, from 0 on: "0;2". */
  lockInfo = '';
  /** What it costs to learn anew. */
  succinct = '';
  /** So many things it can learn. */
  skill_num = 0;

  override get mergeId() {
    return this.itemId;
  }
}

/** All kinds of pets, by id. */
export class ShenChongDefinition extends table('pet_main', ShenChongVo, 'itemId') {
  declare static readonly instance: ShenChongDefinition;

  /** The groups of pets that belong together, with their names. */
  getGroup(): [id: number, name: string][] {
    return [...new Map(this.rows.map((pet) => [pet.group, pet.group_name]))];
  }

  /** The pets of a group. */
  getType(group: number): readonly ShenChongVo[] {
    return this.by('group', group);
  }
}
