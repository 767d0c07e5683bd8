import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { openWindow } from '../ui/window/openWindow';
import { WelfareData } from './WelfareData';

export const feature: Feature = {
  links: {
    [Constants.UI_ID_WELFARE](tab) {
      openWindow(Constants.UI_ID_WELFARE, WelfareData.instance.guideIdxArr[tab]);
      return 'done';
    },
  },
};
