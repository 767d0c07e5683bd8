import type { Which } from '../../src/activity/TimeHdData';
import { findRow, findRows, type Row, readRows } from '../tables/pack';
import { afterAnswer } from './allOrNothing';
import { atMidnight, day, midnight, now, Turn } from './clock';
import { commands } from './console';
import { did, hearDeeds } from './deeds';
import { type Feature, Refusal, refuse } from './Feature';
import { gain, sumOf } from './goods';
import { dailyState, type Player, playerState, players } from './Player';
import { payPlace, prizeOf } from './prizes';
import { ranking, results, standings } from './rankings';
import { bought, forgetPurchases } from './shop/purchases';
import { sendMail } from './social/mail';

const NOT_RUNNING = 100225;
const NOT_REACHED = 109003;
/** For how many days an activity runs if the tables set no end. */
const YEARS = 3650;

/** An activity in the form that the client keeps. Each kind adds fields of its own. */
export interface Activity {
  shopId: number;
  /** When the activity ends, in seconds. */
  endTime: number;
  /** The state of the activity's goods, by their ids. */
  goodsMap: Record<number, number>;
  paramMap: Record<string, unknown>;
  /** How many packs of each kind the player has bought, by their ids. */
  limitMap: Record<number, number>;
  /** How many of these packs wait to be claimed, by their ids. */
  waits: Record<number, number>;
  /** What the player has topped up since the activity began, and the most on one day. */
  payAmount: number;
  dayMaxNum: number;
  [field: string]: unknown;
}

/**
 * The ids of activities that run from the start. The table `shop_hall` is their calendar: its column `who` says
 * whether an activity runs for `all` or only for a `veteran`, and `again` after how many days it returns. If `who` is
 * `order`, the activity begins only by a command: "activity|2092", or "only|2092", which ends all others.
 */
const calendar = (who: 'all' | 'veteran') =>
  readRows('shop_hall').flatMap((row) => (row.who === who ? Number(row.id) : []));

/**
 * The fields with which an activity starts each time: `starts[56] = () => ({ cnt: 1 })`. Leave out fields that start
 * empty. What a veteran has reached in the first round belongs in the feature's `veteran`.
 */
export const starts: Partial<Record<number, (player: Player) => Partial<Activity>>> = {};

/** Rankings whose places are paid when an event ends: `contests[54] = { by: 'floor', bands: 401 }`. */
export const contests: Partial<Record<number, { by: string; bands: number }>> = {};

const rounds: { which: Which; forget(player: Player): void }[] = [];

/**
 * Like `playerState`, but the state starts anew with each round of an event:
 * `roundState({ activity: 54 }, () => ({ floor: 1 }))`.
 */
export function roundState<T>(which: Which, start: (player: Player) => T): (player: Player) => T {
  const kept = playerState((player) => ({ state: start(player) }));
  rounds.push({
    which,
    forget(player) {
      kept(player).state = start(player);
    },
  });
  return (player) => kept(player).state;
}

/** The activities that run for a player, by their id in `shop_hall`. */
const running = playerState((player) => new Map(calendar('all').map((id) => [id, made(player, id)])));

const isTimed = (id: number) => findRow('shop_hall', { id })?.type === '2';

function made(player: Player, shopId: number): Activity {
  const days = isTimed(shopId) ? Number(findRow('shop_hall', { id: shopId })?.run_day) : YEARS;
  // The last day ends at midnight.
  const endTime = midnight(days) / 1000;
  const nothing = { goodsMap: {}, paramMap: {}, limitMap: {}, waits: {}, payAmount: 0, dayMaxNum: 0 };
  return { shopId, endTime, showTime: endTime, ...nothing, ...starts[shopId]?.(player) };
}

/**
 * An activity that runs for the player; undefined if it does not run. After you have changed it, call
 * `tellActivities`.
 */
export function activity(player: Player, id: number): Activity | undefined {
  const one = running(player).get(id);
  return one && one.endTime > now() / 1000 ? one : undefined;
}

/** Begins an activity, or begins it anew with new limits. A fund that the player has bought goes on. */
export function beginActivity(player: Player, id: number, fields: Partial<Activity> = {}): void {
  if (!hasFund(player, id)) {
    if (isTimed(id)) {
      settle(player, id);
      forgetPurchases(player, id, true);
    }
    open(player, id, fields);
  }
  tellActivities(player, id);
  did(player, `event.begin.${id}`);
}

