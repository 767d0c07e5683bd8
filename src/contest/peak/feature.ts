import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { noticeOf } from '../../ui/prompts/notices';
import { FristZhdDefinition } from './FristZhdDefinition';

/** The peak contest, in which one duels with fifteen heroes: only state so far. */
export const feature: Feature = {
  // A rank of the contest.
  logParameters: { 30: (id) => FristZhdDefinition.instance.row(id).segment_name },
  battles: {
    [WarType.TYPE25]: { page: () => import('../../battle/result/PointsPage').then((m) => m.PointsPage) },
  },
  notices: {
    // It is about to begin.
    10: noticeOf('topBtn_4', 1007957, Constants.UI_ID_FRISTZHD),
  },
};
