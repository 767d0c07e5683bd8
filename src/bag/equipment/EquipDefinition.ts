import { table } from '../../core/tables/Definition';
import { RewardVo } from '../../core/tables/RewardVo';
import { num, record, text } from '../../core/tables/record';

/** A piece of equipment. */
export class EquipVo extends record(
  {
    itemId: num('id'),
    name: text(),
    title: text(),
    intro: text(),
    quality: num(),
    /** Its place on a hero, 1 to 4. */
    type: num(),
    pic: text(),
    guide: text(),
    /** Above 0: part of a set. */
    suit_id: num(),
    effect: text(),
    /** Group and group's name in the compendium; 0 for none. */
    client_group: num(),
    client_name: text(),
    stage: num(),
    /** Who can wear it: one of three kinds of heroes, 4 for all. */
    mold: num(),
  },
  RewardVo,
) {
  readonly kind = 'equip';

  override get mergeId() {
    return this.itemId;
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
