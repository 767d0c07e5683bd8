import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { noticeOf } from '../../ui/prompts/notices';
import { YewaiData } from '../YewaiData';
import { DestinyData } from './DestinyData';

const field = () => YewaiData.instance;

/** The field (`Yewai…`): mines to dig and to plunder, and the destiny board. */
export const feature: Feature = {
  tries: [
    // Mines.
    { of: { vip: 12 }, told: () => field().update++, bought: () => field().countpdate++ },
    { of: { vip: 25 }, told: () => field().shlUpdate++, bought: () => field().numUpdate++ },
    { of: { vip: 28 }, changed: () => DestinyData.instance.destinyTimesChange++ },
  ],
  notices: {
    // The mine in the field is worked out.
    2: noticeOf('fun_38', 1002806, Constants.UI_ID_YEWAI),
  },
};
