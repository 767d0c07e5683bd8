/*
 * Keeps a list of road tasks for each player and tops it up to two of each kind every four hours.
 * A task is either begun, which means a fight, a delivery or a timed escort, or finished at once
 * for a price; both ways use an attempt. Once its status is 1, `SHICHANG_TASKRW6547` takes it off
 * the list and pays the reward. Requests name a task by its running index, not by the id of its
 * table row.
 */
import { WarType } from '../../../src/battle/WarType';
import { findRow, findRows, type Row } from '../../tables/pack';
import { attempt } from '../attempts';
import { beginFight, fight, lordOf } from '../battle/fight';
import { wavesOf } from '../battle/fighters';
import { teamOf } from '../battle/lineups';
import { now } from '../clock';
import { did } from '../deeds';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { amountIn, count, gain } from '../goods';
import { logOwn } from '../log';
import { type Player, playerState } from '../Player';
import { sharesOf } from './stalls';

const Kind = { fight: 1, delivery: 2, escort: 3 } as const;
const EVERY = 4 * 3600;
const ATTEMPTS = 111;
const [PLACES, OF_EACH] = [6, 2];
/** How a task was finished: by doing it, or at once for a price. */
const [DONE, PAID] = [1, 2];
/** The town's log, and its line about finished tasks. */
const [TOWN_LOG, HELPED] = [23, 2];
const [GONE, NOT_YET] = [100141, 100152];

interface Task {
  /** Id of its row in `market_task`. */
  id: number;
  /**
   * Counted up from `last` and not used again for this player, whereas the same table row can
   * return later as a new task.
   */
  index: number;
  site: number;
  status: number;
  /**
   * In seconds. Only escorts set it, so 0 means that no time is running.
   */
  endTime: number;
  finishType: number;
}

/**
 * `next` starts at 0, which lies in the past, so the first call of `renew` fills the list.
 */
const roads = playerState(() => ({ tasks: [] as Task[], next: 0, last: 0 }));

const seconds = () => Math.floor(now() / 1000);
const rowOf = ({ id }: Task): Row => findRow('market_task', { id }) ?? refuse(GONE);
/**
 * Only escorts stay in this state, because fights and deliveries set the finish type and status 1
 * together.
 */
const isUnderWay = (task: Task) => task.finishType === DONE && task.status === 0;

/** Brings new tasks every few hours. Those that are under way or finished stay. */
function renew(player: Player): void {
  const road = roads(player);
  for (const task of road.tasks) if (isUnderWay(task) && task.endTime <= seconds()) task.status = 1;
  if (road.next > seconds()) return;
  // Counted from now and not from the time that was due, so a long absence brings one renewal, not
  // several.
  road.next = seconds() + EVERY;
  road.tasks = road.tasks.filter((task) => isUnderWay(task) || task.status === 1);
  for (const type of Object.values(Kind)) {
    const rows = findRows('market_task', { type });
    const here = () => road.tasks.filter((task) => rowOf(task).type === String(type));
    while (here().length < OF_EACH) {
      const taken = here();
      // Two carts on the same road would drive over each other.
      const free = rows.filter((row) => !taken.some((task) => rowOf(task).difficulty === row.difficulty));
      // Sites are kept apart only within one kind. If its other task is at site 2, the choice is
      // among 0, 1, 3, 4 and 5.
      const sites = Array.from({ length: PLACES }, (_, i) => i).filter(
        (site) => !taken.some((task) => task.site === site),
      );
      const task = { id: Number(pick(free).id), index: ++road.last, site: pick(sites) };
      road.tasks.push({ ...task, status: 0, endTime: 0, finishType: 0 });
    }
  }
}

const taskAt = (player: Player, index: number) =>
  roads(player).tasks.find((task) => task.index === Number(index)) ?? refuse(GONE);

function begin(player: Player, task: Task): void {
  const row = rowOf(task);
  const kind = Number(row.type);
  if (kind === Kind.fight) {
    const battle = fight(teamOf(player, WarType.TYPE116), wavesOf(row.monster_group ?? ''), [lordOf(player)]);
    attempt(player, 'permission', ATTEMPTS);
    // Only a victory changes the task. After a defeat both fields are still 0, so it can be begun
    // again with another attempt.
    beginFight(player, WarType.TYPE116, battle, {
      seen: (won) => won && Object.assign(task, { status: 1, finishType: DONE }),
    });
    return;
  }
  // A delivery hands over its goods as the price of the attempt, while an escort costs nothing
  // more. The task changes only afterwards, so a refusal here leaves it open.
  attempt(player, 'permission', ATTEMPTS, () => (kind === Kind.delivery ? (row.consume ?? '') : ''));
  task.finishType = DONE;
  if (kind === Kind.delivery) task.status = 1;
  else task.endTime = seconds() + Number(row.time);
}

/**
 * Buys the task off with its items if the player holds enough of them, or else with gold. The
 * reward is not paid here: the task only becomes ready to collect.
 */
function finish(player: Player, task: Task): void {
  const { item = '', gold = '' } = rowOf(task);
  const [, id] = /item:(\d+)/.exec(item) ?? [];
  const hasItems = count(player, 'item', Number(id)) >= amountIn(item);
  attempt(player, 'permission', ATTEMPTS, () => (hasItems ? item : gold));
  Object.assign(task, { status: 1, finishType: PAID });
}

/** Work on the roads of the market: robbers, deliveries, and carts that need an escort. */
export const feature: Feature = {
  veteran(player) {
    renew(player);
    const { tasks } = roads(player);
    const of = (type: number) => tasks.filter((task) => rowOf(task).type === String(type));
    const [cart] = of(Kind.escort);
    Object.assign(cart!, { finishType: DONE, endTime: seconds() + 90 });
    Object.assign(of(Kind.delivery)[0]!, { finishType: DONE, status: 1 });
  },
  replies: {
    SHICHANG_TASKCHAX6548(player) {
      renew(player);
      const { tasks, next } = roads(player);
      return { share: sharesOf(player), time: next, events: tasks };
    },
    SHICHANG_TASKCHUL6546(player, { index, type }: { index: number; type: number }) {
      const task = taskAt(player, index);
      // A running escort has a finish type and a completed task has a status, so neither can be
      // started or paid for again.
      if (task.status || task.finishType) refuse(GONE);
      if (Number(type) === 1) finish(player, task);
      else begin(player, task);
      return {};
    },
    SHICHANG_TASKRW6547(player, { index }: { index: number }) {
      const road = roads(player);
      const task = taskAt(player, index);
      // The escort may have arrived since the list was last asked for. `renew` is not called here,
      // as it could also exchange the other tasks.
      if (isUnderWay(task) && task.endTime && task.endTime <= seconds()) task.status = 1;
      if (!task.status) refuse(NOT_YET);
      const { reward: award = '', intro = '' } = rowOf(task);
      road.tasks = road.tasks.filter((one) => one !== task);
      gain(player, award);
      logOwn(player, TOWN_LOG, HELPED, intro, award);
      did(player, 'market.caravan');
      return { award };
    },
  },
};
