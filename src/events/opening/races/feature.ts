import { ActivityData } from '../../../activity/ActivityData';
import { offers } from '../../../activity/offers/kinds';
import { Constants } from '../../../core/Constants';
import type { Feature } from '../../../core/features';
import { OpeningTab } from '../KaifuHdData';
import { raceSections, raceTasksWait, runs } from './races';

/**
 * Races in the server's first days: highest tower floor, furthest campaign stage and most power. Each has a few days.
 * There are tasks beside them.
 */
export const feature: Feature = {
  hubPages: [
    offers({
      window: Constants.UI_ID_KAIFUHUODONG,
      tab: OpeningTab.races,
      runs,
      name: 1008802,
      icon: '272_json.races',
      hero: 'lvbu',
      sections: raceSections,
      dot: raceTasksWait,
      until: (id) => ActivityData.instance.countsUntil(id),
      page: () => import('./KaifuHd2').then((m) => m.KaifuHd2),
    }),
  ],
};
