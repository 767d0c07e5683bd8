import { Constants } from '../../core/Constants';
import { openWindow } from '../../ui/window/openWindow';
import { FUNDS, VipShopData } from './VipShopData';

/** The tab with the growth funds. */
const TAB = 3;

/** Opens the page of a growth fund: 270 for the city's building slots, 271 for recruiting, 272 for the forge. */
export function openFund(id: number): void {
  VipShopData.instance.anNiuId = FUNDS.findIndex((fund) => fund.id === id);
  openWindow(Constants.UI_ID_VIPSHOP, TAB);
}
