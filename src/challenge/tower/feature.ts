/*
 * Ties the towers into the game: their window, battles, controller, requests, sweeps and the dot
 * on the hub. The window, the requests and the sweeps are gated by `Fun.tower`, and the hub's dot
 * asks `FunVo` about the same gate first. The window's module is imported only when it is loaded.
 */
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { TowerController } from './TowerController';
import { SWEEPS, TowerData } from './TowerData';
import { TOWERS } from './TowerDefinition';
import { TowerEvent, TowerMainEvent } from './TowerEvents';
import { towerBattles } from './towerBattles';

/**
 * One lit dot of these is enough for the hub, as is `waits` in `TowerData`.
 */
const DOTS = [RedDot.towerReward, RedDot.tower, RedDot.towerRecords];
const isLit = (dot: number) => HongDianData.instance.getState(dot);

/** Four towers, one for each country. The player climbs them floor by floor, and can take a seat among their lords. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_TONGQUETAI]: {
      fun: Fun.tower,
      load: () => import('./TowerModule').then((m) => m.TowerModule),
    },
  },
  battles: towerBattles,
  controllers: [TowerController],
  queries: [
    {
      gate: Fun.tower,
      // One general request, then one for each tower, because an answer about one tower leaves the
      // others as they were.
      ask() {
        dispatch(new TowerMainEvent());
        for (const bossType of TOWERS) dispatch(new TowerEvent({ bossType }));
      },
    },
  ],
  tries: [{ of: SWEEPS, gate: Fun.tower }],
  dots: [['hub.tower', () => FunVo.isOpen(Fun.tower) && (TowerData.instance.waits || DOTS.some(isLit))]],
};
