import { powerOf } from '../../core/tables/AttributeDefinition';
import { getAttributesList } from '../../core/tables/attributes';
import { table } from '../../core/tables/Definition';
import { RewardVo } from '../../core/tables/RewardVo';
import { num, record, text } from '../../core/tables/record';

/** A gem: one of the table, a stack in the bag, or one that a hero wears. */
export class EquipjewelVo extends record(
  {
    id: num(),
    level: num(),
    /** 1: there is no better one of its type. */
    max_level: num(),
    /** The player's level from which heroes can wear it. */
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
  /** By what the server knows it; -1 for one of the table. */
  s_Id = -1;
  s_bagType = -1;
  /** 1 to 4 on a hero, 0 in the bag. */
  s_hole = 0;
  /** The hero who wears it, 0 in the bag. */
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

  /** The stored gem with an id. */
  rowById(id: number): EquipjewelVo | undefined {
    return this.by('id', Number(id))[0];
  }

  /** A record of the caller's own; an empty one for an id that the table lacks. */
  getVoById(id: number): EquipjewelVo {
    const row = this.rowById(id);
    return row ? this.getVo(row.type, row.level) : new EquipjewelVo();
  }

  /** What three of a gem become, for reading only; nothing for the best of its type. */
  nextOf({ type, level, max_level }: EquipjewelVo): EquipjewelVo | undefined {
    return max_level === 1 ? undefined : this.by('type', type).find((gem) => gem.level === level + 1);
  }

  /** What a gem is made of; nothing for the least of its type. */
  belowOf({ type, level }: EquipjewelVo): EquipjewelVo | undefined {
    return this.by('type', type).find((gem) => gem.level === level - 1);
  }

  /** How many types there are, counted from 1. */
  getGemTypeNum(): number {
    return this.rows.slice(-1)[0]?.type ?? 0;
  }

  /** "红宝石": the name without the level in front of it. */
  getGemNameByType(type: number): string {
    return this.by('type', Number(type)).slice(-1)[0]?.name.slice(2) ?? '';
  }
}
