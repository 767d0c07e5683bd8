import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { ShareController } from './ShareController';
import { ShareEvent } from './ShareEvents';

/** Rewards for using the phone app around the game. Each channel offers different ones, or none. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_SHARE]: { load: () => import('./ShareModule').then((m) => m.ShareModule) },
  },
  controllers: [ShareController],
  queries: [{ gate: Fun.share, ask: () => dispatch(new ShareEvent()) }],
};
