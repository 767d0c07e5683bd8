import { Constants } from '../core/Constants';
import { Fun } from '../core/tables/Fun';
import { FunVo } from '../core/tables/FunVo';
import type { UIComponent } from '../ui/managers/UIComponent';
import type { HubPage } from '../ui/window/EventHub';
import { ActivityData } from './ActivityData';
import { DAY_PURCHASES, TimeHdData } from './TimeHdData';

type Page = new () => UIComponent;

const timed = (tab: number, page: () => Promise<Page>, dot?: () => boolean): HubPage => ({
  window: Constants.UI_ID_TIMEHUODONG,
  tab,
  page,
  dot,
});

const offer = (get: (pages: typeof import('./timed/packs/pages')) => Page) => () =>
  import('./timed/packs/pages').then(get);
const shop = (get: (pages: typeof import('./timed/exchange/pages')) => Page) => () =>
  import('./timed/exchange/pages').then(get);

const events = () => TimeHdData.instance;

/** Packs for real money: something that is paid for waits. */
const packs = (tab: number, kind: number, hero: string) =>
  timed(
    tab,
    offer((pages) => pages.packs(kind, hero)),
    () => events().setNote3(kind),
  );
const values = (tab: number, kind: number, hero: string) =>
  timed(
    tab,
    offer((pages) => pages.values(kind, hero)),
    () => events().setNote3(kind),
  );
const daily = (tab: number, kind: number, hero: string) =>
  timed(
    tab,
    offer((pages) => pages.daily(kind, hero)),
    () => events().setNote2(kind),
  );
const rebate = (tab: number, activity: number, hero: string) =>
  timed(
    tab,
    offer((pages) => pages.rebate(activity, hero)),
    () => events().setNote8(activity),
  );

const exchange = (tab: number, kind: number, hero: string) =>
  timed(
    tab,
    shop((pages) => pages.exchange(kind, hero)),
    () => events().setNote28(kind),
  );

/** What this feature shows in the windows of the events. */
export const hubPages: readonly HubPage[] = [
  packs(3, 18, 'guanyu'),
  packs(31, 130, 'zhangfei'),
  packs(32, 131, 'zhouyu'),
  packs(33, 132, 'lvbu'),
  values(6, 31, 'diaochan'),
  values(40, 140, 'xiaoqiao'),
  values(41, 141, 'zhugeliang'),
  values(42, 142, 'sunce'),
  daily(0, 143, 'caocao'),
  daily(43, 144, 'luxun'),
  exchange(5, 136, 'zhaoyun'),
  exchange(37, 137, 'zhangliao'),
  exchange(38, 138, 'taishici'),
  exchange(39, 139, 'machao'),
  timed(
    2,
    shop((pages) => pages.TimeHd2),
    () => events().setNote1(),
  ),
  timed(
    1,
    shop((pages) => pages.seasonShop()),
  ),
  timed(
    14,
    shop((pages) => pages.TimeHd7),
  ),
  timed(
    28,
    shop((pages) => pages.barter(90, 'huanggai')),
  ),
  timed(
    29,
    shop((pages) => pages.barter(91, 'lvmeng')),
  ),
  rebate(26, 114, 'sunquan'),
  rebate(27, 115, 'liubei'),
  timed(
    13,
    offer((pages) => pages.topUps()),
  ),
  {
    ...timed(
      10,
      offer((pages) => pages.openingDays()),
    ),
    due: () => events().getBol2(DAY_PURCHASES) && FunVo.isOpen(Fun.openingPurchases),
  },
  {
    ...timed(
      11,
      offer((pages) => pages.limited()),
    ),
    due: () => events().getBol1(47) && FunVo.isOpen(Fun.timedPacks),
  },
  timed(
    11,
    offer((pages) => pages.limitedExchange()),
  ),
  {
    window: Constants.UI_ID_ACTIVITY,
    tab: 3,
    page: () => import('./hub/pages').then((m) => m.Active4),
    dot: () => ActivityData.instance.setNote15(),
  },
  { window: Constants.UI_ID_ACTIVITY, tab: 4, page: () => import('./hub/pages').then((m) => m.Active3) },
  { window: Constants.UI_ID_HUODONG, tab: 1, page: () => import('./hub/Active2').then((m) => m.Active2) },
  { window: Constants.UI_ID_WELFARE, tab: 0, page: () => import('./hub/Active1').then((m) => m.Active1) },
];
