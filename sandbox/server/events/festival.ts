import { findRow, findRows, type Row } from '../../tables/pack';
import { activity, claimGoods, claims, roundState } from '../activities';
import { at, now } from '../clock';
import { hearDeeds } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { gain, spend } from '../goods';
import { dailyState, type Player, playerState } from '../Player';
import { secondsToday } from './opening/online';

/** The two lists of tasks: the event that each belongs to, and the push that updates it. */
const LISTS = [
  { event: 2061, push: 6031 },
  { event: 2087, push: 6032 },
] as const;
/** The `deed` of tasks that count online time. */
const ONLINE = 'online';
const [NOT_DONE, SOLD] = [100152, 100116];
const DAY = 24 * 3600;
/**
 * Events with packs that pay out again and again. The packs are sold in the first `SOLD_FOR` days, but can be claimed
 * for longer.
 */
const REBATES = [2068, 2069, 2070];
const SOLD_FOR = 3;

const progress = dailyState(() => ({ done: new Map<number, number>(), claimed: [] as number[] }));

const tasksOf = (event: number) => findRows('hd_task', { type: event });

function doneOf(player: Player, { id, deed }: Row): number {
  return deed === ONLINE ? secondsToday(player) : (progress(player).done.get(Number(id)) ?? 0);
}

/** Online time is counted in seconds, but tasks give it in minutes. */
const isDone = (player: Player, row: Row) =>
  doneOf(player, row) >= Number(row.value) * (row.deed === ONLINE ? 60 : 1);

function listOf(player: Player, event: number) {
  const rows = tasksOf(event);
  const { claimed } = progress(player);
  const isClaimed = ({ id }: Row) => claimed.includes(Number(id));
  return {
    ids: rows.filter((row) => !isClaimed(row) && isDone(player, row)).map(({ id }) => Number(id)),
    ida: rows.filter(isClaimed).map(({ id }) => Number(id)),
    sc: Object.fromEntries(rows.map((row) => [row.id, doneOf(player, row)])),
  };
}

/** Cancels the timer for the next task that needs nothing but online time. */
const alarm = playerState(() => ({ cancel() {} }));

function tell(player: Player): void {
  const running = LISTS.filter(({ event }) => activity(player, event));
  for (const { event, push } of running) player.push(push, listOf(player, event));
  const times = running
    .flatMap(({ event }) => tasksOf(event))
    .filter((row) => row.deed === ONLINE && !isDone(player, row))
    .map(({ value }) => 60 * Number(value) - secondsToday(player));
  alarm(player).cancel();
  if (times.length > 0 && player.connection)
    alarm(player).cancel = at(now() + 1000 * Math.min(...times), () => tell(player));
}

hearDeeds((player, what, times) => {
  if (LISTS.some(({ event }) => what === `event.begin.${event}`)) tell(player);
  const rows = findRows('hd_task', { deed: what });
  if (rows.length === 0) return;
  const { done } = progress(player);
  for (const { id, value } of rows)
    done.set(Number(id), Math.min(Number(value), (done.get(Number(id)) ?? 0) + times));
  tell(player);
});

function claim(player: Player, id: number): object {
  const row = findRow('hd_task', { id }) ?? refuse(NOT_DONE);
  const { claimed } = progress(player);
  if (!activity(player, Number(row.type)) || claimed.includes(Number(id)) || !isDone(player, row))
    refuse(NOT_DONE);
  claimed.push(Number(id));
  gain(player, row.reward ?? '');
  return { id };
}

/** By event: which packs the player has bought and not claimed yet, and how often each was claimed. */
const packs = new Map(
  REBATES.map((event) => [
    event,
    roundState({ activity: event }, () => ({ bought: new Set<number>(), paid: new Map<number, number>() })),
  ]),
);
const packsOf = (player: Player, event: unknown) => packs.get(Number(event))?.(player) ?? refuse(SOLD);

for (const event of REBATES)
  claims.push({
    activity: event,
    claim(player, _, goods) {
      const id = Number(goods.id);
      const { bought, paid } = packsOf(player, event);
      if (!bought.delete(id)) refuse(NOT_DONE);
      paid.set(id, (paid.get(id) ?? 0) + 1);
    },
  });

/** Until when the packs of an event are sold, in ms. */
function soldUntil(player: Player, event: number): number {
  const { endTime = 0 } = activity(player, event) ?? {};
  return (endTime - (Number(findRow('shop_hall', { id: event })?.run_day) - SOLD_FOR) * DAY) * 1000;
}

/** Festival tasks, and packs that pay out again and again. */
export const feature: Feature = {
  veteran(player) {
    // The veteran has recruited today, and claimed the rewards for that.
    progress(player).claimed.push(3, 8);
  },
  tell,
  newDay: tell,
  replies: {
    WAR_JIERITASKTWO: (player) => listOf(player, LISTS[1].event),
    WAR_JIERITASKREWARD: (player, { id }: { id: number }) => claim(player, id),
    WAR_JIERITASKRWTWO: (player, { id }: { id: number }) => claim(player, id),
    WAR_RBFANLICHAX(player, { id }: { id: number }) {
      const { bought, paid } = packsOf(player, id);
      return {
        rewardlqs1: [...bought],
        rewardwclqs1: [],
        rewardList1: Object.fromEntries(paid),
        endTime: soldUntil(player, Number(id)),
      };
    },
    WAR_RBFANLIGOUM(player, { goodsId }: { goodsId: number }) {
      const row = findRow('shop_list', { id: goodsId }) ?? refuse(SOLD);
      const { bought, paid } = packsOf(player, row.shop_id);
      const isOver = (paid.get(Number(goodsId)) ?? 0) >= Number(row.weight);
      if (bought.has(Number(goodsId)) || isOver || soldUntil(player, Number(row.shop_id)) < now())
        refuse(SOLD);
      spend(player, row.price ?? '');
      bought.add(Number(goodsId));
      return {};
    },
    WAR_RBREWARDLQ(player, { goodsId }: { goodsId: number }) {
      claimGoods(player, Number(findRow('shop_list', { id: goodsId })?.shop_id), goodsId);
      return {};
    },
  },
};
