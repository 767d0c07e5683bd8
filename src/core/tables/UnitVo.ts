import { UpDefinition } from '../../heroes/UpDefinition';
import { HeroPfDefinition } from './HeroPfDefinition';
import type { Reward } from './RewardVo';
import { num, record, share, text } from './record';

export const heroColumns = {
  heroId: num('id'),
  _pic: text('pic'),
  name: text(),
  country: num(),
  intro: text(),
  quality: num(),
  job: num('hero_job'),
  act_type: num(),
  act_range: num(),
  pic_size: num(),
  /** The hero's skills: its own, that of its famed weapon, that of its bond, and the basic attack. */
  skill_hero: num(),
  skill_mq: num(),
  skill_yoke: num(),
  skill: num(),
  /** Hero ids that this hero fights well with, separated by ";". */
  comb_hero_id: text(),
  /** The skill that they cast together; 0 for none. */
  skill_comb: num(),
  title: text(),
  getform_intro: text(),
  /** Kinds of the hero's ten life stars, separated by ";". */
  fate_type: text(),
  mq_type: num(),
  hero_talk1: text(),
  hero_talk2: text(),
  hero_talk3: text(),
  act_time: num(),
  act_fury: num(),
  att: num(),
  def: num(),
  m_def: num(),
  hp: num(),
  fighting: num(),
  furyBase: num('fury_base'),
  fury: num('fury_base'),
  /** Comes before the hero's name once it is awakened. */
  awaken_title: text(),
  hitRate: num('hit'),
  missRate: num('miss'),
  crtRate: num('crt'),
  crtDmgRate: num('ant'),
  blockRate: num('att_add'),
  blockDrRate: num('att_res'),
  skillAddRate: num('skill_add'),
  skillResRate: num('skill_res'),
  leechRate: num('leech'),
  healRate: share('heal'),
  drRate: num('prd'),
  mdrRate: num('mrd'),
  sort: num(),
  stage: num(),
  coefficient: share(),
  /** The kind of equipment that the hero can wear. */
  e_mold: num(),
  /** 0: awakening is the last step. Anything else: the hero can be raised beyond it. */
  raise: num(),
  chip: text(),
  /** The item that awakens the hero. */
  awaken: num(),
  exchange_awaken_item: text(),
  /** Shared by all variants of one hero. */
  real_hero: num(),
  /** 1: the hero is in this recruit pool. */
  recruit_gold: num(),
  recruit_pub: num(),
  recruit_vip: num(),
  effect: text(),
  gift: text(),
};

export const modelColumns = {
  id: num(),
  name: text(),
  country: num(),
  quality: num(),
  monster_job: num(),
  job: num('monster_job'),
  /** 3 and above: a boss. */
  monster_Type: num('type'),
  monster_type: num(),
  _pic: text('pic'),
  pic_size: num(),
  act_type: num(),
  act_range: num(),
  show_country: num(),
  def_pic: text(),
  def_time: num(),
  bosseffect: text('effect'),
  skill: num(),
  skill_yoke: num(),
  skill_hero: num(),
  skill_mq: num(),
};

export const levelColumns = {
  level_id: num('id'),
  bosseffect1: text('effect'),
  grow: text(),
};

export const monsterColumns = {
  heroId: num('id'),
  level: num(),
  monster_reward_id: num(),
  /** 1: the monster drops copper. Anything else: a chest. */
  reward_type: num(),
  monster_reward: text(),
  fighting: num(),
  /** Above 0: a boss whose health bar has lines. */
  boss_hp_line: num(),
  boss_hp_percent: num(),
};

/** A hero or a monster, whatever can stand in a line-up. */
export class UnitVo
  extends record({ ...heroColumns, ...modelColumns, ...levelColumns, ...monsterColumns })
  implements Reward
{
  /** 1 for heroes, 0 for monsters. */
  type = 0;
  /** The id of the skin that the unit wears; 0 for none. */
  model = 0;
  num = 0;
  rwbg = 0;
  isBox = false;

  get mergeId(): number {
    return this.heroId;
  }

  /** The art of the skin that the unit wears, or else its own. */
  get pic(): string {
    return this.model ? HeroPfDefinition.instance.row(this.model).pic : this._pic;
  }

  set pic(pic: string) {
    this._pic = pic;
  }

  /** The id of the skin that the unit wears, if any. */
  get pictureId(): number | undefined {
    return this.model ? HeroPfDefinition.instance.row(this.model).id : undefined;
  }

  /** The highest level that the unit can reach from its own. */
  getMaxLv(): number {
    for (let level = this.level; ; level++) {
      const row = UpDefinition.instance.row(level, this.quality);
      if (!row.level) return level - 1;
      if (row.max_level) return level;
    }
  }

  /** The job in the form that screens show, which has only three kinds. */
  getJob(): number {
    if (this.job < 3) return this.job;
    return this.job === 3 ? 2 : 3;
  }

  getZdl(): number {
    return 0;
  }
}
