import { toppedUp } from '../../activity/ActivityData';
import { packs, tiers } from '../../activity/offers/kinds';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { KaifuHdController } from './KaifuHdController';
import { KaifuHdData, OpeningTab } from './KaifuHdData';

const window = Constants.UI_ID_KAIFUHUODONG;

/**
 * The events of the server's first days (`KaifuHd…`), in a window of their own. Its pages are the `hubPages` in this
 * file and in the subfolders. Each is an event, see `activity/offers/kinds.ts`, on one of the `OpeningTab`s.
 */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_KAIFUHUODONG]: { load: () => import('./KaifuHdModule').then((m) => m.KaifuHdModule) },
  },
  icons: [
    {
      at: 'main',
      id: 2,
      picture: 'huodong_json.hd_2',
      gate: Fun.opening,
      window,
      isThere: () => KaifuHdData.instance.getBolAll(),
      waits: () => KaifuHdData.instance.setNoteAll(),
    },
  ],
  controllers: [KaifuHdController],
  hubPages: [
    packs({
      window,
      tab: OpeningTab.packs,
      runs: [{ kind: 240, gate: Fun.valuePacks }],
      name: 1006300,
      icon: '247_json.247_7',
      hero: 'sunce',
      cells: 'pictures',
    }),
    tiers({
      window,
      tab: OpeningTab.topUps,
      runs: [{ kind: 15, gate: Fun.totalTopUp }],
      name: 1006315,
      icon: '247_json.247_5',
      hero: 'caocao',
      reached: toppedUp,
      total: 1004836,
    }),
  ],
};
