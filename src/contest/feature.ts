/*
 * Registers what the contests between servers add to the rest of the game: a check on the clock, a
 * counter, rank names for log lines, result pages by battle type, and notices that lead to
 * windows. Many entries are functions, so the singletons, tables and pages inside them are reached
 * when the entry is called and not when this object is built.
 */
import { WarType } from '../battle/WarType';
import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { lang } from '../core/text/lang';
import { TimerUtil } from '../core/time/TimerUtil';
import { noticeOf } from '../ui/prompts/notices';
import { openWindow } from '../ui/window/openWindow';
import { CrossServiceData } from './CrossServiceData';
import { FristZhdDefinition } from './FristZhdDefinition';
import { openFinals } from './finals';

/**
 * Several battle types share this function. The module behind it is evaluated once, however often
 * the page is asked for.
 */
const teamsPage = () => import('../battle/result/TeamsPage').then((m) => m.TeamsPage);

/** Contests between servers: only state so far. */
export const feature: Feature = {
  // The clock runs by then.
  timeChecks: [() => TimerUtil.addFun(openFinals)],
  // Selection fights.
  tries: [{ of: { vip: 18 }, changed: () => CrossServiceData.instance.buyupdate++ }],
  // A rank of the peak contest.
  logParameters: { 30: (id) => FristZhdDefinition.instance.row(id).segment_name },
  battles: {
    [WarType.TYPEd1]: { page: teamsPage },
    [WarType.TYPE13]: { page: teamsPage },
    [WarType.TYPE15]: { back: () => openWindow(Constants.UI_ID_COUNTRY_WAR) },
    [WarType.TYPE25]: { page: () => import('../battle/result/PointsPage').then((m) => m.PointsPage) },
    [WarType.TYPE23]: {
      page: teamsPage,
      preview: () => ({ title: lang(1007433) }),
      team: {
        size: () => 5,
        saved() {
          CrossServiceData.instance.zhrBol = 1;
        },
      },
    },
  },
  notices: {
    // The war between servers begins.
    6: {
      ...noticeOf('fun_92', 1006573, Constants.UI_ID_COUNTRY_WAR),
      // Stands after the spread, so it replaces a `go` that `noticeOf` may have supplied. The
      // scene is requested first and the window second.
      go() {
        Common.scene.showScene(Constants.SCENE_ID_COUNTRY);
        Common.ui.showUI(Constants.UI_ID_COUNTRY_WAR);
        return undefined;
      },
    },
    // The peak contest is about to begin.
    10: noticeOf('topBtn_4', 1007957, Constants.UI_ID_FRISTZHD),
  },
};
