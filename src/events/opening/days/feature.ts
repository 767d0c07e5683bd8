import { offers } from '../../../activity/offers/kinds';
import { Constants } from '../../../core/Constants';
import type { Feature } from '../../../core/features';
import { OpeningTab } from '../KaifuHdData';
import { days, daysWait, SEVEN_DAYS } from './days';

/** Seven days of tasks. Their points are spent in a shop of their own. */
export const feature: Feature = {
  hubPages: [
    offers({
      window: Constants.UI_ID_KAIFUHUODONG,
      tab: OpeningTab.days,
      runs: [SEVEN_DAYS],
      name: 1008801,
      icon: '272_json.days',
      hero: 'zhaoyun',
      sections: days,
      dot: daysWait,
      page: () => import('./KaifuHd1').then((m) => m.KaifuHd1),
    }),
  ],
};
