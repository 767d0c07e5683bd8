import { findRow, type Row, readRows } from '../../tables/pack';
import { type Activity, activity, claimGoods, claims, roundState, tellActivities } from '../activities';
import { stagesLeft } from '../campaign/campaign';
import { did, hearDeeds } from '../deeds';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { spend } from '../goods';
import { dailyState, type Player } from '../Player';
import { tuning } from '../tuning';

const [NOT_DONE, NOTHING_TO_CHANGE] = [100152, 109080];
const [DONE, CHANGED] = [7003, 7004] as const;
const EVENT = 74;
const ORDERS = 5;
const [TOP_UP, FREE, PRICE] = [199, 200, 201];
/** The function that opens the orders. */
const FUNCTION = 136;

/** The deed that each type of task counts, by its `key`. */
const DEEDS: Record<string, string> = {
  1: 'win.1',
  2: 'hero.level',
  3: 'idle.claim',
  4: 'equip.level',
  5: 'recruit',
  6: 'friends.gift',
  7: 'gem.merge',
  8: 'spend.gold',
  9: 'stronghold.built',
  10: 'cat.draw',
};
/** This order names the stage that the player must reach. */
const UP_TO_STAGE = 10;

interface Order {
  id: number;
  /** The count at which the order began, and how much was done since. */
  from: number;
  count: number;
  /** Whether the first and the second reward are claimed. */
  taken: [boolean, boolean];
}

const kept = roundState({ activity: EVENT }, () => ({ orders: [] as Order[] }));
const refreshes = dailyState(() => ({ count: 0 }));

const typeOf = ({ id }: Order) =>
  findRow('task_type', { id: findRow('hd_challenge', { id })?.task_type_id ?? 0 });
const orderOf = (player: Player, id: unknown) => kept(player).orders.find((order) => order.id === Number(id));
const isDone = (order: Order) => order.count >= Number(typeOf(order)?.value);
const hasToppedUp = (event: Activity | undefined) => Number(event?.rmb) >= tuning(TOP_UP);

/** Whether the player has reached the stage that opens a function. */
function isOpen({ dungeonId }: Player, id: number | string): boolean {
  const { condition = '', closed = '' } = findRow('function', { id }) ?? {};
  const [kind, stage] = condition.split('_');
  return !closed && (kind !== '3' || dungeonId > Number(stage));
}

/** Whether the player has as many stages left as the order asks for. */
function canWin(player: Player, { task_type_id: id = '' }: Row): boolean {
  const { key = '', value } = findRow('task_type', { id }) ?? {};
  return DEEDS[key] !== 'win.1' || Number(value) <= stagesLeft(player);
}

/**
 * Draws an order that the player does not have. If possible, it is none of those in `given`, which the player gives
 * away.
 */
function draw(player: Player, others: readonly Order[], given: readonly Order[] = []): Order {
  const isAmong = (list: readonly Order[], row: Row) => list.some(({ id }) => id === Number(row.id));
  const rows = readRows('hd_challenge').filter(
    (row) => !isAmong(others, row) && isOpen(player, row.function ?? '') && canWin(player, row),
  );
  const fresh = rows.filter((row) => !isAmong(given, row));
  const id = Number(pick(fresh.length > 0 ? fresh : rows, ({ weight }) => Number(weight)).id);
  return { id, from: id === UP_TO_STAGE ? player.dungeonId - 1 : 0, count: 0, taken: [false, false] };
}

/** The player's orders. The first ones come when the function opens. */
function ordersOf(player: Player): Order[] {
  if (!activity(player, EVENT)) return [];
  const { orders } = kept(player);
  if (isOpen(player, FUNCTION)) while (orders.length < ORDERS) orders.push(draw(player, orders));
  return orders;
}

function told(player: Player) {
  const orders = ordersOf(player);
  const ids = (which: (order: Order) => boolean) => orders.filter(which).map(({ id }) => id);
  const by = <T>(value: (order: Order) => T) => Object.fromEntries(orders.map((one) => [one.id, value(one)]));
  const second = hasToppedUp(activity(player, EVENT));
  return {
    ids: ids(() => true),
    rid: ids((one) => isDone(one) && !one.taken[0]),
    lid: ids((one) => one.taken[0]),
    rmdIds: ids((one) => second && isDone(one) && !one.taken[1]),
    mid: ids((one) => one.taken[1]),
    reward: by(({ id }) => findRow('hd_challenge', { id })?.reward),
    ll: by(({ count }) => count),
    l: by(({ from }) => from),
  };
}

/** Which of an order's two rewards can be claimed next, or -1 if none can. */
function nextReward(event: Activity | undefined, order: Order | undefined): number {
  if (!order || !isDone(order)) return -1;
  return order.taken.findIndex((taken, i) => !taken && (i === 0 || hasToppedUp(event)));
}

claims.push({
  activity: EVENT,
  goods: () => readRows('hd_challenge'),
  claim(player, event, { id }) {
    const order = orderOf(player, id);
    const next = nextReward(event, order);
    if (!order || next < 0) return refuse(NOT_DONE);
    order.taken[next] = true;
  },
});

function tellAll(player: Player): void {
  const endTime = activity(player, EVENT)?.endTime;
  player.push(CHANGED, { ...told(player), endTime });
}

hearDeeds((player, what, times) => {
  const event = activity(player, EVENT);
  if (what === 'pay' && event) {
    event.rmb = Number(event.rmb ?? 0) + times;
    tellActivities(player, EVENT);
    tellAll(player);
  }
  const running = ordersOf(player).filter((one) => !isDone(one) && DEEDS[typeOf(one)?.key ?? ''] === what);
  for (const one of running) one.count += times;
  const done = running.filter(isDone).length;
  if (done === 0) return;
  player.push(DONE, told(player));
  did(player, 'order.done', done);
});

/** Orders of the court, for a few days. Players who top up meanwhile get each reward twice. */
export const feature: Feature = {
  tell: tellAll,
  newDay: tellAll,
  veteran(player) {
    const order = (id: number, count: number, taken = false): Order => ({
      id,
      from: id === UP_TO_STAGE ? player.dungeonId - 1 : 0,
      count,
      taken: [taken, false],
    });
    kept(player).orders = [order(1, 3, true), order(6, 5), order(8, 120), order(10, 0), order(5, 2)];
  },
  replies: {
    WAR_TIMETASKCHAX: (player) => ({ ...told(player), num: refreshes(player).count }),
    WAR_TIMETASKSHX(player) {
      const orders = ordersOf(player);
      if (orders.every(isDone)) refuse(NOTHING_TO_CHANGE);
      if (refreshes(player).count >= tuning(FREE)) spend(player, `[gold:0:${tuning(PRICE)}]`);
      refreshes(player).count++;
      // Orders that are done stay.
      const before = [...orders];
      for (const [place, one] of before.entries())
        if (!isDone(one)) orders[place] = draw(player, orders, before);
      return told(player);
    },
    WAR_TIMETASKREWARD(player, { id }: { id: number }) {
      do claimGoods(player, EVENT, id);
      while (nextReward(activity(player, EVENT), orderOf(player, id)) >= 0);
      return {};
    },
  },
};
