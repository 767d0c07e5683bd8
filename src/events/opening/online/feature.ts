import { Constants } from '../../../core/Constants';
import type { Feature } from '../../../core/features';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../../core/tables/Fun';
import { FunVo } from '../../../core/tables/FunVo';
import { HDZaiXianController } from './HDZaiXianController';
import { HDZaiXianEvent } from './HDZaiXianEvents';

const askTime = () => void dispatch(new HDZaiXianEvent());

/** Gifts for the time that the player spends in the game today (`HDZaiXian…`): an icon of the city leads to them. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_HDZAIXIAN]: {
      fun: Fun.onlineRewards,
      load: () => import('./HDZaiXianModule').then((m) => m.HDZaiXianModule),
    },
  },
  panels: { HDZaiXianPanel: () => import('./HDZaiXianPanel').then((m) => m.HDZaiXianPanel) },
  controllers: [HDZaiXianController],
  queries: [{ gate: Fun.onlineRewards, ask: askTime }],
  arrivals: [
    () => {
      if (FunVo.isOpen(Fun.onlineRewards)) askTime();
    },
  ],
};
