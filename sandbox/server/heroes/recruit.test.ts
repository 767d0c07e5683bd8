/*
 * Plays through recruiting on a test game: seating tavern guests, hurrying them, and drawing ten
 * heroes from a pool. Requests go through the client's connection, while goods and heroes are
 * checked directly in the server's state. The tests share one player and one clock, so time
 * passed, levels and goods carry over from one to the next.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { RmList } from '../../../src/core/net/RmList';
import { MINUTE } from '../../../src/core/time/units';
import { letPass, now } from '../clock';
import { command } from '../console';
import { count } from '../goods';
import { type Player, players } from '../Player';
import { speedUp } from '../speedUp';
import { TestGame } from '../testGame';
import { heroes } from './roster';

const TAVERN = 118;

let play: TestGame;
let player: Player;

/**
 * Joins the fields of several answers: `heroIds` comes only from pool draws, `heroId` only when a
 * guest joins.
 */
interface Reply {
  card: Partial<Record<string, { heroId: number; endTime: number }>>;
  heroIds: number[];
  heroId: number;
}
/**
 * The payload is spread last, so a test can name another pool than the tavern.
 */
const ask = (request: (typeof RmList)[keyof typeof RmList], payload: object = {}) =>
  play.ask<Reply>(request, { shopHallId: TAVERN, ...payload });

beforeAll(async () => {
  play = await TestGame.start();
  await play.login();
  player = players.of('test')[0]!;
});

afterAll(() => play.stop());

test('a guest sits in the tavern for a while, and then joins', async () => {
  const [, { card }] = await ask(RmList.RECRUITCHOUJ, { n: 1 });
  expect([Object.keys(card), count(player, 'item', 101)]).toEqual([['1'], 9]);
  expect((await ask(RmList.RECRUITCHOUJ, { n: 1 }))[0]).toBe(false);
  expect((await ask(RmList.RECRUITLINGQ, { type: 1 }))[0]).toBe(false);
  // The longest stay is 40 minutes, so 41 are enough whichever hero was drawn.
  letPass({ minutes: 41 });
  const [, taken] = await ask(RmList.RECRUITLINGQ, { type: 1 });
  // With no guest left, `card` arrives as an empty array, not as an empty object.
  expect([taken.card, taken.heroId]).toEqual([[], card[1]?.heroId]);
  expect(heroes(player).some(({ heroId }) => heroId === taken.heroId)).toBe(true);
});

test('hurrying is free for the last minutes, and costs items, then gold, before that', async () => {
  command(player, 'level|41');
  const [, { card }] = await ask(RmList.RECRUITALL);
  expect(Object.keys(card)).toEqual(['1', '2', '3']);
  const [, hurried] = await ask(RmList.RECRUITENDALL);
  // Hurrying sets the end times one second into the past, so no guest may still be waiting.
  expect(Object.values(hurried.card).filter((guest) => guest!.endTime > now())).toEqual([]);

  command(player, 'addItem|[item:136:2]');
  const [items, gold] = [count(player, 'item', 136), count(player, 'gold')];
  speedUp(player, 'recruiting', 4 * MINUTE);
  expect([count(player, 'item', 136), count(player, 'gold')]).toEqual([items, gold]);
  speedUp(player, 'recruiting', 4 * MINUTE, 40 * MINUTE, 70 * MINUTE);
  // The three waits need five items together, and each missing one costs 10 gold: with two items,
  // three are missing, which makes 30 gold.
  expect([count(player, 'item', 136), count(player, 'gold')]).toEqual([0, gold - 10 * (5 - items)]);
});

test('ten draws bring ten heroes, known ones as fragments', async () => {
  command(player, 'addItem|[item:102:10]');
  const tokens = count(player, 'item', 102);
  const before = heroes(player).length;
  const [, { heroIds }] = await ask(RmList.RECRUITCHOUJ, { shopHallId: 2093, n: 10 });
  expect([heroIds.length, tokens - count(player, 'item', 102)]).toEqual([10, 10]);
  const owned = heroes(player).map(({ heroId }) => heroId);
  // No hero may be owned twice, even if the draws repeat one, and at least one must be new.
  expect([new Set(owned).size, owned.length > before]).toEqual([owned.length, true]);
  expect(heroIds.every((id) => owned.includes(id))).toBe(true);
});
