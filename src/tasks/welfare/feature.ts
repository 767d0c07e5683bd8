import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { openWindow } from '../../ui/window/openWindow';
import { WELFARE_SHOP, WelfareData } from '../WelfareData';
import { WelfareController } from './WelfareController';
import { QianDaoEvent, Welfare2Note6037Event } from './WelfareEvents';

const window = Constants.UI_ID_WELFARE;
const welfare = () => WelfareData.instance;
/** Which goods of the hall's shop the player has not seen yet. */
const NEW_GOODS = 8;

/** The welfare hall. The gifts of the first seven days come from the activities. */
export const feature: Feature = {
  tries: [{ of: 116, gate: Fun.fortuneCat, changed: () => welfare().welfare5Update++ }],
  controllers: [WelfareController],
  queries: [
    { gate: Fun.signIn, ask: () => dispatch(new QianDaoEvent()) },
    {
      gate: Fun.signIn,
      ask() {
        if (welfare().welfare2Note === 0) dispatch(new Welfare2Note6037Event(NEW_GOODS, []));
      },
    },
  ],
  forgets: [() => welfare().forget()],
  windows: {
    [window]: { load: () => import('./WelfareModule').then((m) => m.WelfareModule) },
  },
  hubPages: [
    {
      window,
      tab: 1,
      page: () => import('./QianDaoPanel').then((m) => m.QianDaoPanel),
      dot: () => welfare().signWaits,
    },
    {
      window,
      tab: 2,
      page: () => import('./Welfare2').then((m) => m.Welfare2),
      dot: () => welfare().getAllNoteState(),
    },
    {
      window,
      tab: 5,
      page: () => import('./Welfare5').then((m) => m.Welfare5),
      dot: () => welfare().setWelfare5Note(),
    },
    { window, tab: 4, page: () => import('./Welfare4').then((m) => m.Welfare4) },
  ],
  activities: {
    [WELFARE_SHOP]: {
      changed() {
        welfare().welfare2Update++;
      },
    },
  },
  links: {
    [window](tab) {
      openWindow(window, welfare().guideIdxArr[tab]);
      return 'done';
    },
  },
};
