import { WarType } from '../../battle/WarType';
import type { Feature } from '../../core/features';
import { lang } from '../../core/text/lang';
import { SeatData } from './SeatData';

/** The fight of all servers for twenty-four seats: only state so far. */
export const feature: Feature = {
  battles: {
    [WarType.TYPE23]: {
      page: () => import('../../battle/result/TeamsPage').then((m) => m.TeamsPage),
      preview: () => ({ title: lang(1007433) }),
      team: {
        size: () => 5,
        saved() {
          SeatData.instance.zhrBol = 1;
        },
      },
    },
  },
};
