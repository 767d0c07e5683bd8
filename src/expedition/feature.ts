import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { Fun } from '../core/tables/Fun';
import { hasTries } from '../mainscreen/dots';
import { noticeOf } from '../ui/prompts/notices';
import { YtTianxiaData } from './YtTianxiaData';

export const feature: Feature = {
  buildings: {
    haiyu: { gate: Fun.islands, window: Constants.UI_ID_YUANZHHAIYU },
  },
  notices: {
    // The mine in the field is worked out.
    2: noticeOf('fun_38', 1002806, Constants.UI_ID_YEWAI),
    // Something happens at sea.
    5: noticeOf('fun_173', 1006431, Constants.UI_ID_YUANZHHAIYU),
  },
  forgets: [
    () => {
      YtTianxiaData.instance.cityIdList.length = 0;
    },
  ],
  dots: [['city.realm', hasTries(Fun.realm, 112)]],
};