function open(player: Player, id: number, fields: Partial<Activity> = {}): void {
  for (const { which, forget } of rounds) if (isOf(which, id)) forget(player);
  running(player).set(id, Object.assign(made(player, id), fields));
}

/** Activities that have ended since the player's login. A client that was offline then may still show them. */
const ended = playerState(() => new Set<number>());

/** Ends activities for a player. Rewards that they have paid for or reached, but not claimed, come by mail. */
export function endActivity(player: Player, ...ids: number[]): void {
  for (const id of ids) {
    if (isTimed(id)) settle(player, id);
    running(player).delete(id);
    ended(player).add(id);
  }
  if (ids.length > 0) player.push(4310, ids);
}

/**
 * Tells the client the state of activities. The client counts its own claims, so after a claim call this with
 * `afterAnswer`.
 */
export function tellActivities(player: Player, ...ids: number[]): void {
  const told = ids.flatMap((id) => activity(player, id) ?? []);
  if (told.length > 0) player.push(4302, told);
}

/** All activities that run for the player. */
export function activities(player: Player): Activity[] {
  return [...running(player).keys()].flatMap((id) => activity(player, id) ?? []);
}

/** The activity of this kind that runs for the player. */
export const activityOf = (player: Player, which: Which): Activity | undefined =>
  activities(player).find(({ shopId }) => isOf(which, shopId));

/** Template of the mail with rewards that a player has not claimed. */
const FORGOTTEN = 5;
/** When an activity is settled, each of its rewards is claimed at most this many times. */
const MOST = 100;

const nameOf = (id: number) => findRow('shop_hall', { id })?.name ?? '';

/** The days on which ended events return, by the event's id. */
const comeAgain = playerState(() => new Map<number, number>());

function closeEnded(player: Player): void {
  const over = [...running(player).values()].filter(
    (one) => isTimed(one.shopId) && one.endTime <= now() / 1000,
  );
  for (const { shopId, endTime } of over) {
    const { again } = findRow('shop_hall', { id: shopId }) ?? {};
    if (again) comeAgain(player).set(shopId, day(endTime * 1000) + Number(again));
  }
  endActivity(player, ...over.map(({ shopId }) => shopId));
}

function beginAgain(player: Player): void {
  for (const [id, first] of comeAgain(player)) {
    if (first > day()) continue;
    comeAgain(player).delete(id);
    if (!activity(player, id)) beginActivity(player, id);
  }
}

/** Mails a player the rewards of an event that they could have claimed before it ended. */
export function sendForgotten(player: Player, activity: number, rewards: readonly string[]): void {
  if (rewards.length > 0) sendMail(player, FORGOTTEN, sumOf(rewards), nameOf(activity));
}

const forAll = (act: (player: Player) => void) => () => {
  for (const player of players.all()) if (player.lastLogin) act(player);
};
/**
 * Places in rankings count as they are at the end. So events end at midnight for all players, even if they are away.
 */
atMidnight(forAll(closeEnded));
atMidnight(forAll(beginAgain), Turn.begins);

function payContest(player: Player, id: number): void {
  const { by, bands } = contests[id] ?? {};
  if (!by || !bands) return;
  const all = standings(by);
  results(player).set(bands, all);
  const { rank, value } = ranking(by, player, 0, all).own;
  payPlace(player, nameOf(id), rank, prizeOf(bands, rank, value));
}

/** Settles an activity that ends now: pays the player's place, and mails what they have reached and not claimed. */
function settle(player: Player, id: number): void {
  const one = running(player).get(id);
  if (!one) return;
  one.endTime = Math.min(one.endTime, now() / 1000);
  payContest(player, id);
  const rewards = goodsOf(id).flatMap((row) => {
    const times: string[] = [];
    while (times.length < MOST && succeeds(() => claim(player, one, row))) times.push(row.reward ?? '');
    return times;
  });
  sendForgotten(player, id, rewards);
}

function succeeds(act: () => void): boolean {
  try {
    act();
    return true;
  } catch (error) {
    if (error instanceof Refusal) return false;
    throw error;
  }
}

const CARDS = 19;

export const MONTHLY_CARD = 1900;
export const LIFETIME_CARD = 1901;
/** Whether the player owns one of these cards. */
export const holdsCard = (player: Player, card: number): boolean =>
  activity(player, CARDS)?.goodsMap[card] !== undefined;

