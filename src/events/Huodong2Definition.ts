import { table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';

/** A chest that opens after a number of draws at a wheel. */
export class Huodong2Vo extends record({
  /** A chest is claimed like goods of the activity, with this id. */
  id: num(),
  /** The group of chests, one for each wheel. */
  shop_id: num(),
  times: num(),
  reward: text(),
}) {}

/** The chests of all wheels and lotteries. */
export class Huodong2Definition extends table('hd_luckbox', Huodong2Vo, 'id') {
  declare static readonly instance: Huodong2Definition;

  /** The chests of one wheel. */
  getShopBuyType(wheel: number): readonly Huodong2Vo[] {
    return this.by('shop_id', wheel);
  }
}
