import { readRows } from '../tables/pack';
import { type Feature, refuse } from './Feature';
import { spend } from './goods';
import { dailyState, type Player } from './Player';

/** The two tables of things that may be done only so often a day. */
type Table = 'permission' | 'vip_permission';

const NONE_LEFT = 100125;

/** Today's, by table and counter id. */
const counters = dailyState(() => new Map<string, { used: number; bought: number }>());

function counter(player: Player, table: Table, id: number) {
  const all = counters(player);
  const one = all.get(`${table} ${id}`) ?? { used: 0, bought: 0 };
  all.set(`${table} ${id}`, one);
  return one;
}

function perDay(table: Table, id: number): number {
  return Number(readRows(table).find((row) => row.id === String(id))?.base_num ?? 0);
}

/**
 * Counts one attempt, or refuses when the player has none left today. What it costs, by the number of those
 * used before, is paid only if he has one.
 */
export function attempt(player: Player, table: Table, id: number, price?: (used: number) => string): void {
  const one = counter(player, table, id);
  if (one.used >= perDay(table, id) + one.bought) refuse(NONE_LEFT);
  if (price) spend(player, price(one.used));
  one.used++;
}

function permission(player: Player, id: number) {
  const { used, bought } = counter(player, 'permission', id);
  const base = perDay('permission', id);
  return { id, num: base + bought - used, buyNum: bought, timeplateBaseNum: base };
}

function vipPower(player: Player, id: number) {
  const { used, bought } = counter(player, 'vip_permission', id);
  return { type: id, useNum: used, vipBuyNum: bought };
}

function buy(player: Player, table: Table, id: number, num: number): void {
  spend(player, `[gold:0:${10 * num}]`);
  counter(player, table, id).bought += num;
}

/** How often the player may still do things today. */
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