/**
 * Whether the player has bought a growth fund. Each fund also opens slots: for builds, for guests of the tavern, or
 * for fires of the forge.
 */
export const ownsFund = (player: Player, fund: number): boolean =>
  activity(player, fund)?.paramMap.charge === 1;

/** The state of goods that wait to be claimed. */
const WAITS = 0;
const CLAIMED = 1;

/**
 * Activities with a rule of their own for what can be claimed. All others go by the state in `goodsMap`. `claim`
 * notes the claim or refuses it. The caller gives the reward.
 */
export const claims: (Which & {
  claim(player: Player, one: Activity, goods: Row): void;
  /** The rows that can be claimed, if they are not the activity's goods. */
  goods?(): Row[];
})[] = [];

/** Kinds of events with rewards for topping up: those that count the total, and those that count a single day. */
const TOP_UPS = [15, 26, 50, 133, 134, 135];
const DAY_TOP_UPS = [143, 144];
/** Kinds of packs that the player first pays for and then claims. */
const PAID_FIRST = [18, 31, 47, 72, 73, 74, 130, 131, 132, 140, 141, 142, 240, 280, 281, 283, 1016, 1032];

const kindOf = (id: number) => Number(findRow('shop_hall', { id })?.s_type);
const isOneOf = (kinds: number[], id: number) => kinds.includes(kindOf(id));
export const isOf = (which: Which, id: number) =>
  'kind' in which ? which.kind === kindOf(id) : which.activity === id;
const ruleOf = (id: number) => claims.find((rule) => isOf(rule, id));
/** The rows that can be claimed in an activity. */
const goodsOf = (id: number) => ruleOf(id)?.goods?.() ?? findRows('shop_list', { shop_id: id });

function claim(player: Player, one: Activity, goods: Row): void {
  const id = Number(goods.id);
  const rule = ruleOf(one.shopId);
  if (rule) {
    rule.claim(player, one, goods);
    return;
  }
  if (one.goodsMap[id] !== WAITS) refuse(NOT_REACHED);
  const others = (one.waits[id] ?? 1) - 1;
  one.waits[id] = Math.max(0, others);
  one.goodsMap[id] = others > 0 ? WAITS : CLAIMED;
}

/** Claims goods of a running activity for the player, and gives them the reward. */
export function claimGoods(player: Player, id: number, goodsId: number): string {
  const goods = goodsOf(id).find((one) => Number(one.id) === goodsId) ?? refuse(NOT_REACHED);
  claim(player, activity(player, id) ?? refuse(NOT_RUNNING), goods);
  gain(player, goods.reward ?? '');
  return goods.reward ?? '';
}

// Funds: the player pays once, and then gets something each day

const FUNDS: Which[] = [{ activity: 13 }, { activity: 72 }];
const FUND_DAYS = 7;
const isFund = (id: number) => FUNDS.some((fund) => isOf(fund, id));
const hasFund = (player: Player, id: number) => isFund(id) && !!activity(player, id)?.payTime;

claims.push(
  ...FUNDS.map((fund) => ({
    ...fund,
    claim(_: Player, one: Activity, { id, group }: Row) {
      const today = one.payTime ? day() - day(Number(one.payTime) * 1000) + 1 : 0;
      const isDue = Number(group) > 0 && Number(group) <= today;
      if (!isDue || one.goodsMap[Number(id)] === CLAIMED) refuse(NOT_REACHED);
      one.goodsMap[Number(id)] = CLAIMED;
    },
  })),
);

/**
 * Starts a fund that the player has paid for. It runs until its last day can be claimed, even if the money came after
 * the end of the sale.
 */
function buyFund(player: Player, id: number): void {
  if (!activity(player, id)) beginActivity(player, id);
  const one = activity(player, id)!;
  const lasts = midnight(FUND_DAYS) / 1000;
  Object.assign(one, { payTime: Math.floor(now() / 1000), endTime: Math.max(one.endTime, lasts) });
  tellActivities(player, id);
}

/** Events whose shop stays open after their end, for the coins that are left. */
export const lastingShops = new Set<number>();

/** Whether a shop sells to the player now. The shop of an event does so while the event runs. */
export function isOnSale(player: Player, id: number): boolean {
  return !isTimed(id) || lastingShops.has(id) || (separate[id]?.runs(player) ?? !!activity(player, id));
}

