import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { LiaoTianData } from './LiaoTianData';

export const feature: Feature = {
  dots: [['main.chat', () => LiaoTianData.instance.singleBol]],
  links: {
    [Constants.UI_ID_CHAT](tab) {
      LiaoTianData.instance.anNiu = tab;
      Common.ui.showUI(Constants.UI_ID_CHAT);
      return 'done';
    },
  },
};
