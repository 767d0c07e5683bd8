import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { noticeOf } from '../../ui/prompts/notices';

/** The sea (`HaiYu…`): islands to which the player sends his heroes. */
export const feature: Feature = {
  buildings: {
    haiyu: { gate: Fun.islands, window: Constants.UI_ID_YUANZHHAIYU },
  },
  notices: {
    // Something happens at sea.
    5: noticeOf('fun_173', 1006431, Constants.UI_ID_YUANZHHAIYU),
  },
};
