import type { DisplayObject, List } from '../engine';
import { showRecords } from '../ui/records';
import { ShopData } from './ShopData';

/** Fills a list with the goods of a shop. `none` appears if there are none, but only after the server has replied. */
export function showGoods(
  list: List,
  shopId: number,
  none: DisplayObject,
  goods = ShopData.instance.goodsOf(shopId),
): void {
  none.visible = false;
  showRecords(list, goods, ShopData.instance.replyOf(shopId) && none);
}
