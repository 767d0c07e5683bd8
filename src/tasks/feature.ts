import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { noticeOf } from '../ui/prompts/notices';
import { openWindow } from '../ui/window/openWindow';
import { WelfareData } from './WelfareData';
import { WelfareController } from './welfare/WelfareController';

export const feature: Feature = {
  controllers: [WelfareController],
  // A timed task is done.
  notices: { 7: noticeOf('topBtn_h_4', 1005901, Constants.UI_ID_TIMETASK) },
  links: {
    [Constants.UI_ID_WELFARE](tab) {
      openWindow(Constants.UI_ID_WELFARE, WelfareData.instance.guideIdxArr[tab]);
      return 'done';
    },
  },
};
