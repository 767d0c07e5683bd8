import { table } from './Definition';
import { RewardVo } from './RewardVo';
import { num, record, text } from './record';

/** A currency or another counted resource, or a kind of thing whose records come from another table. */
export class GoodsVo extends record(
  {
    name: text(),
    /** The code in reward strings; for a currency also the player's field that holds the amount. */
    coding: text(),
    /** 1: counted as it is. Anything else: the record comes from the kind's own table. */
    goods_type: num(),
    quality: num(),
    show_type: num(),
    intro: text(),
    pic: text(),
    /** Jump link to where the goods come from; "0" or empty for none. */
    guide: text(),
    /** Where-to-get list, for goods without a jump link. */
    guide_2: text(),
  },
  RewardVo,
) {
  /** The monster shown, for rewards that are monsters. */
  declare biaoId?: number;

  override get mergeId() {
    return this.coding;
  }
}

/** Currencies and the kinds of things that can be won, by code. */
export class GoodsDefinition extends table('goods', GoodsVo, 'coding') {
  declare static readonly instance: GoodsDefinition;

  /** The stored record, if it has that variant number. */
  getVo1(coding: string, showType: number | string): GoodsVo | undefined {
    const vo = this.list[coding];
    return vo?.show_type === Number(showType) ? vo : undefined;
  }
}
