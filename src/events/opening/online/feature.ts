/*
 * Registers the online gifts with the game: the window, the popup, the city icon and the requests
 * that fetch the time online. The icon and its dot read `HDZaiXianData`, which the controller
 * fills, so they depend on these requests. The views are imported only when they are needed.
 */
import { Constants } from '../../../core/Constants';
import type { Feature } from '../../../core/features';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../../core/panels';
import { Fun } from '../../../core/tables/Fun';
import { FunVo } from '../../../core/tables/FunVo';
import { HDZaiXianController } from './HDZaiXianController';
import { HDZaiXianData } from './HDZaiXianData';
import { HDZaiXianDefinition } from './HDZaiXianDefinition';
import { HDZaiXianEvent } from './HDZaiXianEvents';

/**
 * Tells the type checker what `withPanel` hands over, without importing the panel's class here.
 */
declare module '../../../core/panels' {
  interface LazyPanels {
    HDZaiXianPanel: { show(): void };
  }
}

const askTime = () => void dispatch(new HDZaiXianEvent());

/** Gifts for the time that the player spends online each day (`HDZaiXian…`). An icon in the city opens them. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_HDZAIXIAN]: {
      fun: Fun.onlineRewards,
      load: () => import('./HDZaiXianModule').then((m) => m.HDZaiXianModule),
    },
  },
  panels: { HDZaiXianPanel: () => import('./HDZaiXianPanel').then((m) => m.HDZaiXianPanel) },
  icons: [
    {
      at: 'city',
      id: 0,
      name: 1009040,
      picture: 'tipBtn_json.topBtn_0',
      open: () => withPanel('HDZaiXianPanel', (panel) => panel.show()),
      // The icon goes once as many gifts are claimed as the table has. Until the first reply the
      // list is empty, so the icon shows.
      isThere: () => HDZaiXianData.instance.lingQuList.length < HDZaiXianDefinition.instance.rows.length,
      waits: () => !!HDZaiXianData.instance.next,
    },
  ],
  controllers: [HDZaiXianController],
  queries: [{ gate: Fun.onlineRewards, ask: askTime }],
  arrivals: [
    () => {
      // Nothing is asked while the feature is still closed to the player.
      if (FunVo.isOpen(Fun.onlineRewards)) askTime();
    },
  ],
};
