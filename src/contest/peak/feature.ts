/*
 * Describes the peak contest to the rest of the program in one object: its window, commands,
 * query, city icon, activity, battle and notice. The entries are mostly functions, so conditions
 * and times are read from the shared data whenever they are asked for. The window's module and the
 * result page are loaded by dynamic import, on the first call of their loader.
 */
import { TimeHdData } from '../../activity/TimeHdData';
import { WarType } from '../../battle/WarType';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { HongDianData } from '../../mainscreen/HongDianData';
import { noticeOf } from '../../ui/prompts/notices';
import { openWindow } from '../../ui/window/openWindow';
import { FristZhdController } from './FristZhdController';
import { FristZhdData, paidLane, SEASON } from './FristZhdData';
import { FristZhdDefinition } from './FristZhdDefinition';
import {
  FristZhdChangeEvent,
  FristZhdChangeEvent1,
  FristZhdJfEvent,
  FristZhdppEvent1,
  FristZhdppEvent2,
} from './FristZhdEvents';
import {
  FristZhdChangeCommand,
  FristZhdChangeCommand1,
  FristZhdppCommand1,
  FristZhdppCommand2,
} from './peakPushes';

/**
 * Hides the browser's global `window` throughout this module. The icon, the way back from a battle
 * and the notice all use this id, so they lead to the same window.
 */
const window = Constants.UI_ID_FRISTZHD;

/** The peak contest (`FristZhd…`): duels between players of all servers, with fifteen heroes a side. */
export const feature: Feature = {
  windows: {
    [window]: {
      fun: Fun.peakContest,
      load: () => import('./FristZhdModule').then((m) => m.FristZhdModule),
    },
  },
  controllers: [FristZhdController],
  commands: [
    [FristZhdppEvent1, FristZhdppCommand1],
    [FristZhdppEvent2, FristZhdppCommand2],
    [FristZhdChangeEvent, FristZhdChangeCommand],
    [FristZhdChangeEvent1, FristZhdChangeCommand1],
  ],
  queries: [
    {
      gate: Fun.peakContest,
      // The gate names the contest's function, and the check inside adds that the season must be
      // running.
      ask() {
        // Between two seasons there are no points.
        if (TimeHdData.instance.isOn({ activity: SEASON })) dispatch(new FristZhdJfEvent());
      },
    },
  ],
  icons: [
    {
      at: 'city',
      id: 4,
      name: 1004404,
      picture: 'tipBtn_json.topBtn_4',
      effect: 'glow',
      onlyGlows: true,
      window,
      // The icon depends on an activity of this kind, whereas the query for points depends on
      // `SEASON`, so one can hold without the other.
      isThere: () => TimeHdData.instance.isOn({ kind: 83, gate: Fun.peakContest }),
      waits: () => FristZhdData.instance.setNote(),
      until: () => FristZhdData.instance.startime,
    },
  ],
  activities: [
    {
      activity: SEASON,
      changed({ goodsMap }) {
        const contest = FristZhdData.instance;
        // The type is 1 if the goods include the paid lane, otherwise 0. With a paid lane of id 7,
        // `{ 7: 1 }` gives 1, while an empty or missing map gives 0.
        contest.type = goodsMap?.[paidLane()?.id ?? 0] ? 1 : 0;
        // Raising the counters comes after `type` is set, so whoever reacts to them reads the new
        // value.
        contest.taskInfoChange++;
        HongDianData.instance.update++;
      },
    },
  ],
  // The name of a rank of the contest.
  logParameters: { 30: (id) => FristZhdDefinition.instance.row(id).segment_name },
  battles: {
    [WarType.TYPE25]: {
      page: () => import('../../battle/result/PointsPage').then((m) => m.PointsPage),
      // After a battle of this type, the player returns to the contest's window.
      back: () => openWindow(window),
    },
  },
  notices: {
    // The contest is about to open, or the player's duel has begun.
    10: { ...noticeOf('topBtn_4', 1007957, window), isThere: () => Common.ui.shows(window) },
  },
};
