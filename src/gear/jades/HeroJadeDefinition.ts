import { powerOf } from '../../core/tables/AttributeDefinition';

import { table } from '../../core/tables/Definition';
import { RewardVo } from '../../core/tables/RewardVo';
import { num, record, text } from '../../core/tables/record';

/** A kind of jade. */
export class HeroJadeVo extends record({
  id: num(),
  name: text(),
  quality: num(),
  /** Its place on a hero, 1 to 4. */
  type: num(),
  /** The one hero who can wear it, and only then it gains stars; 0 for any. */
  hero_id: num(),
  effect_1: text(),
  effect_2: text(),
  /** What each level above the first adds, and each tenth. */
  level_effect_1: text(),
  level_effect_2: text(),
  /** The experience that it gives when it is used up for another one. */
  cost_exp: num(),
  /** What a level takes: so much, and as much more for each level. */
  base_exp: num(),
  level_exp: num(),
  level_max: num(),
  star_effect: text(),
  /** How many others of its kind each star takes: "1;2;3". */
  star_cost: text(),
  star_max: num(),
  page: num(),
  pic: text(),
}) {
  /** The experience from one level to the next. */
  expOfLevel(level: number): number {
    return this.level_exp * level + this.base_exp;
  }

  /** How many others of its kind the next star takes. */
  copiesFor(star: number): number {
    return Number(this.star_cost.split(';')[star] || 0);
  }
}

/** A jade: one of the player's, a prize, or an empty place. */
export class JadeInfo extends RewardVo {
  readonly kind = 'jade';

  /** Which of the player's jades; -1 for a prize or an empty place. */
  id = -1;
  itemId = 0;
  level = 0;
  /** Its experience in that level. */
  levelExp = 0;
  starLv = 0;
  /** The hero who wears it; 0 in the bag. */
  belongPid = 0;
  /** 1: the player does not want to lose it. */
  lockState = 0;
  jadeVo: Readonly<HeroJadeVo> = new HeroJadeVo();
  /** What it gives a hero now. */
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

  /** A new jade of a kind that nobody owns. */
  getVo1(itemId: number): JadeInfo {
    const jadeVo = this.row(itemId);
    const { name, quality, pic } = jadeVo;
    return Object.assign(new JadeInfo(), { itemId, jadeVo, name, quality, pic, level: 1, num: 1 });
  }
}
