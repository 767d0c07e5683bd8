import { powerOf } from '../../core/tables/AttributeDefinition';
import { type Attribute, addAttribute, getAttributesArray } from '../../core/tables/attributes';
import { table } from '../../core/tables/Definition';
import { RewardVo } from '../../core/tables/RewardVo';
import { num, record, text } from '../../core/tables/record';
import { EquipjewelDefinition } from '../gems/EquipjewelDefinition';

/** Kinds of gems that were once set into the pieces themselves. */
const SOCKETS = [1, 2, 3];

/** A piece of equipment: what the table says of it, and what its owner has made of it. */
export class EquipVo extends record(
  {
    itemId: num('id'),
    name: text(),
    /** A short word after the name. */
    title: text(),
    intro: text(),
    quality: num(),
    /** Its place on a hero, 1 to 4. */
    type: num(),
    pic: text(),
    guide: text(),
    att: num(),
    hp: num(),
    def: num(),
    m_def: num(),
    /** Above 0: part of a set. */
    suit_id: num(),
    /** What it is forged into, whether that is the end of the line, and what it takes. */
    cast_id: num(),
    cast_max: num(),
    cast_pro: num(),
    cast_cost: text(),
    effect: text(),
    /** Group and group's name in the compendium; 0 for none. */
    client_group: num(),
    client_name: text(),
    stage: num(),
    /** Who can wear it: one of three kinds of heroes, 4 for all. */
    mold: num(),
    level_max: num(),
    refine_max: num(),
    gem_max: num(),
    star_max: num(),
    /** The experience that it gives when it is used up for another piece. */
    base_exp: num(),
    page: num(),
    /** What a level takes: the first, and as much more for each level. */
    level_base_exp: num(),
    level_exp: num(),
    /** What each level above the first adds. */
    level_effect: text(),
  },
  RewardVo,
) {
  readonly kind = 'equip';

  /** Which of the player's pieces; 0 for one of the table. */
  id = 0;
  /** The hero who wears it; 0 or less in the bag. */
  belongPid = 0;
  /** A new piece has level 1, one of the table 0. */
  enhanceLv = 0;
  enhanceLvExp = 0;
  refiningLv = 0;
  startLv = 0;
  /** Five levels; those at 1, 2 and 3 are of the gems of these kinds. */
  jewels = '0;0;0;0;0';
  /** 1: the player does not want to lose it. */
  lockState = 0;
  /** What this piece has beside all others of its kind. */
  rdmAttr: Record<string, number> = {};
  bagType = 0;
  /** Materials that have raised the chance of its synthesis. */
  castNums: readonly unknown[] = [];

  /** The power, and what it was worked out from. Lists are sorted by it. */
  #power?: { enhanceLv: number; jewels: string; rdmAttr: object; value: number };
  #best?: number;

  override get mergeId() {
    return this.itemId;
  }

  get isWorn(): boolean {
    return this.belongPid > 0;
  }

  getIsuit(): boolean {
    return this.suit_id > 0;
  }

  /** What it gives a hero now, without what is random. */
  getAttributes(): Attribute[] {
    const levels = this.jewels.split(';').map(Number);
    return this.attributesAt(this.enhanceLv, (gem) => levels[gem] || 0);
  }

  /** The same at its highest level, with the best gems. */
  getAttributes1(): Attribute[] {
    return this.attributesAt(this.level_max, () => this.gem_max);
  }

  private attributesAt(level: number, gemLevel: (gem: number) => number): Attribute[] {
    const sums: Attribute[] = [
      ['att', 0],
      ['def', 0],
      ['hp', 0],
    ];
    for (const attribute of this.bareAttributes(level)) addAttribute(sums, attribute);
    for (const gem of SOCKETS) {
      const [first] = getAttributesArray(EquipjewelDefinition.instance.row(gem, gemLevel(gem)).effect);
      if (first) addAttribute(sums, first);
    }
    return sums.filter(([, value]) => value > 0);
  }

  /** What the piece itself gives at a level. */
  bareAttributes(level = this.enhanceLv): Attribute[] {
    const sums = getAttributesArray(this.effect);
    for (const [code, value] of getAttributesArray(this.level_effect)) {
      addAttribute(sums, [code, Math.ceil(value * (level - 1))]);
    }
    return sums;
  }

  getZdl(): number {
    const { enhanceLv, jewels, rdmAttr } = this;
    const known = this.#power;
    if (known?.enhanceLv === enhanceLv && known.jewels === jewels && known.rdmAttr === rdmAttr)
      return known.value;
    const value = Math.floor(powerOf([...this.getAttributes(), ...Object.entries(rdmAttr)]));
    this.#power = { enhanceLv, jewels, rdmAttr, value };
    return value;
  }

  /** The power that it can reach. */
  getZdl1(): number {
    this.#best ??= Math.floor(powerOf(this.getAttributes1()));
    return this.#best;
  }

  /** The experience from one level to the next. */
  expOfLevel(level: number): number {
    return this.level_exp * level + this.level_base_exp;
  }

  /** All experience in it. */
  getExp(): number {
    let exp = this.base_exp + this.enhanceLvExp;
    for (let level = 1; level < this.enhanceLv; level++) exp += Math.ceil(this.expOfLevel(level));
    return exp;
  }
}

/** All equipment by id. */
export class EquipDefinition extends table('equip', EquipVo, 'itemId') {
  declare static readonly instance: EquipDefinition;

  /** In the order of the compendium. */
  getEquipList(): EquipVo[] {
    return [...this.rows].sort(
      (a, b) => a.client_group - b.client_group || a.quality - b.quality || a.itemId - b.itemId,
    );
  }
}
