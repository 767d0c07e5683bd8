import { powerOf } from '../../core/tables/AttributeDefinition';
import { type Attribute, addAttribute, getAttributesArray } from '../../core/tables/attributes';
import { table } from '../../core/tables/Definition';
import { RewardVo } from '../../core/tables/RewardVo';
import { num, record, text } from '../../core/tables/record';
import { getRewards } from '../../core/tables/rewards';
import { LanguageManager } from '../../core/text/LanguageManager';

/** A text about the bonus of a treasure. It has places for two values, each divided by its `vaule…_client`. */
export class BaoWuIntroVo extends record({
  id: num(),
  intro: text(),
  vaule1_client: num(),
  vaule2_client: num(),
}) {}
export class BaoWuIntroDefinition extends table('treasure_intro', BaoWuIntroVo, 'id') {}

/** The attributes that each enhancement adds to a treasure of this quality. */
class BaoWuLvVo extends record({ baowuId: num('id'), quality: num(), effect: text() }) {}
export class BaoWuLvDefinition extends table('treasure_level', BaoWuLvVo, 'quality') {}

/** The attributes that each refining adds to a treasure of this quality. */
class BaoWuZhLVo extends record({ baowuId: num('id'), quality: num(), effect: text() }) {}
export class BaoWuZhLDefinition extends table('treasure_refine', BaoWuZhLVo, 'quality') {}

/** A treasure: a picture whose pieces the player restores. */
export class BaoWuVo extends record(
  {
    baowuId: num('id'),
    name: text(),
    intro_type: num(),
    quality: num(),
    /** The number of its tier. */
    type: num(),
    pic: text(),
    effect: text(),
    chip_num: num(),
    effect_country: num(),
    skill_vaule1: text(),
    skill_vaule2: text(),
    /** The price of restoring one piece. */
    cost: text(),
    /** The banner of its tier. */
    pic2: text(),
    /** How many pieces the picture has side by side. */
    row: num(),
    /** 1: the restored treasure glows. */
    client_effect: num(),
  },
  RewardVo,
) {
  readonly kind = 'treasure';
  enhanceLv?: number;
  castLv?: number;

  /** The bonus as text. */
  get intro(): string {
    return effectText(this.intro_type, {
      effect: this.effect,
      country: this.effect_country,
      skill: this.skill_vaule1,
      reward: this.skill_vaule2,
    });
  }

  getZdl(): number {
    const sums: Attribute[] = [];
    const add = (effect: string, times = 1) => {
      for (const [code, value] of getAttributesArray(effect)) addAttribute(sums, [code, value * times]);
    };
    add(this.effect);
    add(BaoWuLvDefinition.instance.row(this.quality).effect, this.enhanceLv ?? 0);
    add(BaoWuZhLDefinition.instance.row(this.quality).effect, this.castLv ?? 0);
    return Math.floor(powerOf(sums.filter(([, value]) => value > 0)));
  }
}

export class BaoWuDefinition extends table('treasure_main', BaoWuVo, 'baowuId') {
  declare static readonly instance: BaoWuDefinition;

  /** The treasures of a tier. */
  getType(type: number): readonly BaoWuVo[] {
    return this.by('type', type);
  }
}

interface Gains {
  effect?: string;
  /** Set if only the heroes of one country get the bonus. */
  country?: number | string;
  skill?: number | string;
  /** The reward that the skill gives. */
  reward?: string;
}

/** The text about a bonus, with its values filled in. `mark` can format the values. */
export function effectText(intro: number, gains: Gains, mark = (value: string) => value): string {
  const { intro: text, vaule1_client: one, vaule2_client: two } = BaoWuIntroDefinition.instance.row(intro);
  const values: (string | number)[] = [];
  const { effect, country, skill, reward = '' } = gains;
  if (effect) {
    if (country && country !== '0') values.push('');
    values.push(Number(getAttributesArray(effect)[0]?.[1] ?? 0) / (one || two || 1));
  } else if (skill) {
    values.push(Number(skill) / (one || 1));
    const [first] = getRewards(reward);
    if (first) values.push(`${first.name}x${Number(first.num) * (two || 1)}`);
  }
  const [a = '', b = ''] = values.map((value) => mark(String(value)));
  return LanguageManager.getInstance().getReplaceString(text, a, b);
}
