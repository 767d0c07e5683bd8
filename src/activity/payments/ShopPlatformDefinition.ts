/*
 * Finds the product id that goods have on a given platform.
 */
import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** The product id of goods on a platform. */
export class ShopPlatformVo extends record({
  id: num('shop_list_id'),
  type: num(),
  pid: text(),
}) {}

export class ShopPlatformDefinition extends table('shop_platform', ShopPlatformVo, 'id', 'type') {
  declare static readonly instance: ShopPlatformDefinition;

  /**
   * Rows are keyed by both columns, so goods 12 on channel 20002 are found under `12_20002`.
   * Without such a row the result is undefined.
   */
  getPlatFormID(goodsId: number, channel: number | string | undefined): string | undefined {
    return this.list[`${goodsId}_${channel}`]?.pid;
  }
}
