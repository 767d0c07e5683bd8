import { Constants } from '../../core/Constants';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import type { HubPage } from '../../ui/window/HubPageVo';
import { ActivityData, toppedUp } from '../ActivityData';
import { exchange, tiers } from '../offers/kinds';

const window = Constants.UI_ID_ACTIVITY;

/** The pages of this feature in the activities window and in the windows of other features. */
export const hubEvents: readonly HubPage[] = [
  tiers({
    window,
    tab: 3,
    runs: [{ kind: 15, gate: Fun.totalTopUp }],
    name: 1004604,
    icon: '232_json.232_5',
    hero: 'caocao',
    background: 'activityBg1_jpg',
    reached: toppedUp,
    total: 1004836,
    wait: 1004619,
  }),
  exchange({
    window,
    tab: 4,
    runs: [{ activity: 14, gate: Fun.exchangeShop }],
    name: 1004605,
    icon: '232_json.232_6',
    hero: 'sunquan',
    background: 'activityBg_jpg',
    flag: 'isTrue4',
  }),
  {
    window: Constants.UI_ID_WELFARE,
    tab: 0,
    runs: sevenDaysRun,
    name: 1004701,
    icon: '233_json.233_1',
    hero: 'xiaoqiao',
    page: () => import('./Active1').then((m) => m.Active1),
    dot: () => ActivityData.instance.giftWaits,
  },
];

/** The page stays until the last of the seven days' gifts is claimed. */
function sevenDaysRun(): boolean {
  const { signGiftReward, gifts } = ActivityData.instance;
  return FunVo.isOpen(Fun.sevenDays) && signGiftReward.length < gifts.length;
}
