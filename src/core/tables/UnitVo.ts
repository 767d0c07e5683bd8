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
  /** Skills: the hero's own, the famed weapon's, the bond's, the basic attack. */
  skill_hero: num(),
  skill_mq: num(),
  skill_yoke: num(),
  skill: num(),
  /** Hero ids that this hero fights well with, separated by ";". */
  comb_hero_id: text(),
  /** What they do together; 0 for none. */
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
  /** Stands before the name of the awakened hero. */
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
  /** Which equipment the hero wears. */
  e_mold: num(),
  /** Not 0: can be raised beyond awakening. */
  raise: num(),
  chip: text(),
  /** The item that awakens the hero. */
  awaken: num(),
  exchange_awaken_item: text(),
  /** Variants of one hero share it. */
  real_hero: num(),
  /** 1: is in this recruit pool. */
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
  /** 3 and above are bosses. */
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
  /** 1: its loot shows as copper, else as a box. */
  reward_type: num(),
  monster_reward: text(),
  fighting: num(),
  /** Above 0: a boss whose health bar has lines. */
  boss_hp_line: num(),
  boss_hp_percent: num(),
};

/** Who can stand in a line-up: a hero or a monster. */
export class UnitVo
  extends record({ ...heroColumns, ...modelColumns, ...levelColumns, ...monsterColumns })
  implements Reward
{
  /** 1 for heroes, 0 for monsters. */
  type = 0;
  /** The skin worn; 0 for none. */
  model = 0;
  num = 0;
  rwbg = 0;
  isBox = false;

  get mergeId(): number {
    return this.heroId;
  }

  /** Art of the skin worn, else the unit's own. */
  get pic(): string {
    return this.model ? HeroPfDefinition.instance.row(this.model).pic : this._pic;
  }

  set pic(pic: string) {
    this._pic = pic;
  }

  /** The skin worn, if any. */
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

  /** The job as screens show it: three kinds. */
  getJob(): number {
    if (this.job < 3) return this.job;
    return this.job === 3 ? 2 : 3;
  }

  getZdl(): number {
    return 0;
  }
}