/**
 * Whether the player may order from a shop now. A fund that they already have is not for sale. In a server's first
 * days the client opens some events by itself; such an event begins here.
 */
export function sellsTo(player: Player, id: number): boolean {
  const { open_day = 0, run_day = 0 } = findRow('shop_hall', { id }) ?? {};
  const [first, last] = [Number(open_day), Number(open_day) + Number(run_day) - 1];
  const today = day() - day(player.createdAt * 1000) + 1;
  if (!isOnSale(player, id) && !separate[id] && first <= today && today <= last) {
    const endTime = midnight(last, player.createdAt * 1000) / 1000;
    beginActivity(player, id, { endTime, showTime: endTime });
  }
  return isOnSale(player, id) && !hasFund(player, id);
}

/**
 * Notes that the player has paid for goods of an activity, which they can then claim. Returns false for other goods.
 */
export function paidFor(player: Player, goods: Row): boolean {
  const [id, shop] = [Number(goods.id), Number(goods.shop_id)];
  if (isFund(shop)) {
    buyFund(player, shop);
    return true;
  }
  if (!isOnSale(player, shop)) {
    // The player has ordered the goods in time, so they come by mail.
    sendForgotten(player, shop, [goods.reward ?? '']);
    return true;
  }
  const one = activity(player, shop);
  if (!one || !isOneOf(PAID_FIRST, shop)) return false;
  const counts = bought(player, goods);
  one.limitMap[id] = counts ? (counts[id] ?? 0) : (one.limitMap[id] ?? 0) + 1;
  one.waits[id] = (one.waits[id] ?? 0) + 1;
  one.goodsMap[id] = WAITS;
  tellActivities(player, shop);
  return true;
}

const toppedUp = dailyState(() => ({ total: 0 }));

hearDeeds((player, what, paid) => {
  if (what !== 'pay') return;
  const today = toppedUp(player);
  today.total += paid;
  for (const one of activities(player)) {
    const byDay = isOneOf(DAY_TOP_UPS, one.shopId);
    if (!byDay && !isOneOf(TOP_UPS, one.shopId)) continue;
    one.payAmount += paid;
    one.rmb = one.payAmount;
    one.dayNum = today.total;
    one.dayMaxNum = Math.max(one.dayMaxNum, today.total);
    const reached = byDay ? one.dayMaxNum : one.payAmount;
    for (const { id, shop_id, condition } of readRows('shop_list')) {
      if (Number(shop_id) === one.shopId && Number(condition) <= reached) one.goodsMap[Number(id)] ??= WAITS;
    }
    tellActivities(player, one.shopId);
  }
});

/** Events that the client keeps apart from the activities. Their own features begin and end them. */
export const separate: Partial<
  Record<number, { begin(player: Player): void; end(player: Player): void; runs(player: Player): boolean }>
> = {};

function begin(player: Player, id: number): void {
  const one = separate[id];
  if (one) one.begin(player);
  else beginActivity(player, id);
}

commands.activity = (player, id) => begin(player, Number(id));
commands.noActivity = (player, id) => endActivity(player, Number(id));
/** Ends all events but this one, and begins it if it does not run. */
commands.only = (player, id) => {
  for (const one of Object.values(separate)) one?.end(player);
  // This includes events that do not run here, because the client opens some by itself in a server's first days.
  const all = readRows('shop_hall').flatMap((row) => (row.type === '2' ? Number(row.id) : []));
  endActivity(player, ...all.filter((one) => one !== Number(id)));
  if (!activity(player, Number(id))) begin(player, Number(id));
};

/** The activities of each player: when they run, and the rewards that can be claimed. */
export const feature: Feature = {
  order: 3,
  enter: (player) => ended(player).clear(),
  back(player) {
    const gone = [...ended(player)].filter((id) => !activity(player, id));
    player.push(4310, gone);
  },
  tell(player) {
    closeEnded(player);
    tellActivities(player, ...running(player).keys());
  },
  veteran(player) {
    for (const id of calendar('veteran')) open(player, id);
  },
  replies: {
    LOG_UPDATE: () => ({}),
    ACTIVE_DRAW(player, { shopId, goodsId }: { shopId: number; goodsId: number }) {
      claimGoods(player, shopId, goodsId);
      // The client counts some claims itself. If it got the new state before the answer, it would count them twice.
      afterAnswer(() => tellActivities(player, shopId));
      return {};
    },
  },
};
