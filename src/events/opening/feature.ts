import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { KaifuHdController } from './KaifuHdController';

/**
 * The events of the server's first days (`KaifuHd…`), in a window of their own. Its pages are `hubPages` of the folders
 * here: each an event, see `activity/offers/kinds.ts`, on one of the `OpeningTab`s.
 */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_KAIFUHUODONG]: { load: () => import('./KaifuHdModule').then((m) => m.KaifuHdModule) },
  },
  controllers: [KaifuHdController],
};
