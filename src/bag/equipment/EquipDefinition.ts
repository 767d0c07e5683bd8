import { powerOf } from '../../core/tables/AttributeDefinition';
import { type Attribute, addAttribute, getAttributesArray } from '../../core/tables/attributes';
import { table } from '../../core/tables/Definition';
import { RewardVo } from '../../core/tables/RewardVo';
import { num, record, text } from '../../core/tables/record';
import { EquipjewelDefinition } from '../gems/EquipjewelDefinition';

/** Types of the gems in `jewels`. These are set into the piece itself, unlike the gems that heroes wear. */
const SOCKETS = [1, 2, 3];

/** A piece of equipment: its row of the table, and what the player has made of it. */
export class EquipVo extends record(
  {
    itemId: num('id'),
    name: text(),
    /** A short word that is shown after the name. */
    title: text(),
    intro: text(),
    quality: num(),
    /** The place on a hero where it is worn, 1 to 4. */
    type: num(),
    pic: text(),
    guide: text(),
    att: num(),
    hp: num(),
    def: num(),
    m_def: num(),
    /** The equipment set; 0 for none. */
    suit_id: num(),
    /** Synthesis: the next piece of the line, whether this is the last one, the chance, and the cost. */
    cast_id: num(),
    cast_max: num(),
    cast_pro: num(),
    cast_cost: text(),
    effect: text(),
    /** The compendium's group and its name; 0 for none. */
    client_group: num(),
    client_name: text(),
    stage: num(),
    /** The kind of heroes that can wear it: 1 to 3, or 4 for all. */
    mold: num(),
    level_max: num(),
    refine_max: num(),
    gem_max: num(),
    star_max: num(),
    /** The experience that it gives when it is fed to another piece, without what was spent on it. */
    base_exp: num(),
    page: num(),
    /** Experience for a level: `level_base_exp + level * level_exp`. */
    level_base_exp: num(),
    level_exp: num(),
    /** The attributes that each level above the first adds. */
    level_effect: text(),
  },
  RewardVo,
) {
  readonly kind = 'equip';

  /** The player's id for this piece; 0 for a row of the table. */
  id = 0;
  /** The hero that wears it; 0 or less in the bag. */
  belongPid = 0;
  /** Pieces of the player start at level 1. Rows of the table have 0. */
  enhanceLv = 0;
  enhanceLvExp = 0;
  refiningLv = 0;
  startLv = 0;
  /** Levels of the gems that are set into this piece, by type. Only the types in `SOCKETS` count. */
  jewels = '0;0;0;0;0';
  /** 1: locked, so that it is not used up. */
  lockState = 0;
  /** The random attributes of this piece, by code. */
  rdmAttr: Record<string, number> = {};
  bagType = 0;
  /** Extra materials that have raised the chance of its synthesis. */
  castNums: readonly unknown[] = [];

  /** The last power, with the values it was calculated from. Kept because lists are sorted by power. */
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

  /** The attributes that it gives a hero now, without the random ones. */
  getAttributes(): Attribute[] {
    const levels = this.jewels.split(';').map(Number);
    return this.attributesAt(this.enhanceLv, (gem) => levels[gem] || 0);
  }

  /** Like `getAttributes`, but at the highest level and with the best gems. */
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

  /** The attributes at a level, without gems and random ones. */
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

  /** The power at the highest level and with the best gems. */
  getZdl1(): number {
    this.#best ??= Math.floor(powerOf(this.getAttributes1()));
    return this.#best;
  }

  /** The experience needed to leave a level. */
  expOfLevel(level: number): number {
    return this.level_exp * level + this.level_base_exp;
  }

  /** The experience in this piece: its `base_exp` and all that was fed to it. */
  getExp(): number {
    let exp = this.base_exp + this.enhanceLvExp;
    for (let level = 1; level < this.enhanceLv; level++) exp += Math.ceil(this.expOfLevel(level));
    return exp;
  }
}

/** All equipment by table id. */
export class EquipDefinition extends table('equip', EquipVo, 'itemId') {
  declare static readonly instance: EquipDefinition;

  /** All equipment in the order of the compendium. */
  getEquipList(): EquipVo[] {
    return [...this.rows].sort(
      (a, b) => a.client_group - b.client_group || a.quality - b.quality || a.itemId - b.itemId,
    );
  }
}
