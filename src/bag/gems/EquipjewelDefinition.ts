import { powerOf } from '../../core/tables/AttributeDefinition';
import { getAttributesList } from '../../core/tables/attributes';
import { table } from '../../core/tables/Definition';
import { RewardVo } from '../../core/tables/RewardVo';
import { num, record, text } from '../../core/tables/record';

/** A gem: a row of the table, a stack in the bag, or a gem that a hero wears. */
export class EquipjewelVo extends record(
  {
    id: num(),
    level: num(),
    /** 1: the best gem of its type. */
    max_level: num(),
    /** The player's level needed to wear it. */
    lord_level: num(),
    type: num('gem'),
    name: text(),
    quality: num(),
    effect: text(),
    pic: text(),
  },
  RewardVo,
) {
  readonly kind = 'gem';

  override num = 1;
  /** The server's id for the gem; -1 for a row of the table. */
  s_Id = -1;
  s_bagType = -1;
  /** The hole that it is worn in, 1 to 4; 0 in the bag. */
  s_hole = 0;
  /** The hero that wears it; 0 in the bag. */
  s_heroId = 0;

  override get mergeId() {
    return this.id;
  }

  get itemId(): number {
    return this.id;
  }

  get rdmAttr(): Record<string, number> {
    return getAttributesList(this.effect);
  }

  getZdl(): number {
    return Math.floor(powerOf(Object.entries(this.rdmAttr)));
  }
}

/** All gems by type and level. */
export class EquipjewelDefinition extends table('equip_gem', EquipjewelVo, 'type', 'level') {
  declare static readonly instance: EquipjewelDefinition;

  /** The row with this id. Do not change it. */
  rowById(id: number): EquipjewelVo | undefined {
    return this.by('id', Number(id))[0];
  }

  /** A new record for this id; an empty one if the table lacks it. */
  getVoById(id: number): EquipjewelVo {
    const row = this.rowById(id);
    return row ? this.getVo(row.type, row.level) : new EquipjewelVo();
  }

  /** What three of these gems merge into. Undefined for the best of its type. Do not change it. */
  nextOf({ type, level, max_level }: EquipjewelVo): EquipjewelVo | undefined {
    return max_level === 1 ? undefined : this.by('type', type).find((gem) => gem.level === level + 1);
  }

  /** The gem that this one is merged from. Undefined for the lowest of its type. */
  belowOf({ type, level }: EquipjewelVo): EquipjewelVo | undefined {
    return this.by('type', type).find((gem) => gem.level === level - 1);
  }

  /** The number of types. They count from 1. */
  getGemTypeNum(): number {
    return this.rows.slice(-1)[0]?.type ?? 0;
  }

  /** The name of a type without the level, such as "红宝石". */
  getGemNameByType(type: number): string {
    return this.by('type', Number(type)).slice(-1)[0]?.name.slice(2) ?? '';
  }
}
