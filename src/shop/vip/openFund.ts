import { Constants } from '../../core/Constants';
import { openWindow } from '../../ui/window/openWindow';
import { FUNDS, VipShopData } from './VipShopData';

/** The tab of the growth funds. */
const TAB = 3;

/** Shows where a growth fund is sold: 270 for the city's building slots, 271 for recruiting, 272 for the forge. */
export function openFund(id: number): void {
  VipShopData.instance.anNiuId = FUNDS.findIndex((fund) => fund.id === id);
  openWindow(Constants.UI_ID_VIPSHOP, TAB);
}
