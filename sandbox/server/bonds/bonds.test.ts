/*
 * Plays the bond requests against one running game, with a single player who logs in before the
 * first test. Each request answers with a pair: whether it succeeded, and its data. The tests
 * share that player and depend on their order, since the raises in the first one also grow the
 * garden that the second one expects above level 1. Goods, heroes and line-ups are changed
 * directly on the server's player, while results are mostly read from the replies.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { WarType } from '../../../src/battle/WarType';
import type { BattlesReply, BondReply, GardenReply } from '../../../src/bonds/JiBanController';
import type { StoriesReply } from '../../../src/bonds/stories/storyCommands';
import { RmList } from '../../../src/core/net/RmList';
import { findRow } from '../../tables/pack';
import { saveLineUp } from '../battle/lineups';
import { letPass } from '../clock';
import { count, gain } from '../goods';
import { strengthOf } from '../heroes/power';
import { heroes } from '../heroes/roster';
import { type Player, players } from '../Player';
import { TestGame } from '../testGame';

/** The bond of 关羽 and 廖化, whom every player has from the beginning. For the bond `OTHER` the player lacks heroes. */
const BOND = 5;
const OTHER = 1;
const GUANYU = 203;

let play: TestGame;
let player: Player;
const hero = (heroId: number) => heroes(player).find((one) => one.heroId === heroId)!;

beforeAll(async () => {
  play = await TestGame.start();
  await play.login();
  player = players.of('test')[0]!;
});
afterAll(() => play.stop());

test('deepening a bond costs gifts and makes both its heroes stronger, up to its last level', async () => {
  const raise = (type: number, yokeMainId = BOND) =>
    play.ask<BondReply>(RmList.WAR_JIBANLEVEL, { type, yokeMainId });
  expect((await raise(4, OTHER))[0]).toBe(false);
  gain(player, '[item:1531:300];[copper:0:200000]');
  const [gifts, power] = [count(player, 'item', 1531), strengthOf(player, hero(GUANYU)).fighting];
  const [, { tt, fetterSkillLevel }] = await raise(4);
  // Luck can double the experience of a raise, so two results are possible: 10 is kept towards the
  // next level, or the growth has used up all of it and 0 is left. Either way one gift is gone.
  expect([tt[4]?.exp, fetterSkillLevel, count(player, 'item', 1531)]).toEqual([
    expect.toBeOneOf([10, 0]),
    0,
    gifts - 1,
  ]);
  // Starts at 1 for the raise above. The loop ends with a refused raise, which must not cost a
  // gift, or the count below would be off by one.
  let strokes = 1;
  while ((await raise(4))[0]) strokes++;
  expect(count(player, 'item', 1531)).toBe(gifts - strokes);
  const [, bond] = await play.ask<BondReply>(RmList.WAR_JIBANLVCHAX, { yokeMainId: BOND });
  expect(bond.tt[4]).toEqual({ level: 10, exp: 0 });
  expect(hero(210).fetterSkillLevel).toBe(bond.fetterSkillLevel);
  expect(strengthOf(player, hero(GUANYU)).fighting).toBeGreaterThan(power);
});

test('the garden has grown with the bond, and gives each reward once', async () => {
  const [, { level, award }] = await play.ask<GardenReply>(RmList.WAR_JIBANMAINCHAX);
  expect([level > 1, award]).toEqual([true, []]);
  const take = (wanted: number) => play.ask<GardenReply>(RmList.WAR_JIBANMAINREWARD, { level: wanted });
  expect(await take(2)).toMatchObject([
    true,
    { award: [2], curAward: findRow('yoke_garden', { level: 2 })?.reward },
  ]);
  // Level 2 is already taken, level 1 has been reached but has no reward, and the last one lies
  // above the garden's level.
  expect([(await take(2))[0], (await take(1))[0], (await take(level + 1))[0]]).toEqual([false, false, false]);
});

test('a hero fights for a bond only beside its other heroes, and only so often a day', async () => {
  const fight = (level = 1) => play.ask(RmList.WAR_JIBANMQIZHD, { heroId: GUANYU, level });
  const lineUp = (...ids: number[]) =>
    saveLineUp(player, WarType.TYPE27, Object.fromEntries(ids.map((id, i) => [i + 1, hero(id).id])));
  const left = async () =>
    (await play.ask<BattlesReply>(RmList.WAR_JIBANMQICHAX, { yokeMainId: BOND }))[1].numMap?.[GUANYU];
  lineUp(GUANYU, 308);
  expect((await fight())[0]).toBe(false);
  lineUp(GUANYU, 210);
  // The team fits now, but the hero has too few stars for level 2. Neither refusal may use up a
  // fight.
  expect((await fight(2))[0]).toBe(false);
  expect(await left()).toBe(2);
  expect([(await fight())[0], (await fight())[0], (await fight())[0]]).toEqual([true, true, false]);
  expect(await left()).toBe(0);
  letPass({ days: 1 });
  expect(await left()).toBe(2);
});

test('a story is fought first, and then gives its reward once more', async () => {
  const tell = () => play.ask<StoriesReply>(RmList.WAR_JIBANJUQZHD, { heroId: GUANYU });
  const state = async () =>
    (await play.ask<StoriesReply>(RmList.WAR_JIBANJUQCHAX, { yokeMainId: BOND }))[1].heroStatusMap?.[GUANYU];
  Object.assign(hero(GUANYU), { level: 60, star: 6 });
  const friends = [GUANYU, 210].map((id, i) => [i + 1, hero(id).id]);
  saveLineUp(player, WarType.TYPE26, Object.fromEntries(friends));
  // The first telling only begins the fight. The state stays unset until the end of the battle is
  // reported, and only a win sets it to 1, which is why the hero was made strong.
  expect([(await tell())[1].award, await state()]).toEqual([undefined, undefined]);
  await play.ask(RmList.WAR_ZHANBAOEND);
  expect(await state()).toBe(1);
  expect((await tell())[1].award).toContain('[item:1531:');
  expect([await state(), (await tell())[0]]).toEqual([2, false]);
});
