import { powerOf } from '../../core/tables/AttributeDefinition';

import { table } from '../../core/tables/Definition';
import { RewardVo } from '../../core/tables/RewardVo';
import { num, record, text } from '../../core/tables/record';

/** A kind of jade. */
export class HeroJadeVo extends record({
  id: num(),
  name: text(),
  quality: num(),
  /** The place on a hero where it is worn, 1 to 4. */
  type: num(),
  /** The only hero that can wear it, by table id; 0 for any. Only jades of one hero can gain stars. */
  hero_id: num(),
  effect_1: text(),
  effect_2: text(),
  /** The attributes that each level above the first adds, and those that every tenth level adds. */
  level_effect_1: text(),
  level_effect_2: text(),
  /** The experience that it gives when it is fed to another jade, without what was spent on it. */
  cost_exp: num(),
  /** Experience for a level: `base_exp + level * level_exp`. */
  base_exp: num(),
  level_exp: num(),
  level_max: num(),
  star_effect: text(),
  /** How many jades of the same kind each star costs: "1;2;3". */
  star_cost: text(),
  star_max: num(),
  page: num(),
  pic: text(),
}) {
  /** The experience needed to leave a level. */
  expOfLevel(level: number): number {
    return this.level_exp * level + this.base_exp;
  }

  /** How many jades of the same kind the next star costs. */
  copiesFor(star: number): number {
    return Number(this.star_cost.split(';')[star] || 0);
  }
}

/** A jade: one of the player's, one in a reward, or an empty place. */
export class JadeInfo extends RewardVo {
  readonly kind = 'jade';

  /** The player's id for this jade. -1 in a reward and for an empty place. */
  id = -1;
  itemId = 0;
  level = 0;
  /** The experience towards the next level. */
  levelExp = 0;
  starLv = 0;
  /** The hero that wears it; 0 in the bag. */
  belongPid = 0;
  /** 1: locked, so that it is not used up. */
  lockState = 0;
  jadeVo: Readonly<HeroJadeVo> = new HeroJadeVo();
  /** The attributes that it gives a hero now. */
  rdmAttr: Record<string, number> = {};

  override get mergeId() {
    return this.itemId;
  }

  getZdl(): number {
    return Math.floor(powerOf(Object.entries(this.rdmAttr)));
  }
}

/** All kinds of jades. */
export class HeroJadeDefinition extends table('hero_mq_jade', HeroJadeVo, 'id') {
  declare static readonly instance: HeroJadeDefinition;

  /** A new record of a jade at level 1, as rewards show it. */
  getVo1(itemId: number): JadeInfo {
    const jadeVo = this.row(itemId);
    const { name, quality, pic } = jadeVo;
    return Object.assign(new JadeInfo(), { itemId, jadeVo, name, quality, pic, level: 1, num: 1 });
  }
}
