import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { ShopInfoEvent } from './ShopEvents';

/** Asks the server what a shop sells, and how much of it is left. `ShopData.update` tells when it is known. */
export function askShop(shop: number): void {
  dispatch(new ShopInfoEvent(shop));
}
