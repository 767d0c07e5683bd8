import { findRow, type Row } from '../tables/pack';
import { holdsCard, LIFETIME_CARD, MONTHLY_CARD } from './activities';
import { now } from './clock';
import { type Feature, refuse } from './Feature';
import { spend } from './goods';
import { dailyState, type Player } from './Player';
import { tuning } from './tuning';

/** The two tables with daily limits on what a player may do. */
type Table = 'permission' | 'vip_permission';

const NONE_LEFT = 100125;
const ALL_BOUGHT = 100116;
const AT_ONCE = 999;

/** The counters of today, by table and id. */
const counters = dailyState(() => new Map<string, { used: number; bought: number; since: number }>());

/**
 * Attempts that also come back one by one. The number is the tuning value that holds the seconds between two of them.
 */
const COMES_BACK: Partial<Record<`${Table} ${number}`, number>> = { 'permission 103': 418 };

const pauseOf = (table: Table, id: number) => 1000 * tuning(COMES_BACK[`${table} ${id}`] ?? 0);

function counter(player: Player, table: Table, id: number) {
  const all = counters(player);
  const one = all.get(`${table} ${id}`) ?? { used: 0, bought: 0, since: 0 };
  all.set(`${table} ${id}`, one);
  const pause = COMES_BACK[`${table} ${id}`] ? pauseOf(table, id) : 0;
  while (pause && one.used > 0 && one.since + pause <= now()) {
    one.used--;
    one.since += pause;
  }
  return one;
}

/** When the next attempt comes back, in ms; 0 if none is missing. */
export function nextAttempt(player: Player, table: Table, id: number): number {
  const { used, since } = counter(player, table, id);
  return used > 0 ? since + pauseOf(table, id) : 0;
}

/**
 * The lifetime card sets the number of quick fights a day, and allows more purchases of fights against the world
 * boss. `withCard` and `more` are ids of tuning values.
 */
const QUICK_FIGHTS = { id: 7, withCard: 351 };
const WORLD_BOSS = { id: 6, more: 513 };
/** The monthly card allows more purchases of energy. `more` is the id of a tuning value. */
const ENERGY = { id: 20, more: 510 };

/** Functions that add to the attempts of a day, by their id in `permission`. */
export const moreTries: Partial<Record<number, (player: Player) => number>> = {};

function perDay(player: Player, table: Table, id: number): number {
  const base = Number(findRow(table, { id })?.base_num ?? 0);
  if (table === 'permission') return base + (moreTries[id]?.(player) ?? 0);
  return id === QUICK_FIGHTS.id && holdsCard(player, LIFETIME_CARD) ? tuning(QUICK_FIGHTS.withCard) : base;
}

/** How many attempts the player has left today. */
export function attemptsLeft(player: Player, table: Table, id: number): number {
  const { used, bought } = counter(player, table, id);
  return perDay(player, table, id) + bought - used;
}

/**
 * Counts one attempt, or refuses if the player has none left today. `price` gets the number of attempts used before.
 * It is paid only if there is an attempt left.
 */
export function attempt(player: Player, table: Table, id: number, price?: (used: number) => string): void {
  const one = counter(player, table, id);
  if (attemptsLeft(player, table, id) <= 0) refuse(NONE_LEFT);
  if (price) spend(player, price(one.used));
  if (one.used === 0) one.since = now();
  one.used++;
}

function permission(player: Player, id: number) {
  const { used, bought } = counter(player, 'permission', id);
  const base = perDay(player, 'permission', id);
  return { id, num: base + bought - used, buyNum: bought, timeplateBaseNum: base };
}

function vipPower(player: Player, id: number) {
  const { used, bought } = counter(player, 'vip_permission', id);
  return { type: id, useNum: used, vipBuyNum: bought };
}

const WITH_CARD = [100, 101, 103];
const STAMINA = 13;
const STAMINA_MOST = 10;

/** How many more attempts the player may buy today. */
function forSale(player: Player, table: Table, id: number, row: Row): number {
  const { bought } = counter(player, table, id);
  if (table === 'vip_permission') {
    const bonus = (of: { id: number; more: number }, card: number) =>
      id === of.id && holdsCard(player, card) ? tuning(of.more) : 0;
    const most =
      Number(row[`vip_${player.vip}_num`]) + bonus(WORLD_BOSS, LIFETIME_CARD) + bonus(ENERGY, MONTHLY_CARD);
    return id === STAMINA ? STAMINA_MOST : most - bought;
  }
  if (row.buy_type === '2') return AT_ONCE;
  const more = holdsCard(player, MONTHLY_CARD) && WITH_CARD.includes(id) ? Number(row.add_buy_num) : 0;
  return Number(row.buy_num) + more - bought;
}

/**
 * The price of several attempts, each dearer than the one before. Earlier purchases of the day count as well if the
 * table lists the steps, or if it sells a reward such as energy.
 */
function priceOf(row: Row, bought: number, num: number): number {
  const steps = [...(row.param1 ?? '').matchAll(/:(\d+)\]/g)].map(([, price]) => Number(price));
  const earlier = row.base_reward ? bought : 0;
  const price = (i: number) =>
    steps.length > 0
      ? steps[Math.min(bought + i, steps.length - 1)]!
      : Number(row.price) + (earlier + i) * Number(row.price_add);
  return Array.from({ length: num }, (_, i) => price(i)).reduce((sum, one) => sum + one, 0);
}

/**
 * Functions that give what a purchase brings besides attempts, such as energy. They are listed by table and
 * counter, and get the `base_reward` of the row.
 */
export const sold: Partial<
  Record<`${Table} ${number}`, (player: Player, num: number, reward: string) => void>
> = {};

/** Buys attempts with gold, or for another `price`. */
export function buy(player: Player, table: Table, id: number, num: number, price?: string): void {
  const row = findRow(table, { id });
  if (!row || !Number.isInteger(num) || num < 1 || num > forSale(player, table, id, row)) refuse(ALL_BOUGHT);
  const one = counter(player, table, id);
  spend(player, price ?? `[gold:0:${priceOf(row, one.bought, num)}]`);
  one.bought += num;
  sold[`${table} ${id}`]?.(player, num, row.base_reward ?? '');
}

/** Tells how many attempts the player has today, and sells more. */
export const feature: Feature = {
  replies: {
    WAR_WANJIANUMCHAX: (player, { types }: { types: number[] }) => types.map((id) => permission(player, id)),
    WAR_WANJIANUMBUY(player, { type, num }: { type: number; num: number }) {
      buy(player, 'permission', type, num);
      return permission(player, type);
    },
    WAR_VIPNUM: (player, { types }: { types: number[] }) => types.map((id) => vipPower(player, id)),
    WAR_VIPBUYNUM(player, { type, num }: { type: number; num: number }) {
      buy(player, 'vip_permission', type, num);
      return vipPower(player, type);
    },
  },
};
