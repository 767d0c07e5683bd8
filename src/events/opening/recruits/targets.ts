import { ActivityData, Step } from '../../../activity/ActivityData';
import type { Section } from '../../../activity/offers/kinds';
import { Can, type Offer, stepOffer, taskOffer, type Way } from '../../../activity/offers/Offer';
import { stepOf } from '../../../activity/owners';
import { type Run, TimeHdData } from '../../../activity/TimeHdData';
import { Constants } from '../../../core/Constants';
import { panel } from '../../../core/panels';
import { Fun } from '../../../core/tables/Fun';
import { FunVo } from '../../../core/tables/FunVo';
import { ShopHallDefinition } from '../../../core/tables/ShopHallDefinition';
import { LanguageManager } from '../../../core/text/LanguageManager';
import { ShopDefinition } from '../../../shop/ShopDefinition';
import { TargetData } from '../../../tasks/TargetData';
import { TaskDefinition, TaskState, type TaskVo } from '../../../tasks/TaskDefinition';
import { openWindow } from '../../../ui/window/openWindow';

/** Types in the task table: tasks that are rewarded with a hero, and task chains. */
const HERO_TASKS = 8;
const CHAINS = 9;
/** Id of the first step of each task chain. The next steps follow it. */
const FIRST_STEPS = [6101, 6201, 6301, 6401, 6501];

const HEROES: Run = { kind: 226 };
const STEPS: Run = { kind: 227 };
export const RECRUITS: Run = { kind: 221, gate: Fun.openingRecruiting };

const NOT_RUNNING = 1009130;

/** A button that leads to the tavern. */
export const toTavern: Way = {
  label: 1008811,
  go() {
    if (FunVo.checkCondition(Fun.recruiting)) openWindow(Constants.UI_ID_RECRUIT);
  },
};

/** Number of recruits since the event began. */
export const recruitsOf = (activity: number): number => ActivityData.instance.actList[activity]?.num ?? 0;

const goodsOf = (activity: number) => ShopDefinition.instance.getShopBuyType(activity);

/** Whether a reward for recruiting can be claimed. */
function recruitsBring(run: Run): boolean {
  const id = TimeHdData.instance.idOf(run);
  return (
    TimeHdData.instance.isOn(run) &&
    goodsOf(id).some((goods) => stepOf(goods, goods.condition <= recruitsOf(id)) === Step.waits)
  );
}

const taskWaits = (run: Run, kind: number) =>
  TimeHdData.instance.isOn(run) &&
  TargetData.instance.getTaskListByType(kind).some(({ taskState }) => taskState === TaskState.claimable);

const ORDER = [Can.claim, Can.go, Can.nothing];
/** Sorts claimable offers to the front. */
const sorted = (offers: Offer[]) => offers.sort((a, b) => ORDER.indexOf(a.can) - ORDER.indexOf(b.can));

/** The current step of a task chain, or its last step when all are claimed. */
function stepFrom(id: number): TaskVo {
  const task = TargetData.instance.getTask(id);
  const isOver = task.taskState === TaskState.claimed && !!TaskDefinition.instance.list[id + 1];
  return isOver ? stepFrom(id + 1) : task;
}

/**
 * The offer for a step of a chain. Its progress is part of the text, and the button needs the opening recruiting
 * event.
 */
function chainOffer(task: TaskVo): Offer {
  const { intro, value, quantity, judge } = task;
  const needed = quantity || value;
  const progress = `(${Math.min(judge, needed)}/${needed})`;
  const name = LanguageManager.getInstance().getReplaceString(intro, progress, value);
  const offer = { ...taskOffer(task), name, count: '', needed: 0 };
  if (offer.can !== Can.go) return offer;
  const act = () => {
    if (FunVo.checkCondition(Fun.openingRecruiting)) offer.act?.();
  };
  return { ...offer, act };
}

function refuse({ gate = 0 }: Run): void {
  if (FunVo.checkCondition(gate)) panel('ErrorCode')?.addLanguage(NOT_RUNNING);
}

/** The sections of the recruiting page: tasks with a hero each, task chains, and rewards for recruiting. */
export function targets(): Section[] {
  const parts: (Omit<Section, 'name'> & { run: Run; dot(): boolean })[] = [
    {
      run: HEROES,
      dot: () => taskWaits(HEROES, HERO_TASKS),
      page: () => import('./HeroTargets').then((m) => m.HeroTargets),
    },
    {
      run: STEPS,
      dot: () => taskWaits(STEPS, CHAINS),
      offers: () => sorted(FIRST_STEPS.map((id) => chainOffer(stepFrom(id)))),
    },
    {
      run: RECRUITS,
      dot: () => recruitsBring(RECRUITS),
      offers: (id) => sorted(goodsOf(id).map((goods) => stepOffer(goods, recruitsOf(id), toTavern))),
    },
  ];
  const events = TimeHdData.instance;
  const first = parts.find(({ dot }) => dot()) ?? parts.find(({ run }) => events.isOn(run));
  return parts.map((part) => ({
    ...part,
    name: ShopHallDefinition.instance.row(events.faceOf(part.run)).name,
    runs: [part.run],
    locked: events.isOn(part.run) ? undefined : () => refuse(part.run),
    starts: part === first,
  }));
}
