import { table } from './Definition';
import { RewardVo } from './RewardVo';
import { num, record, text } from './record';

/** What happens when an item is used. */
export enum ItemType {
  /** Leads to the place where it is needed. */
  material = 0,
  gift = 1,
  /** Leads to the forge. */
  blueprint = 3,
  /** Belongs to the secret realm, which has a bag of its own. */
  realm = 4,
  /** The player chooses one thing from it. */
  choiceBox = 5,
  /** A voucher for a hero's skin. */
  heroSkin = 6,
  /** A present for a hero. */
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
    /** Lists where the player can get the item. */
    guide: text(),
    /** Jump link of the use button, offered while the function `lock` is open. */
    use_guide: text(),
    reward: text(),
    /** 2: the backpack shows stacks of at most `fold2`. */
    fold: num(),
    fold2: num(),
    lock: num(),
    donate: num(),
    /** For blueprints: the cost of forging, the equipment's stage and type, and the price of an exchange. */
    e_cost: text(),
    e_stage: num(),
    e_type: num(),
    e_limit: num(),
    e_exchange: text(),
    page: num(),
    /** How many hours the skin from a voucher lasts; 0 for ever. */
    skin_time: num(),
    hero: text(),
    /** How much one item counts where a certain amount is needed. */
    param1: num(),
    param2: text(),
    /** The daily attempts that using the item adds: "kind;index". */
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
