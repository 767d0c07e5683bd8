/*
 * Turns short tables of wheel data into hub pages for three windows. `festival` adds what the
 * festival wheels share, and `draws` makes the page from the result. A season's wheel appears in
 * the window of the timed events and, if it has an `own` entry, a second time among the festivals
 * with another tab and name but the same run, request and price.
 */
import { type Draws, draws } from '../../../activity/offers/kinds';
import { Constants } from '../../../core/Constants';
import { type CommandNumber, RmList } from '../../../core/net/RmList';
import { Fun } from '../../../core/tables/Fun';
import type { HubPage } from '../../../ui/window/HubPageVo';

const { UI_ID_TIMEHUODONG: TIMED, UI_ID_JIERIHD: FESTIVAL, UI_ID_HUODONG: HUB } = Constants;
const words = { draw: 1007503, drawn: 1007514, chest: 1007520 };
const background = 'activityBg1_jpg';
/**
 * Loads the page's code on demand. Only the wheels of the seasons name this page; the others leave
 * the choice to `draws`.
 */
const arrows = () => import('./WheelPage').then((m) => m.WheelPage);

interface Wheel {
  kind: number;
  gate: number;
  request: CommandNumber;
  price: number;
  chests: number;
  hero: string;
}

/**
 * Takes `kind` and `gate` out to form the run and passes the other fields on. The payload holds
 * just `num`, because the request itself already tells which wheel is meant.
 */
const festival = ({ kind, gate, ...wheel }: Wheel, times: readonly number[]) => ({
  ...wheel,
  runs: [{ kind, gate }],
  times,
  words,
  background,
  payload: ((num) => ({ num })) satisfies Draws['payload'],
});

/** The wheels of the seasons: in the window of the timed events, and most of them in that of the festivals too. */
const seasons: readonly (Wheel & { tab: number; name: number; own?: { tab: number; name: number } })[] = [
  {
    kind: 57,
    gate: Fun.festivalWheel1,
    request: RmList.WAR_ZHUANPANONE,
    price: 218,
    chests: 81,
    tab: 15,
    name: 1006333,
    hero: 'weiyan',
  },
  {
    kind: 58,
    gate: Fun.festivalWheel2,
    request: RmList.WAR_ZHUANPANTWO,
    price: 219,
    chests: 82,
    tab: 16,
    name: 1006334,
    hero: 'yanliang',
    own: { tab: 3, name: 1007509 },
  },
  {
    kind: 59,
    gate: Fun.festivalWheel3,
    request: RmList.WAR_ZHUANPANTHERE,
    price: 220,
    chests: 83,
    tab: 17,
    name: 1006335,
    hero: 'wenchou',
    own: { tab: 4, name: 1007510 },
  },
  {
    kind: 86,
    gate: Fun.festivalWheel4,
    request: RmList.WAR_ZHUANPANFOUR,
    price: 292,
    chests: 112,
    tab: 18,
    name: 1006336,
    hero: 'huaxiong',
    own: { tab: 5, name: 1007524 },
  },
];

/**
 * The wheel of kind 57 with another hero, so that kind must stay first in `seasons`. It has no
 * `own` entry there, since this copy already brings it into the festival window.
 */
const ringOfSpring = { ...seasons[0]!, hero: 'diaochan' };

/** Wheels of one edition's festivals, by kind, request, price and chests. */
const EDITION = [
  [64, RmList.WAR_RBZHUANPANONE, 250, 88, 'xiaoqiao'],
  [65, RmList.WAR_RBZHUANPANTWO, 251, 89, 'sunquan'],
  [66, RmList.WAR_RBZHUANPANTHERE, 252, 90, 'zhouyu'],
  [67, RmList.WAR_RBZHUANPANFOUR, 253, 91, 'huatuo'],
] as const;

/**
 * Fields written after a spread win, which is how the spring wheel gets tab 0 instead of the 15 it
 * carries along. In the festival window the tabs are 0 for spring, 3 to 5 for the seasons and 7 to
 * 10 for the edition; a new wheel needs a free one. The edition's gates are counted up from
 * `Fun.celebrationWheels`, so its rows must keep the order of those ids.
 */
export const wheelEvents: readonly HubPage[] = [
  draws({
    window: HUB,
    tab: 3,
    runs: [{ activity: 21, gate: Fun.lottery }],
    paid: true,
    name: 1004804,
    icon: '234_json.234_3',
    hero: 'caocao',
    background,
    request: RmList.HUODONG2_DRAW,
    // Unlike the festival wheels, this request has to name its shop, the same 21 as the activity
    // above.
    payload: (type) => ({ shopId: 21, type }),
    times: [1, 5],
    chests: 21,
  }),
  ...seasons.map(({ tab, name, own: _, ...wheel }) =>
    draws({
      ...festival(wheel, [1, 10]),
      window: TIMED,
      tab,
      name,
      icon: '247_json.261_16a',
      page: arrows,
    }),
  ),
  draws({
    ...festival(ringOfSpring, [1, 8]),
    window: FESTIVAL,
    tab: 0,
    name: 1007506,
    icon: '261_json.261_0',
  }),
  ...seasons.flatMap(({ own, tab: _, name: __, ...wheel }) =>
    own
      ? draws({
          ...festival(wheel, [1, 10]),
          window: FESTIVAL,
          tab: own.tab,
          name: own.name,
          icon: '247_json.261_16a',
          page: arrows,
        })
      : [],
  ),
  ...EDITION.map(([kind, request, price, chests, hero], i) =>
    draws({
      ...festival({ kind, gate: Fun.celebrationWheels + i, request, price, chests, hero }, [1]),
      window: FESTIVAL,
      tab: 7 + i,
      unlisted: true,
    }),
  ),
];
