import { findRow, type Row, readRows } from '../tables/pack';
import { now } from './clock';
import { commands } from './console';
import { hearDeeds } from './deeds';
import { type Feature, refuse } from './Feature';
import { gain } from './goods';
import { dailyState, type Player, playerState } from './Player';

const NOT_RUNNING = 100225;
const NOT_REACHED = 109003;
const DAY = 24 * 3600;
/** Of those that never end. */
const YEARS = 3650;

/** An activity as the client keeps it. Each adds fields of its own. */
export interface Activity {
  shopId: number;
  /** Seconds. */
  endTime: number;
  /** What has become of its goods, by their ids. */
  goodsMap: Record<number, number>;
  paramMap: Record<string, unknown>;
  /** How many packs were bought, by their ids. */
  limitMap: Record<number, number>;
  /** What the player has topped up since it began, and the most on one day. */
  payAmount: number;
  dayMaxNum: number;
  [field: string]: unknown;
}

/** The activities that run for a player, by their id among the shops. */
const running = playerState(() => new Map(standing.map((id) => [id, made(id)])));

/** Those that run for everybody from the start. Features add theirs: `standing.push(118)`. */
export const standing: number[] = [];

function made(shopId: number): Activity {
  const row = findRow('shop_hall', { id: shopId });
  const days = row?.type === '2' ? Number(row.run_day) : YEARS;
  const endTime = Math.floor(now() / 1000) + days * DAY;
  return { shopId, endTime, goodsMap: {}, paramMap: {}, limitMap: {}, payAmount: 0, dayMaxNum: 0 };
}

/** One that runs for him, to be changed and then told; nothing when it does not run. */
export function activity(player: Player, id: number): Activity | undefined {
  const one = running(player).get(id);
  return one && one.endTime > now() / 1000 ? one : undefined;
}

/** Begins one, or one anew. */
export function beginActivity(player: Player, id: number, fields: Partial<Activity> = {}): void {
  running(player).set(id, Object.assign(made(id), fields));
  tellActivities(player, id);
}

export function endActivity(player: Player, id: number): void {
  running(player).delete(id);
  player.push(4310, [id]);
}

/** Tells the client how some of them stand. What it claims it counts itself: tell it after the answer then. */
export function tellActivities(player: Player, ...ids: number[]): void {
  const told = ids.flatMap((id) => activity(player, id) ?? []);
  if (told.length > 0) player.push(4302, told);
}

/** All that run for him. */
export function activities(player: Player): Activity[] {
  return [...running(player).keys()].flatMap((id) => activity(player, id) ?? []);
}

const CARDS = 19;

/** Whether he owns a monthly card: 1900, or 1901 for life. */
export const holdsCard = (player: Player, card: number): boolean =>
  activity(player, CARDS)?.goodsMap[card] !== undefined;

/** Whether he has bought a growth fund, which opens places for guests, fires and builders too. */
export const ownsFund = (player: Player, fund: number): boolean =>
  activity(player, fund)?.paramMap.charge === 1;

/** The goods wait to be claimed. */
const WAITS = 0;
const CLAIMED = 1;

/**
 * Activities whose goods are claimed in another way than by their state, by id or `s_type`. Whoever has claimed
 * something gets the reward of the goods.
 */
export const claims: Partial<Record<number, (player: Player, one: Activity, goods: Row) => void>> = {};

/** Events in which the player reaches steps by topping up, in total or on one day. */
const TOP_UPS = [15, 26, 50, 133, 134, 135];
const DAY_TOP_UPS = [143, 144];
/** Packs that are paid for first and then claimed. */
const PAID_FIRST = [18, 31, 47, 72, 73, 74, 130, 131, 132, 140, 141, 142];

const kindOf = (id: number) => Number(findRow('shop_hall', { id })?.s_type);
const isOneOf = (kinds: number[], id: number) => kinds.includes(id) || kinds.includes(kindOf(id));

function claim(player: Player, one: Activity, goods: Row): void {
  const id = Number(goods.id);
  const special = claims[one.shopId] ?? claims[kindOf(one.shopId)];
  if (special) {
    special(player, one, goods);
    return;
  }
  if (one.goodsMap[id] !== WAITS) refuse(NOT_REACHED);
  one.goodsMap[id] = CLAIMED;
}

/** The player has paid for goods of an activity that he claims then. Nothing, when they are of another kind. */
export function paidFor(player: Player, goods: Row): boolean {
  const one = activity(player, Number(goods.shop_id));
  if (!one || !isOneOf(PAID_FIRST, one.shopId)) return false;
  const id = Number(goods.id);
  one.limitMap[id] = (one.limitMap[id] ?? 0) + 1;
  one.goodsMap[id] = WAITS;
  tellActivities(player, one.shopId);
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

commands.activity = (player, id) => beginActivity(player, Number(id));
commands.noActivity = (player, id) => endActivity(player, Number(id));

/** Events and pools that run for a time. */
export const feature: Feature = {
  order: 3,
  enter: (player) => tellActivities(player, ...running(player).keys()),
  replies: {
    LOG_UPDATE: () => ({}),
    ACTIVE_DRAW(player, { shopId, goodsId }: { shopId: number; goodsId: number }) {
      const one = activity(player, shopId) ?? refuse(NOT_RUNNING);
      const goods =
        findRow('shop_list', { id: goodsId, shop_id: shopId }) ?? findRow('hd_luckbox', { id: goodsId });
      claim(player, one, goods ?? refuse(NOT_REACHED));
      gain(player, goods?.reward ?? '');
      // The client counts some claims itself: told before the answer, it would count them twice.
      setImmediate(() => tellActivities(player, shopId));
      return {};
    },
  },
};
