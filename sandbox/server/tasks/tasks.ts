import { findRow, findRows, type Row, readRows } from '../../tables/pack';
import { activity, claims, roundState, sendForgotten, tellActivities } from '../activities';
import { midnight, nextMonday, sinceMonday } from '../clock';
import { did, hearDeeds } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { amountIn, count, gain, spend } from '../goods';
import { dailyState, type Player, playerState, weeklyState } from '../Player';
import { sellers } from '../shop/payments';

enum State {
  running = 1,
  claimable,
  claimed,
}

const [NOT_DONE, NOT_REACHED] = [100152, 100153];
const CHANGED = 6010;
/** The task that is done by logging in, once a day. */
const LOGIN = 1;
const PASS = 103;
/** `type` of the free chests. Those of the pass have the next number. */
const BOXES = 11;

interface Progress {
  judge: number;
  taskState: State;
}
const begun = () => new Map<number, Progress>();
const ever = playerState(begun);
const today = dailyState(begun);
const thisWeek = weeklyState(begun);
/** Tasks that begin anew, by their `type`. All others never do. */
const PERIODS: Partial<Record<string, typeof ever>> = {
  1: today,
  2: thisWeek,
  /** Tasks of the market, and of the guild's trial. */
  7: today,
  10: thisWeek,
};
/** `type` of the trial's tasks. Those without a `quantity` must be done once. */
const TRIAL = '10';

/** Points, and the chests that were opened with them: free ones, and those of the pass. */
const newWeek = () => ({ points: 0, opened: [] as number[], paid: [] as number[] });
/** If the player has the pass, chests that were reached but not opened come by mail at the end of the week. */
const track = weeklyState(newWeek, (player, week) => {
  const rewards = waiting(week, true).map(({ reward = '' }) => reward);
  if (hasPass(player)) sendForgotten(player, PASS, rewards);
  else lastWeek(player).missed = rewards;
});
/** What the player would have got with the pass. If they ordered it in time, they may still pay for it. */
const lastWeek = playerState(() => ({ missed: [] as string[] }));

/** The chests that the player has reached but not opened. */
function waiting({ points, opened, paid }: ReturnType<typeof newWeek>, isPaid: boolean): Row[] {
  const boxes = [
    ...findRows('task_box', { type: BOXES }),
    ...(isPaid ? findRows('task_box', { type: BOXES + 1 }) : []),
  ];
  return boxes.filter(
    ({ id, value }) => Number(value) <= points && ![...opened, ...paid].includes(Number(id)),
  );
}

const rowOf = (id: number) => findRow('task_daily', { id }) ?? refuse(NOT_DONE);

/** How often the task's `deed` must be done. The steps of a chain have the same `value`, but different quantities. */
function targetOf({ type, value, quantity }: Row): number {
  return Number(quantity) || (type === TRIAL ? 1 : Number(value));
}

function progressOf(player: Player, row: Row): Progress {
  const all = (PERIODS[row.type!] ?? ever)(player);
  const id = Number(row.id);
  const one = all.get(id) ?? { judge: 0, taskState: State.running };
  all.set(id, one);
  return one;
}

const entry = (player: Player, row: Row) => ({
  taskId: Number(row.id),
  taskType: 1,
  ...progressOf(player, row),
});

function tell(player: Player, rows: readonly Row[]): void {
  player.push(
    CHANGED,
    rows.map((row) => entry(player, row)),
  );
}

hearDeeds((player, what, times) => {
  const changed = findRows('task_daily', { deed: what }).filter(
    (row) => progressOf(player, row).taskState === State.running,
  );
  for (const row of changed) {
    const one = progressOf(player, row);
    const need = targetOf(row);
    one.judge = Math.min(need, one.judge + times);
    if (one.judge === need) one.taskState = State.claimable;
  }
  if (changed.length > 0) tell(player, changed);
});

/** Marks a task as claimed. The caller gives the reward. */
export function finishTask(player: Player, row: Row): void {
  const one = progressOf(player, row);
  if (one.taskState !== State.claimable) refuse(NOT_DONE);
  one.taskState = State.claimed;
}

/**
 * Events of the first days that have tasks of their own, by the `type` of these. Tasks that are done but not claimed
 * come by mail when the event ends.
 */
const EVENTS = { 4: 201, 5: 214, 6: 215, 8: 226, 9: 227 };
for (const [type, activity] of Object.entries(EVENTS)) {
  const tasks = () => findRows('task_daily', { type });
  PERIODS[type] = roundState({ activity }, begun);
  claims.push({ activity, goods: tasks, claim: (player, _, task) => finishTask(player, task) });
  hearDeeds((player, what) => {
    if (what === `event.begin.${activity}`) tell(player, tasks());
  });
}

function take(player: Player, id: number): object {
  const row = rowOf(id);
  finishTask(player, row);
  const { reward = '', active = '' } = row;
  gain(player, reward);
  earn(player, active);
  return {};
}

/** Gives points for the chests. The player also has them as a currency. */
function earn(player: Player, points: string): void {
  track(player).points += amountIn(points);
  gain(player, points);
}

const hasPass = (player: Player) => Number(activity(player, PASS)?.useCnt) > 0;

sellers[PASS] = (player, _, ordered) => {
  track(player);
  if (ordered < midnight(-sinceMonday())) sendForgotten(player, PASS, lastWeek(player).missed.splice(0));
  const pass = activity(player, PASS);
  if (pass) pass.useCnt = 1;
  tellActivities(player, PASS);
};

const tellAll = (player: Player) =>
  tell(
    player,
    [...readRows('task_daily')].sort((a, b) => Number(a.id) - Number(b.id)),
  );

/** All tasks of `task_daily`, which count deeds. The daily and weekly ones bring points that open chests. */
export const feature: Feature = {
  enter(player) {
    if (progressOf(player, rowOf(LOGIN)).taskState === State.running) did(player, 'login');
  },
  tell: tellAll,
  newDay(player) {
    // Each week begins without points.
    const old = count(player, 'active') - track(player).points;
    if (old > 0) spend(player, `[active:0:${old}]`);
    did(player, 'login');
    tellAll(player);
  },
  veteran(player) {
    for (const [what, times] of [
      ['win.1', 14],
      ['hero.level', 55],
      ['friends.gift', 3],
      ['spend.gold', 320],
      ['idle.claim', 5],
    ] as const)
      did(player, what, times);
    take(player, 2);
    earn(player, `[active:0:${345 - track(player).points}]`);
    track(player).opened = [1101, 1102, 1103];
  },
  replies: {
    TASK_TAKE: (player, { taskId }: { taskId: number }) => take(player, taskId),
    TASK_TAKE_MEIZHOU: (player, { id }: { id: number }) => take(player, id),
    TASK_TAKE_HUOYUEDUCHAX(player) {
      const { points, opened, paid } = track(player);
      const time = { 1: midnight(1), 2: nextMonday(), 3: nextMonday() };
      return { ac: points, to: opened, pre: paid, type: BOXES, time };
    },
    TASK_TAKE_HUOYUEDU(player, { lv }: { lv: number }) {
      const boxes = waiting(track(player), hasPass(player)).filter(({ level }) => Number(level) === lv);
      if (boxes.length === 0) refuse(NOT_REACHED);
      const { opened, paid } = track(player);
      return [opened, paid].map((lane, i) => {
        const box = boxes.find(({ type }) => Number(type) === BOXES + i);
        if (!box) return 0;
        lane.push(Number(box.id));
        gain(player, box.reward ?? '');
        return Number(box.id);
      });
    },
  },
};
