import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { ShareController } from './ShareController';
import { ShareEvent } from './ShareEvents';

/** Rewards for what the player does with the host app around the game. Each channel offers others, or none. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_SHARE]: { load: () => import('./ShareModule').then((m) => m.ShareModule) },
  },
  controllers: [ShareController],
  queries: [{ gate: Fun.share, ask: () => dispatch(new ShareEvent()) }],
};
