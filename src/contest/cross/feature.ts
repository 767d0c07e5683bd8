import { WarType } from '../../battle/WarType';
import type { Feature } from '../../core/features';
import { TimerUtil } from '../../core/time/TimerUtil';
import { CrossServiceData } from './CrossServiceData';
import { openFinals } from './finals';

const teamsPage = () => import('../../battle/result/TeamsPage').then((m) => m.TeamsPage);

/** The selection among the best of all servers, and its finals: only state so far. */
export const feature: Feature = {
  // The clock runs by then.
  timeChecks: [() => TimerUtil.addFun(openFinals)],
  tries: [{ of: { vip: 18 }, changed: () => CrossServiceData.instance.buyupdate++ }],
  battles: {
    [WarType.TYPEd1]: { page: teamsPage },
    [WarType.TYPE13]: { page: teamsPage },
  },
};
