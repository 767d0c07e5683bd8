/*
 * Registers the famed weapons with the game: the hall's window, the controller and command, the
 * queries, the hero page with its dot, and two popups. Windows, pages and panels are given as
 * functions with a dynamic import, so their code loads only when one is called.
 */
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { HeroTab } from '../../heroes/RoleData';
import { ShenBingCommand, ShenBingController } from './ShenBingController';
import { weaponNote } from './ShenBingData';
import { ShenBingChxEvent, ShenBingEvent } from './ShenBingEvents';

/** The famed weapons of heroes. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_SHENBING]: {
      fun: Fun.weapons,
      load: () => import('./hall/ShenBingModule').then((m) => m.ShenBingModule),
    },
  },
  controllers: [ShenBingController],
  commands: [[ShenBingEvent, ShenBingCommand]],
  queries: [
    { ask: () => dispatch(new ShenBingChxEvent()) },
    { gate: Fun.weapons, ask: () => dispatch(new ShenBingEvent()) },
  ],
  heroPages: { [HeroTab.weapon]: () => import('./ShenBingPanel').then((m) => m.ShenBingPanel) },
  heroDots: [[HeroTab.weapon, weaponNote]],
  panels: {
    ShenBingXQPanel: () => import('./hall/ShenBingXQPanel').then((m) => m.ShenBingXQPanel),
    // The key must equal the name declared in LazyPanels beside the class.
    ShenBingJNPanel: () => import('./ShenBingJNPanel').then((m) => m.ShenBingJNPanel),
  },
};
