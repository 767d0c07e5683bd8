import { ShopData } from '../../shop/ShopData';

/**
 * The moment on the server's clock in ms, 0 as long as nobody knows it. Whatever begins, ends or waits goes by it,
 * and never by the phone's own.
 */
export const serverNow = (): number => ShopData.instance.mvcTime ?? 0;
