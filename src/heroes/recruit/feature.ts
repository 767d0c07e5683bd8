/*
 * Registers recruiting with the rest of the game: its building, window, controller, query, red dot
 * and panels. The building and the window share one id, which links a tap on the building to the
 * window's loader. The window and the panels come through import() inside functions, so their code
 * loads on first use.
 */
import { ActivityData } from '../../activity/ActivityData';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { RecruitController } from './RecruitController';
import { RecruitData, TAVERN } from './RecruitData';
import { RecruitEvent } from './RecruitEvents';

declare module '../../core/panels' {
  // Merges into the interface of the panels module, so callers get the type of show without
  // importing the panel's class.
  interface LazyPanels {
    /** Sells things for recruiting points. `kind` is a key of `KINDS` in the panel. */
    RecruitShopPanel: { show(kind: number): void };
  }
}

/** Recruiting: the tavern, the pools, and the reveal of won heroes. */
export const feature: Feature = {
  buildings: {
    hero: { gate: Fun.recruiting, window: Constants.UI_ID_RECRUIT },
  },
  windows: {
    [Constants.UI_ID_RECRUIT]: { load: () => import('./RecruitModel').then((m) => m.RecruitModel) },
  },
  controllers: [RecruitController],
  queries: [
    {
      gate: Fun.recruiting,
      ask() {
        // Asks for the tavern only if the activity list has an entry for it.
        if (ActivityData.instance.actList[TAVERN]) dispatch(new RecruitEvent({ shopHallId: TAVERN }));
      },
    },
  ],
  dots: [['city.hero', () => FunVo.isOpen(Fun.recruiting) && RecruitData.instance.hongdian()]],
  panels: {
    RecruitXzPanel: () => import('./RecruitXzPanel').then((m) => m.RecruitXzPanel),
    RecruitShopPanel: () => import('./RecruitShopPanel').then((m) => m.RecruitShopPanel),
    RecruitGetPanel: () => import('./RecruitGetPanel').then((m) => m.RecruitGetPanel),
  },
};
