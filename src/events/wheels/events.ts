/*
 * Lists the pages for the lottery and the festival wheels. festival builds what the festival
 * wheels have in common, and each entry adds its window and tab. The four wheel records are used
 * in two windows each, so a change to one of them affects both pages.
 */
import { type Draws, draws } from '../../activity/offers/kinds';
import { Constants } from '../../core/Constants';
import { type CommandNumber, RmList } from '../../core/net/RmList';
import { Fun } from '../../core/tables/Fun';
import type { HubPage } from '../../ui/window/HubPageVo';

const { UI_ID_TIMEHUODONG: TIMED, UI_ID_JIERIHD: FESTIVAL, UI_ID_HUODONG: HUB } = Constants;
const words = { draw: 1007503, drawn: 1007514, chest: 1007520 };
const background = 'activityBg1_jpg';

interface Wheel {
  kind: number;
  gate: number;
  request: CommandNumber;
  /**
   * The key of a tuning value, not the amount itself.
   */
  price: number;
  chests: number;
  hero: string;
}

/**
 * Moves kind and gate into runs and passes the other fields on unchanged. times holds the sizes of
 * draw on offer, and the request carries the chosen one as num.
 */
const festival = ({ kind, gate, ...wheel }: Wheel, times: readonly number[]) => ({
  ...wheel,
  runs: [{ kind, gate }],
  times,
  words,
  background,
  payload: ((num) => ({ num })) satisfies Draws['payload'],
});

/**
 * Appears as a target wheel in the timed window, and in the festival window with another hero and
 * draws of 1 or 8.
 */
const first: Wheel = {
  kind: 57,
  gate: Fun.festivalWheel1,
  request: RmList.WAR_ZHUANPANONE,
  price: 218,
  chests: 81,
  hero: 'weiyan',
};
const second: Wheel = {
  kind: 58,
  gate: Fun.festivalWheel2,
  request: RmList.WAR_ZHUANPANTWO,
  price: 219,
  chests: 82,
  hero: 'yanliang',
};
const third: Wheel = {
  kind: 59,
  gate: Fun.festivalWheel3,
  request: RmList.WAR_ZHUANPANTHERE,
  price: 220,
  chests: 83,
  hero: 'wenchou',
};
const fourth: Wheel = {
  kind: 86,
  gate: Fun.festivalWheel4,
  request: RmList.WAR_ZHUANPANFOUR,
  price: 292,
  chests: 112,
  hero: 'huaxiong',
};

/** A wheel where arrows are shot at the prizes. */
const targetWheel = (wheel: Wheel, window: string, tab: number, name: number) =>
  draws({
    ...festival(wheel, [1, 10]),
    window,
    tab,
    name,
    icon: '247_json.261_16a',
    // Only the wheels made here bring their own page. The other entries leave that to draws.
    page: () => import('./WheelPage').then((m) => m.WheelPage),
  });

/** Wheels for the festivals of one edition: kind, request, tuning value of the price, group of chests, hero. */
const EDITION = [
  [64, RmList.WAR_RBZHUANPANONE, 250, 88, 'xiaoqiao'],
  [65, RmList.WAR_RBZHUANPANTWO, 251, 89, 'sunquan'],
  [66, RmList.WAR_RBZHUANPANTHERE, 252, 90, 'zhouyu'],
  [67, RmList.WAR_RBZHUANPANFOUR, 253, 91, 'huatuo'],
] as const;

/**
 * The rows of EDITION get their tab and gate from their position: kind 64 takes tab 7 and kind 67
 * takes tab 10. Reordering them would therefore give a wheel another tab and another gate.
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
    // Unlike the festival wheels, the lottery names its shop and sends the draw as type.
    payload: (type) => ({ shopId: 21, type }),
    times: [1, 5],
    chests: 21,
  }),
  targetWheel(first, TIMED, 15, 1006333),
  targetWheel(second, TIMED, 16, 1006334),
  targetWheel(third, TIMED, 17, 1006335),
  targetWheel(fourth, TIMED, 18, 1006336),
  draws({
    ...festival({ ...first, hero: 'diaochan' }, [1, 8]),
    window: FESTIVAL,
    tab: 0,
    name: 1007506,
    icon: '261_json.261_0',
  }),
  targetWheel(second, FESTIVAL, 3, 1007509),
  targetWheel(third, FESTIVAL, 4, 1007510),
  targetWheel(fourth, FESTIVAL, 5, 1007524),
  ...EDITION.map(([kind, request, price, chests, hero], i) =>
    draws({
      ...festival({ kind, gate: Fun.celebrationWheels + i, request, price, chests, hero }, [1]),
      window: FESTIVAL,
      tab: 7 + i,
      unlisted: true,
    }),
  ),
];
