/*
 * Describes the welfare hall to the rest of the game as one `Feature` object: what to ask the
 * server, when the icon and the tabs appear, and which red dots they carry. Conditions and dots
 * are functions that read `FunVo`, `ActivityData` and `WelfareData` when called, so they follow
 * the current state. The window and its pages are imported on demand, which keeps their code out
 * of the initial load.
 */
import { ActivityData } from '../../activity/ActivityData';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { openWindow } from '../../ui/window/openWindow';
import { EveryDayDefinition } from './EveryDayDefinition';
import { WelfareController } from './WelfareController';
import { NEW_GOODS, WELFARE_SHOP, WelfareData } from './WelfareData';
import { QianDaoEvent, Welfare2Note6037Event } from './WelfareEvents';

const window = Constants.UI_ID_WELFARE;
/**
 * A function, so the instance is fetched on use and not while the modules are loading.
 */
const welfare = () => WelfareData.instance;

/** The welfare hall. Its page with the gifts of the first seven days is in `activity/hub`. */
export const feature: Feature = {
  rereads: [() => EveryDayDefinition.instance],
  tries: [{ of: 116, gate: Fun.fortuneCat, changed: () => welfare().welfare5Update++ }],
  controllers: [WelfareController],
  queries: [
    { gate: Fun.signIn, ask: () => dispatch(new QianDaoEvent()) },
    {
      gate: Fun.signIn,
      // `welfare2Note` leaves 0 with the first accepted reply, so later runs send nothing. The
      // list is empty because no looked-at goods are reported here.
      ask() {
        if (welfare().welfare2Note === 0) dispatch(new Welfare2Note6037Event(NEW_GOODS, []));
      },
    },
  ],
  icons: [
    {
      at: 'main',
      id: 4,
      order: 1,
      picture: 'huodong_json.hd_4',
      gate: Fun.signIn,
      window,
      // All three functions must be open, so an open `signIn` alone doesn't bring up the icon.
      isThere: () => [Fun.signIn, Fun.sevenDays, Fun.welfareShop].every(FunVo.isOpen),
      waits: () => welfare().setNote(),
    },
  ],
  windows: {
    [Constants.UI_ID_WELFARE]: { load: () => import('./WelfareModule').then((m) => m.WelfareModule) },
  },
  hubPages: [
    {
      window,
      tab: 1,
      runs: () => FunVo.isOpen(Fun.signIn),
      name: 1004702,
      icon: '233_json.233_2',
      page: () => import('./QianDaoPanel').then((m) => m.QianDaoPanel),
      dot: () => welfare().signWaits,
    },
    {
      window,
      tab: 2,
      // An open function isn't enough: the tab also needs the shop's entry in `actList`.
      runs: () => FunVo.isOpen(Fun.welfareShop) && !!ActivityData.instance.actList[WELFARE_SHOP],
      name: 1004703,
      icon: '233_json.233_3',
      page: () => import('./Welfare2').then((m) => m.Welfare2),
      dot: () => welfare().getAllNoteState(),
    },
    {
      window,
      tab: 5,
      runs: () => FunVo.isOpen(Fun.fortuneCat),
      name: '招财进宝',
      icon: '233_json.233_6',
      page: () => import('./Welfare5').then((m) => m.Welfare5),
      dot: () => welfare().setWelfare5Note(),
    },
    {
      window,
      tab: 4,
      runs: () => FunVo.isOpen(Fun.giftCodes),
      name: 1004705,
      icon: '233_json.233_5',
      page: () => import('./Welfare4').then((m) => m.Welfare4),
    },
  ],
  activities: [
    {
      activity: WELFARE_SHOP,
      changed() {
        welfare().welfare2Update++;
      },
      // The server sends how many are left, so a claim needs no counting here.
      draw() {},
    },
  ],
  links: {
    // A link gives a position in `guideIdxArr`, not a tab id: 3 opens tab 5, the fortune cat, and
    // 4 opens tab 4, the gift codes.
    [window](tab) {
      openWindow(window, welfare().guideIdxArr[tab]);
      return 'done';
    },
  },
};
