import type { DisplayObject, List } from '../engine';
import { showRecords } from '../ui/records';
import { ShopData } from './ShopData';

/** Fills a list with what a shop sells. `none` tells that this is nothing, once the server has answered. */
export function showGoods(
  list: List,
  shopId: number,
  none: DisplayObject,
  goods = ShopData.instance.goodsOf(shopId),
): void {
  none.visible = false;
  showRecords(list, goods, ShopData.instance.replyOf(shopId) && none);
}
