import type { Feature } from '../core/features';
import { Fun } from '../core/tables/Fun';
import { hasTries } from '../mainscreen/dots';
import { YtTianxiaData } from './YtTianxiaData';

export const feature: Feature = {
  forgets: [
    () => {
      YtTianxiaData.instance.cityIdList.length = 0;
    },
  ],
  dots: [['city.realm', hasTries(Fun.realm, 112)]],
};
