import { table } from '../../core/tables/Definition';
import { RewardVo } from '../../core/tables/RewardVo';
import { num, record, text } from '../../core/tables/record';

/** A pet: a row of the table, a player's pet, one in a reward, or copies in the bag. */
export class ShenChongVo extends record(
  {
    itemId: num('id'),
    name: text(),
    quality: num(),
    pic: text(),
    group: num(),
    group_name: text(),
    intro: text(),
    /** Where to get copies of it. */
    guide: text(),
    /** For catching it in adventures: the cost, the chance in percent, and the rewards for success and failure. */
    cost: text(),
    pro: num(),
    win_reward: text(),
    lose_reward: text(),
  },
  RewardVo,
) {
  readonly kind = 'pet';

  level = 0;
  /** The stage of cultivation, counted from 1; 0 for a row of the table. */
  enhance = 0;
  /** Ids of its skills: "12;45". */
  skillInfo = '';
  /** Ids of the new skills that the player may keep. */
  newSkillInfo = '';
  /** Places of the locked skills, counted from 0: "0;2". */
  lockInfo = '';
  /** The price of rolling new skills. */
  succinct = '';
  /** How many skills it can have. */
  skill_num = 0;

  override get mergeId() {
    return this.itemId;
  }
}

/** All pets by table id. */
export class ShenChongDefinition extends table('pet_main', ShenChongVo, 'itemId') {
  declare static readonly instance: ShenChongDefinition;

  /** The groups of pets, with their names. */
  getGroup(): [id: number, name: string][] {
    return [...new Map(this.rows.map((pet) => [pet.group, pet.group_name]))];
  }

  /** The pets of a group. */
  getType(group: number): readonly ShenChongVo[] {
    return this.by('group', group);
  }
}
