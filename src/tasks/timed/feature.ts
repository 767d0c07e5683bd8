/*
 * Ties the timed tasks into the game: which command handles which event, what happens when the
 * activity changes, and how the window and the notice are opened. The notice leads to the same
 * window id that is registered here.
 */
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { noticeOf } from '../../ui/prompts/notices';
import { DONE_NOTICE, TimetaskChangeCommand, TimetaskWanChCommand } from './TimetaskController';
import { TIMED_TASKS, TimetaskData } from './TimetaskData';
import { TimetaskChangeEvent, TimetaskWanChEvent } from './TimetaskEvents';

/** Timed tasks, which run for a few days (`Timetask…`). A notice in the corner appears when one is finished. */
export const feature: Feature = {
  commands: [
    [TimetaskWanChEvent, TimetaskWanChCommand],
    [TimetaskChangeEvent, TimetaskChangeCommand],
  ],
  activities: [
    {
      activity: TIMED_TASKS,
      changed() {
        // Raising the counter makes an open panel redraw, since it watches `update`.
        TimetaskData.instance.update++;
      },
    },
  ],
  windows: {
    [Constants.UI_ID_TIMETASK]: {
      fun: Fun.timedTasks,
      // The import runs when `load` is called, not when the features are registered.
      load: () => import('./TimetaskModule').then((m) => m.TimetaskModule),
    },
  },
  notices: { [DONE_NOTICE]: noticeOf('topBtn_h_4', 1005901, Constants.UI_ID_TIMETASK) },
};
