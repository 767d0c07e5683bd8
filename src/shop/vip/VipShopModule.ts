/*
 * Builds the four tabs of the window, pairing a page class with its texts, pictures and an
 * optional red-dot check. Pages and checks are passed as functions, so a check reads the shop data
 * as it is when called. The gold tab has no check.
 */
import { ActivityData, MONTHLY_CARDS } from '../../activity/ActivityData';
import { lang } from '../../core/text/lang';
import { HubModule, type HubTab } from '../../ui/window/HubModule';
import { JijinPanel } from './JijinPanel';
import { FUNDS, PACKS, VipShopData } from './VipShopData';
import { VipShopPanel1 } from './VipShopPanel1';
import { VipShopPanel2 } from './VipShopPanel2';
import { Welfare3 } from './Welfare3';

/** Background of each tab. */
const BACKGROUNDS = ['213bg_jpg', '213bg_jpg', '213bg1_jpg', '213bg2_jpg'];

/**
 * `id` is also the index into `BACKGROUNDS`, and `openFund` relies on 3 being the growth funds.
 */
const tab = (id: number, text: number, page: HubTab['page'], dot?: () => boolean): HubTab => ({
  id,
  label: () => lang(text),
  // Uses odd numbers only: tabs 0 to 3 take pictures 1, 3, 5 and 7.
  icon: () => `213_json.213_1_${2 * id + 1}`,
  listed: () => true,
  page,
  dot,
  background: BACKGROUNDS[id],
});

/** The window of the VIP shop: gold, packs, monthly cards and growth funds, all for real money. */
export class VipShopModule extends HubModule {
  protected override hasCurrencies = true;

  constructor() {
    super();
    const shop = VipShopData.instance;
    // `setNote1` counts groups from 1 but `setNote2` counts funds from 0, hence `i + 1` in just
    // one check.
    this.tabs = [
      tab(0, 1008601, () => VipShopPanel1),
      tab(
        1,
        1008602,
        () => VipShopPanel2,
        () => PACKS.some((_, i) => shop.setNote1(i + 1)),
      ),
      tab(
        2,
        1008603,
        () => Welfare3,
        () => ActivityData.instance.setNote2(MONTHLY_CARDS),
      ),
      tab(
        3,
        1009063,
        () => JijinPanel,
        () => FUNDS.some((_, i) => shop.setNote2(i)),
      ),
    ];
    this.topUi.title.source = 'wz_json.68';
  }
}
