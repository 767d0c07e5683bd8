import { table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';

/** A chest that a wheel gives besides, after so many draws. */
export class Huodong2Vo extends record({
  /** Claimed like goods of the activity, by this id. */
  id: num(),
  /** Which wheel it belongs to. */
  shop_id: num(),
  times: num(),
  reward: text(),
}) {}

/** The chests of all wheels and lotteries. */
export class Huodong2Definition extends table('hd_luckbox', Huodong2Vo, 'id') {
  declare static readonly instance: Huodong2Definition;

  /** Those of one wheel. */
  getShopBuyType(wheel: number): readonly Huodong2Vo[] {
    return this.by('shop_id', wheel);
  }
}
