import { table } from './Definition';
import { RewardVo } from './RewardVo';
import { num, record, text } from './record';

/** What using an item does. */
export enum ItemType {
  /** Leads to where it is needed. */
  material = 0,
  gift = 1,
  /** Of the forge, which they lead to. */
  blueprint = 3,
  /** Of the secret realm, which has a bag of its own. */
  realm = 4,
  /** The player chooses one thing from it. */
  choiceBox = 5,
  /** A voucher for a hero's look. */
  heroSkin = 6,
  /** For heroes. */
  present = 7,
  supply = 12,
}

/** An item of the backpack. */
export class ItemVo extends record(
  {
    itemId: num('id'),
    name: text(),
    intro: text(),
    quality: num(),
    /** An `ItemType`. */
    lbtype: num('type'),
    pic: text(),
    /** Where-to-get list. */
    guide: text(),
    /** Jump link of the use button, offered while the function `lock` is open. */
    use_guide: text(),
    reward: text(),
    /** 2: the backpack shows stacks of at most `fold2`. */
    fold: num(),
    fold2: num(),
    lock: num(),
    donate: num(),
    /** Blueprints: what forging costs, the equipment's stage and type, and the price of an exchange. */
    e_cost: text(),
    e_stage: num(),
    e_type: num(),
    e_limit: num(),
    e_exchange: text(),
    page: num(),
    /** Hours that a skin voucher lasts; 0 for ever. */
    skin_time: num(),
    hero: text(),
    /** How much of a need one item covers. */
    param1: num(),
    param2: text(),
    /** The daily attempts that grow when the item is used: kind;index. */
    remind: text(),
  },
  RewardVo,
) {
  override get mergeId() {
    return this.itemId;
  }
}

/** All items by id. */
export class ItemDefinition extends table('item', ItemVo, 'itemId') {
  declare static readonly instance: ItemDefinition;

  /** The stored items of one type. */
  getVo1(type: number): readonly ItemVo[] {
    return this.by('lbtype', Number(type));
  }

  /** The stored items of one type and stage, except those for one type of equipment. */
  getVo2(type: number, stage: number, exceptEquipType: number): ItemVo[] {
    return this.getVo1(type).filter(
      (item) => item.e_stage === Number(stage) && item.e_type !== Number(exceptEquipType),
    );
  }
}
