/*
 * Builds icon records out of small bases: a helper gives the row, picture, name and window, and
 * further spreads add a gate, an order, a tab or a countdown. Later spreads win, so their order
 * within a record matters. Names that need a lookup, ends and counts are functions, so the data
 * classes are asked when an icon is drawn and not while this module loads.
 */
import { Channel } from '../../core/boot/Channel';
import { Constants } from '../../core/Constants';
import { Fun } from '../../core/tables/Fun';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { VeskerData } from '../../events/seasonal/redPackets/VeskerData';
import { RedEquipData } from '../../shop/packs/RedEquipData';
import { TimeLbaoData } from '../../shop/packs/TimeLbaoData';
import { ShopDefinition } from '../../shop/ShopDefinition';
import { TimetaskData } from '../../tasks/timed/TimetaskData';
import { openWindow } from '../../ui/window/openWindow';
import type { TopIcon } from './TopIconData';

const rays = { effect: 'rays' } as const;
/**
 * The bases add `d_` or `h_` to the number for their row, so 7 becomes `tipBtn_json.topBtn_d_7`.
 */
const picture = (name: string) => `tipBtn_json.topBtn_${name}`;

/** A pack with its price in its name. It counts down while it is offered. */
const pack = (text: number, goods: number) => ({
  // Replaces the plain text id of the base when spread after it, because the text needs the price
  // filled in.
  name: () => lang(text, ShopDefinition.instance.row(goods).rmb),
  until: () => RedEquipData.instance.end,
});

const passing = (id: number, name: number, window: string) =>
  ({ at: 'passing', id, picture: picture(`d_${id}`), name, window }) as const;
const more = (id: number, name: number, window: string) =>
  ({ at: 'more', id, picture: picture(`h_${id}`), name, window }) as const;
const share = (id: number, name: number, gate: number, tab: number) =>
  ({ at: 'city', id, picture: picture(`${id}`), name, gate, window: Constants.UI_ID_SHARE, tab }) as const;
/**
 * Keeps an icon out of its row even if its gate is open.
 */
const never = { isThere: () => false };

/**
 * Icons that nobody sees at present. Some belong to the home city, some to its second row, which stays empty, and
 * some to a row that no screen shows.
 */
export const dormantIcons: readonly TopIcon[] = [
  { ...share(6, 1004406, Fun.microClient, 2), ...never, order: 101 },
  {
    ...share(8, 1004408, Fun.follow, 1),
    ...never,
    order: 7,
    // Stands after the base to override its numeric name.
    name: () => (Channel.VERSION(Channel.PF_VESK) ? '订阅' : lang(1004408)),
  },
  { ...share(9, 1004409, Fun.realName, 3), ...never, order: 103 },

  { ...passing(3, 1004453, Constants.UI_ID_HDRANKING), gate: Fun.rankingEvents },
  { ...passing(7, 1004457, Constants.UI_ID_JIPINEQUIP), ...pack(1004457, 2200), ...rays },
  { ...passing(8, 1004458, Constants.UI_ID_BOSS), order: 9, gate: Fun.worldBoss, tab: 2 },
  { ...passing(9, 1004459, Constants.UI_ID_REDZHUANBEI), ...pack(1004459, 2201), order: 8 },
  { ...passing(11, 1004461, Constants.UI_ID_SUMMERHDONG), ...rays },
  { ...passing(12, 1004462, Constants.UI_ID_CHINAHUODONG), ...rays },
  { ...passing(13, 1004463, Constants.UI_ID_YEARSHOU), ...rays },
  passing(14, 1004464, Constants.UI_ID_JIERIHD),
  {
    ...{ at: 'passing', id: 15, picture: picture('d_15'), name: 1004465 },
    // Takes the place of `window`, because `anNiu` has to be reset before the window opens.
    open() {
      VeskerData.instance.anNiu = 0;
      openWindow(Constants.UI_ID_VESKERHB);
    },
  },
  {
    ...passing(16, 1004466, Constants.UI_ID_TIMELIBAO),
    // `time1` is a time left in seconds: 90 gives an end 90,000 ms from now.
    until: () => serverNow() + 1000 * TimeLbaoData.instance.time1,
  },

  more(1, 1004481, Constants.UI_ID_TUJIAN),
  more(2, 1004482, Constants.UI_ID_HUODONGADD),
  { ...more(3, 1004483, Constants.UI_ID_TARGET), gate: Fun.onlineRewards, tab: 1 },
  {
    ...more(4, 1004484, Constants.UI_ID_TIMETASK),
    gate: Fun.timedTasks,
    until: () => TimetaskData.instance.end,
    // What remains of the titles: 5 titles and 2 reward ids give 3. At 0 the icon shows no number.
    count: () => TimetaskData.instance.titles.length - TimetaskData.instance.rewardIds.length,
    ...rays,
  },
  { ...more(5, 1004485, Constants.UI_ID_CROSSSERVICE), gate: Fun.crossContest, tab: 2 },
];
