import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { CARAVANS, ShiChangController } from '../ShiChangController';
import { ShiChangData } from '../ShiChangData';
import { ShiChangEvent, ShiChangTask6548Event, ShiChangTaskEvent } from '../ShiChangEvents';
import { marketBattle } from './marketBattle';

/**
 * The market town (`ShiChang…`): its map with workshops, shops and games, and the caravans on its roads. One folder
 * up are the state and the frame of the screens, which all of the market shares.
 */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_SHICHANG]: {
      fun: Fun.market,
      load: () => import('./ShiChangModule').then((m) => m.ShiChangModule),
    },
  },
  panels: {
    ShiChangRandomTaskPanel: () => import('./ShiChangRandomTaskPanel').then((m) => m.ShiChangRandomTaskPanel),
    ShiChangRzhPanel: () => import('./ShiChangRzhPanel').then((m) => m.ShiChangRzhPanel),
  },
  controllers: [ShiChangController],
  queries: [
    { gate: Fun.market, ask: () => dispatch(new ShiChangEvent()) },
    { gate: Fun.market, ask: () => dispatch(new ShiChangTaskEvent()) },
    // Also tells whether the player's stall was shown today. So it is asked even while the caravans are closed.
    { gate: Fun.market, ask: () => dispatch(new ShiChangTask6548Event()) },
  ],
  tries: [{ of: CARAVANS, gate: Fun.caravan }],
  battles: { [WarType.TYPE116]: marketBattle },
  buildings: {
    shchang: { gate: Fun.market, window: Constants.UI_ID_SHICHANG },
  },
  dots: [['city.shchang', () => FunVo.isOpen(Fun.market) && ShiChangData.instance.shareNum === 0]],
};
