import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { LiaoTianData } from './LiaoTianData';
import { openChat } from './openChat';

export const feature: Feature = {
  dots: [['main.chat', () => LiaoTianData.instance.singleBol]],
  links: {
    [Constants.UI_ID_CHAT](tab) {
      openChat(tab);
      return 'done';
    },
  },
};
