import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { ShopInfoEvent } from './ShopEvents';

/** Requests the goods of a shop and how many are left. `ShopData.update` changes when they have arrived. */
export function askShop(shop: number): void {
  dispatch(new ShopInfoEvent(shop));
}
