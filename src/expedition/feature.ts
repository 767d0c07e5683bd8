import { Constants } from '../core/Constants';
import { keptIn } from '../core/config/keepers';
import type { Feature } from '../core/features';
import { Fun } from '../core/tables/Fun';
import { hasTries } from '../mainscreen/dots';
import { noticeOf } from '../ui/prompts/notices';
import { MaoXianData } from './MaoXianData';
import { YewaiData } from './YewaiData';
import { YtTianxiaData } from './YtTianxiaData';

const field = () => YewaiData.instance;

/**
 * Ways out into the world: the field with its mines (`Yewai…`), adventures (`MaoXian…`), the campaign for
 * the realm (`YtTianxia…`). Only state so far.
 */
export const feature: Feature = {
  keepers: { energy: keptIn(() => MaoXianData.instance, 'tilinum') },
  timeChecks: [() => YtTianxiaData.instance.openchange++],
  tries: [
    { of: 112, changed: () => YtTianxiaData.instance.numChange++ },
    // Mines.
    { of: { vip: 12 }, told: () => field().update++, bought: () => field().countpdate++ },
    // Energy for the adventure board.
    {
      of: { vip: 20 },
      told: () => MaoXianData.instance.update++,
      bought(gained) {
        MaoXianData.instance.tilinum += gained;
        MaoXianData.instance.numchangeupdate++;
      },
    },
    { of: { vip: 25 }, told: () => field().shlUpdate++, bought: () => field().numUpdate++ },
    // The destiny board.
    { of: { vip: 28 }, changed: () => field().destinyTimesChange++ },
  ],
  buildings: {
    haiyu: { gate: Fun.islands, window: Constants.UI_ID_YUANZHHAIYU },
  },
  notices: {
    // The mine in the field is worked out.
    2: noticeOf('fun_38', 1002806, Constants.UI_ID_YEWAI),
    // Something happens at sea.
    5: noticeOf('fun_173', 1006431, Constants.UI_ID_YUANZHHAIYU),
  },
  dots: [['city.realm', hasTries(Fun.realm, 112)]],
};
