/*
 * Plays the duels of duels.ts through a running game and checks the table rows behind them. One
 * game and one veteran serve all tests, so captives, attempts and prestige used up in one test
 * stay used up in the next. Replies arrive as a pair: whether the request was accepted, then its
 * data.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { RmList } from '../../../src/core/net/RmList';
import { readRows } from '../../tables/pack';
import { useTables } from '../../tables/useTables';
import { count } from '../goods';
import { type Player, players } from '../Player';
import { TestGame } from '../testGame';

useTables();

let play: TestGame;
let player: Player;
beforeAll(async () => {
  play = await TestGame.start();
  await play.login('veteran');
  player = players.of('veteran')[0]!;
});
afterAll(() => play.stop());

const ask = <T>(name: keyof typeof RmList, payload = {}) => play.ask<T>(RmList[name], payload);

test('each stage has as many heroes to capture as there are attempts', async () => {
  const groups = new Map(readRows('monster_group').map((row) => [row.id, `${row.group1};${row.group2}`]));
  for (const { monster_group = '', id } of readRows('wf_yqdq_mian')) {
    const fighters = monster_group.split(';').flatMap((group) => groups.get(group)!.match(/\[\d+/g) ?? []);
    // Fighters whose ids share the last three digits count as one. A stage with fewer heroes than
    // attempts would stay in openCaptures for good, since the tries could not reach the limit.
    expect(new Set(fighters.map((one) => one.slice(-3))).size, `stage ${id}`).toBeGreaterThanOrEqual(5);
  }
});

test('the player can try to capture each hero only once, and the attempts of a stage run out', async () => {
  const [, targets] = await ask<{ pos: number }[]>('YQDX_CATHC_INFO', { gk: 1 });
  const answers = [];
  // Only acceptance is kept here. A capture that fails by chance is accepted too and counts as
  // true.
  for (const { pos } of targets) answers.push((await ask('YQDX_CATHC', { pos, gk: 1 }))[0]);
  expect(answers.filter(Boolean).length).toBeLessThan(targets.length);
  expect(answers[0]).toBe(true);
  expect((await ask('YQDX_CATHC', { pos: targets[0]!.pos, gk: 1 }))[0]).toBe(false);
});

test('a captive who is won over brings fragments, one who is exiled brings prestige', async () => {
  interface Captive {
    capturerId: number;
    heroId: number;
    zxVal: number;
  }
  const room = async () => (await ask<Captive[]>('YQDX_ROOM_INFO'))[1];
  const [guanyu, other] = (await room()) as [Captive, Captive];
  const fragments = count(player, 'chip', 20203);
  let loyalty = 0;
  // Hero 203 starts at a loyalty of 95 and gains 2 to 5 each time, so one to three requests are
  // enough.
  while (loyalty < 100)
    loyalty = (await ask<Captive>('YQDX_SURRENDER', { capturerId: guanyu.capturerId }))[1].zxVal;
  expect(count(player, 'chip', 20203)).toBeGreaterThan(fragments);
  expect(await room()).not.toContainEqual(expect.objectContaining({ capturerId: guanyu.capturerId }));
  const prestige = count(player, 'prestige');
  await ask('YQDX_EXILE', { capturerId: other.capturerId });
  expect(count(player, 'prestige')).toBeGreaterThan(prestige);
  expect((await ask('YQDX_EXILE', { capturerId: other.capturerId }))[0]).toBe(false);
});
