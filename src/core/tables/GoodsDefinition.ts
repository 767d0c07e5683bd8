import { table } from './Definition';
import { RewardVo } from './RewardVo';
import { num, record, text } from './record';

/** A currency or another resource that is only counted, or a kind of thing that has a table of its own. */
export class GoodsVo extends record(
  {
    name: text(),
    /** The code in reward strings. For a currency it is also the name of the player's field with the amount. */
    coding: text(),
    /** 1: a resource that is only counted. Anything else: the record comes from the kind's own table. */
    goods_type: num(),
    quality: num(),
    show_type: num(),
    intro: text(),
    pic: text(),
    /** Jump link to where the goods come from; "0" or empty for none. */
    guide: text(),
    /** Lists where the player can get the goods, if there is no jump link. */
    guide_2: text(),
  },
  RewardVo,
) {
  /** If the reward is a monster: the id of the monster to show. */
  declare biaoId?: number;

  override get mergeId() {
    return this.coding;
  }
}

/** Currencies and the kinds of things that can be won, by their code. */
export class GoodsDefinition extends table('goods', GoodsVo, 'coding') {
  declare static readonly instance: GoodsDefinition;

  /** The stored record, if its `show_type` is this one. */
  getVo1(coding: string, showType: number | string): GoodsVo | undefined {
    const vo = this.list[coding];
    return vo?.show_type === Number(showType) ? vo : undefined;
  }
}
