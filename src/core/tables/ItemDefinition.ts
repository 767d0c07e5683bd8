import { Definition, reader } from './Definition';
import { ItemVo } from './ItemVo';

/** All items by id. */
export class ItemDefinition extends Definition<ItemVo> {
  static get instance() {
    return reader(ItemDefinition);
  }

  constructor() {
    super('item', ItemVo, 'itemId');
  }

  /** The stored items of one type. */
  getVo1(type: number): ItemVo[] {
    return this.rows.filter((item) => item.lbtype === Number(type));
  }

  /** The stored items of one type and stage, except those for one type of equipment. */
  getVo2(type: number, stage: number, exceptEquipType: number): ItemVo[] {
    return this.getVo1(type).filter(
      (item) => item.e_stage === Number(stage) && item.e_type !== Number(exceptEquipType),
    );
  }
}
