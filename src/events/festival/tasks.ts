/*
 * Turns the task lists 61 and 87 into pages of offers, one page per list in each of two windows.
 * rowOf supplies what the pages of a list share, and offerOf maps each task to an offer. The state
 * is read from JieRiHdData whenever the dot or the offers are asked for, so nothing is kept here.
 * A claim leaves as a dispatched event.
 */
import { offers } from '../../activity/offers/kinds';
import { Can, type Offer } from '../../activity/offers/Offer';
import { Constants } from '../../core/Constants';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { lang } from '../../core/text/lang';
import type { HubPage } from '../../ui/window/HubPageVo';
import { JieRiHdData, type TaskList } from './JieRiHdData';
import { JieRiHdEvent1, JieRiHdRwEvent, JieRiHdRwEvent1 } from './JieRiHdEvents';
import type { JieRitaskVo } from './JieRitaskDefinition';

const { UI_ID_TIMEHUODONG: TIMED, UI_ID_JIERIHD: FESTIVAL } = Constants;
const NOT_DONE = 1007513;
const background = 'activityBg1_jpg';

function offerOf(list: TaskList, task: JieRitaskVo): Offer {
  const { id, name, reward, value: needed } = task;
  const tasks = JieRiHdData.instance;
  const offer = { id, name, reward };
  // Tested first, so a claimed task carries neither progress nor an action.
  if (tasks.isClaimed(list, task)) return { ...offer, can: Can.nothing };
  const reached = tasks.progress(list, task);
  const progress = { count: `${reached}/${needed}`, reached, needed };
  // With 3 reached of 5 needed, the count reads 3/5 and the offer has no act.
  if (!tasks.waits(list, task)) return { ...offer, ...progress, can: Can.wait, note: lang(NOT_DONE) };
  // Each list has its own event class, so a claim for list 87 must not go out as JieRiHdRwEvent.
  const act = () => dispatch(list === 61 ? new JieRiHdRwEvent({ id }) : new JieRiHdRwEvent1({ id }));
  return { ...offer, can: Can.claim, act };
}

/**
 * Serves as ask on the pages of list 87; those of list 61 have none.
 */
const askTasks = () => dispatch(new JieRiHdEvent1());

const rowOf = (kind: TaskList, hero: string) => ({
  hero,
  background,
  dot: () => JieRiHdData.instance.isWaiting(kind),
  offers: () => JieRiHdData.instance.tasksOf(kind).map((task) => offerOf(kind, task)),
  page: () => import('./JieRiHd2').then((m) => m.JieRiHd2),
});

/** Both task lists appear twice: in the window of the timed events and in that of the festivals. */
export const taskEvents: readonly HubPage[] = [
  offers({
    ...rowOf(61, 'lvmeng'),
    window: TIMED,
    tab: 44,
    runs: [{ kind: 61 }],
    name: 1009039,
    nr: 1,
    icon: '247_json.247_n2_1',
  }),
  offers({
    ...rowOf(87, 'huanggai'),
    ask: askTasks,
    window: TIMED,
    tab: 45,
    runs: [{ kind: 87 }],
    name: 1009039,
    nr: 2,
    icon: '247_json.247_n2_1',
  }),
  offers({
    ...rowOf(61, 'zhugeliang'),
    window: FESTIVAL,
    tab: 1,
    runs: [{ kind: 61, gate: Fun.festivalTasks }],
    name: 1007507,
    icon: '261_json.261_1',
  }),
  offers({
    ...rowOf(87, 'pangtong'),
    window: FESTIVAL,
    tab: 6,
    runs: [{ kind: 87, gate: Fun.festivalTasks2 }],
    name: 1007525,
    icon: '261_json.261_1',
    ask: askTasks,
  }),
];
