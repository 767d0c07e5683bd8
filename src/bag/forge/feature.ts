/*
 * Plugs the forge into the city, the windows, the controllers, the queries and the red dots.
 */
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { LianLuController } from './LianLuController';
import { LianLuData } from './LianLuData';
import { LianLuDzaoCchEvent1 } from './LianLuEvents';

/**
 * The forge (`LianLu…`) makes equipment from blueprints. `workshop/`, which takes things apart and resets them, is
 * dormant: no screen leads there.
 */
export const feature: Feature = {
  buildings: {
    daozao: {
      gate: Fun.forgeBuilding,
      window: Constants.UI_ID_LIANLU,
      // The workshop's pages write their own kind to this shared field, so entering by the
      // building puts it back to 1.
      before() {
        LianLuData.instance.anNiu = 1;
      },
    },
  },
  windows: {
    [Constants.UI_ID_LIANLU]: {
      // The dynamic import puts off loading the module until the window is asked for.
      load: () => import('./LianLuModule').then((m) => m.LianLuModule),
      fun: Fun.forgeBuilding,
    },
  },
  controllers: [LianLuController],
  queries: [
    {
      gate: Fun.forge,
      // This entry has its own gate, Fun.forge, while the building and the window go by
      // Fun.forgeBuilding.
      ask: () => dispatch(new LianLuDzaoCchEvent1()),
    },
  ],
  dots: [['city.daozao', () => FunVo.isOpen(Fun.forgeBuilding) && LianLuData.instance.setNote4()]],
};
