import type { BagChange } from '../../src/bag/inventory/BagEvents';
import { findRow } from '../tables/pack';
import { did } from './deeds';
import { refuse } from './Feature';
import { type Player, playerState } from './Player';

/** Error codes for goods of which the player has too little. The code for gold opens the shop. */
const TOO_LITTLE: Partial<Record<string, number>> = { gold: 1352, item: 1358 };
const TOO_LITTLE_MONEY = 13610;

/** The money with which a newcomer starts, and everybody else. */
const PURSES = ['[gold:0:1000];[copper:0:50000]', '[gold:0:100000];[copper:0:1000000]'] as const;

const START =
  '[item:101:10];[item:102:3];[item:112:20];[item:210:20];[item:151:2];' +
  '[item:153:5];[chip:30503:45];[chip:30502:40];[chip:30501:60];[chip:30702:4];[item:201:20];[item:231:1];[item:232:1];' +
  '[woods:0:300];[stones:0:300];[clothes:0:300];[item:1531:30];[item:1532:10];[item:1533:5];[item:1502:5];[item:1505:5];' +
  '[item:804:3];[item:806:12];[stardust:0:300]';

interface Goods {
  /** The code of the goods in the tables: "gold", "item", "chip". */
  code: string;
  id: number;
  count: number;
}

/** How much the player has of all goods, by "code:id". The id of a currency is 0. */
const store = playerState(({ isNewcomer }) => {
  const begin = `${PURSES[isNewcomer ? 0 : 1]};${START}`;
  return new Map(parse(begin).map((goods) => [key(goods), goods.count]));
});

const FIRST_STACK = 7_000_000;

/**
 * The id that the client uses for goods. Items and fragments lie in stacks, whose ids differ from those of the
 * tables.
 */
export const stackId = (code: string, id: number): number =>
  code === 'item' || code === 'chip' ? FIRST_STACK + id : id;

/** The id in the tables for a stack that a request names. */
export const inStack = (pid: number | string): number => Number(pid) - FIRST_STACK;

/** Kinds of `makers` that players can also pay with. A negative count takes pieces away, or refuses. */
const PIECES = ['equip', 'gem', 'jade'];

/** Functions that give kinds of goods that are more than a count, such as heroes. */
export const makers: Partial<Record<string, (player: Player, id: number, count: number) => void>> = {};

/** How much the player has of a currency or a thing. */
export function count(player: Player, code: string, id = 0): number {
  return store(player).get(key({ code, id })) ?? 0;
}

/** All things of a kind that the player has, with their counts. */
export function counts(player: Player, code: string): [id: number, count: number][] {
  const all = [...store(player)].map(([name, number]) => [name.split(':'), number] as const);
  return all
    .filter(([name, number]) => name[0] === code && number > 0)
    .map(([name, n]) => [Number(name[1]), n]);
}

/** All currencies and resources that the player has, by their codes. */
export function purse(player: Player): Record<string, number> {
  const counted = [...store(player)].filter(([name]) => name.endsWith(':0'));
  return Object.fromEntries(counted.map(([name, number]) => [name.slice(0, -2), number]));
}

/** Items that the player has not looked at yet. */
export const newItems = playerState(() => new Set<number>());

/**
 * Gives the player the goods of a reward string, "[gold:0:100];[item:1001:2]", and tells the client the new counts.
 * With `toast` the client shows what came in. Otherwise the answer has to show it.
 */
export function gain(player: Player, rewards: string, toast = false): void {
  change(player, parse(rewards), 1, toast);
}

/** Takes goods away, or refuses if the player has too little of something. */
export function spend(player: Player, cost: string): void {
  const goods = parse(sumOf([cost]));
  const short = goods.find(
    ({ code, id, count: price }) => !PIECES.includes(code) && count(player, code, id) < price,
  );
  if (short) refuse(TOO_LITTLE[short.code] ?? TOO_LITTLE_MONEY);
  change(player, goods, -1);
  for (const { code, count: price } of goods) did(player, `spend.${code}`, price);
}

/** Joins several reward strings into one, in which each thing occurs once. */
export function sumOf(rewards: readonly string[]): string {
  const sums = new Map<string, number>();
  for (const goods of parse(rewards.join(';')))
    sums.set(key(goods), (sums.get(key(goods)) ?? 0) + goods.count);
  return [...sums].map(([thing, number]) => `[${thing}:${number}]`).join(';');
}

/** Multiplies the counts of a reward string. */
export const times = (rewards = '', n = 1): string =>
  rewards.replace(/:(\d+)\]/g, (_, amount) => `:${Number(amount) * n}]`);

/** The count of the first thing in a reward string. */
export const amountIn = (reward = ''): number => Number(/:(\d+)\]/.exec(reward)?.[1] ?? 0);

/** Replaces each random drop in a reward string with what it brings this time, if anything. */
export function openDrops(rewards = ''): string {
  return rewards
    .split(';')
    .flatMap((entry) => {
      const [, id] = /^\[drop:(\d+)/.exec(entry) ?? [];
      if (!id) return entry;
      const { pro, random_reward = '' } = findRow('drop_list', { id }) ?? {};
      const things = random_reward.split(';');
      const isLucky = Math.random() * 100 < Number(pro || 100);
      return isLucky ? (things[Math.floor(Math.random() * things.length)] ?? []) : [];
    })
    .join(';');
}

function change(player: Player, goods: Goods[], sign: 1 | -1, toast = false): void {
  const changes: BagChange[] = [];
  for (const { code, id, count: amount } of goods) {
    const make = makers[code];
    if (make) {
      make(player, id, sign * amount);
      continue;
    }
    const held = count(player, code, id);
    const number = held + sign * amount;
    store(player).set(key({ code, id }), number);
    if (code === 'item' && held === 0) newItems(player).add(id);
    const redStatus = code === 'item' && newItems(player).has(id) ? 1 : 0;
    changes.push({ type: code, pid: stackId(code, id), itemId: id, number, redStatus, show: toast ? 0 : 1 });
  }
  player.push(6000, changes);
}

function parse(text: string): Goods[] {
  const entries = text.matchAll(/\[(\w+):(\d+):(\d+)\]/g);
  return [...entries].map(([, code = '', id, amount]) => ({ code, id: Number(id), count: Number(amount) }));
}

function key({ code, id }: { code: string; id: number }): string {
  return `${code}:${id}`;
}
