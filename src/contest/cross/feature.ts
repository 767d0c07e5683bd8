/*
 * Registers the contest with the rest of the game through one Feature object. The window and the
 * popups come through import(), so their modules load when they are first asked for. A change in
 * the FIGHTS counter raises buyupdate, openFinals is handed to TimerUtil, and the two battle types
 * lead to the selection fight and the replay of the finals.
 */
import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { TimerUtil } from '../../core/time/TimerUtil';
import { CrossServiceEvent, CrossStateChangeEvent } from './CrossEvents';
import { CrossServiceController, CrossStateChangeCommand } from './CrossServiceController';
import { CrossServiceData } from './CrossServiceData';
import { FIGHTS, finalsReplay, selectionFight } from './fights';
import { openFinals } from './finals';

/**
 * Both dots share this check. canNote is read only if the contest is open, because && stops at the
 * first false value.
 */
const canFight = () => FunVo.isOpen(Fun.crossContest) && CrossServiceData.instance.canNote;

/**
 * The contest across servers (`Cross…`): fights with three teams all week, and finals for the best players on
 * Saturdays.
 */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_CROSSSERVICE]: {
      fun: Fun.crossContest,
      load: () => import('./CrossServiceModule').then((m) => m.CrossServiceModule),
    },
  },
  panels: {
    CrossGuessPanel: () => import('./CrossGuessPanel').then((m) => m.CrossGuessPanel),
    CrossTeamPanel: () => import('./CrossTeamPanel').then((m) => m.CrossTeamPanel),
  },
  commands: [[CrossStateChangeEvent, CrossStateChangeCommand]],
  controllers: [CrossServiceController],
  queries: [{ gate: Fun.crossContest, ask: () => dispatch(new CrossServiceEvent()) }],
  // The server's time is known when these checks run.
  timeChecks: [() => TimerUtil.addFun(openFinals)],
  tries: [{ of: FIGHTS, changed: () => CrossServiceData.instance.buyupdate++ }],
  dots: [
    ['city.arena', canFight],
    ['pvp.cross', canFight],
  ],
  battles: {
    [WarType.TYPE13]: selectionFight,
    [WarType.TYPEd1]: finalsReplay,
  },
};
