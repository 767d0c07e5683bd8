/*
 * Sends arena requests to a running game and checks the ladder behind them through `placeOf`. One
 * game serves all tests, so places and line-ups changed by one are still changed for the next. A
 * fight first needs an ARENA_INFO answer that shows the opponent, because a challenge counts only
 * with a place and pid offered before. `OtherPlayer` brings further players into the same game, so
 * that two can compete for one place.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { WarType } from '../../../src/battle/WarType';
import { RmList } from '../../../src/core/net/RmList';
import { useTables } from '../../tables/useTables';
import { saveLineUp } from '../battle/lineups';
import { letPass } from '../clock';
import { count } from '../goods';
import { heroes } from '../heroes/roster';
import { neighbours } from '../neighbours';
import { OtherPlayer } from '../otherPlayer';
import { type Player, players } from '../Player';
import { TestGame } from '../testGame';
import { placeOf } from './arena';

useTables();

let play: TestGame;
let player: Player;
beforeAll(async () => {
  play = await TestGame.start();
  await play.login('veteran');
  player = players.of('veteran')[0]!;
});
afterAll(() => play.stop());

interface Info {
  curRank: number;
  gladiators: { rank: number; pid: number; posHeroIdMap: object }[];
}
const info = async () => (await play.ask<Info>(RmList.ARENA_INFO))[1];

test('beating a better player swaps the two places', async () => {
  // From place 37 the random choice covers places 25 (0.7 * 37, rounded down) to 35 (0.95 * 37).
  // The fourth opponent is the next one behind the player, so only the last comparison is false.
  const { curRank, gladiators } = await info();
  expect(curRank).toBe(37);
  expect(gladiators.map(({ rank }) => rank < 37)).toEqual([true, true, true, false]);
  expect(new Set(gladiators.map(({ pid }) => pid)).size).toBe(4);
  const weakest = gladiators.slice(0, 3).sort((a, b) => b.rank - a.rank)[0]!;
  const other = players.find(({ pid }) => pid === weakest.pid)!;
  // Three opponents are refused: one behind the player, one who no longer holds this place, and one who was never
  // offered.
  for (const { rank, pid } of [gladiators[3]!, { ...weakest, pid: 1 }, { rank: 1, pid: neighbours[0]!.pid }])
    expect((await play.ask(RmList.ARENA_CHALLEGE, { rank, pid }))[0]).toBe(false);
  // The refusals above leave the offer standing, since it is cleared only after the check has
  // passed.
  expect((await play.ask(RmList.ARENA_CHALLEGE, weakest))[0]).toBe(true);
  letPass({ minutes: 10 });
  expect([placeOf(player), placeOf(other)].sort((a, b) => a - b)).toEqual([weakest.rank, 37]);
});

/** Looks for opponents until this player is among them. */
async function meet(one: OtherPlayer, { pid }: Player): Promise<void> {
  const isOffered = async () => (await one.value<Info>('ARENA_INFO')).gladiators.some((it) => it.pid === pid);
  // Each pass draws new opponents at random, so the loop ends only if the wanted place can be
  // drawn at all.
  while (!(await isOffered()));
}

/** Leaves a single beginner to defend the player's place, so that everybody wins against them. */
function weaken(player: Player): void {
  const [hero] = heroes(player);
  hero!.level = 1;
  saveLineUp(player, WarType.TYPE30, { 1: hero!.id });
}

test('of two players who challenge the same opponent, the first gets the place even if their connection breaks, and the second is told why not', async () => {
  const before = placeOf(player);
  const [first, second] = [
    await OtherPlayer.join(play, 'veteran1'),
    await OtherPlayer.join(play, 'veteran2'),
  ];
  // The two veterans have taken no place from anybody who plays.
  expect(placeOf(player)).toBe(before);
  const places = neighbours.map(placeOf);
  expect(new Set(places).size).toBe(places.length);
  // Three places up can be drawn: from 37 that is 34, within 25 to 35.
  const rank = placeOf(first.player) - 3;
  const rival = players.find((one) => placeOf(one) === rank)!;
  weaken(rival);
  const { pid } = rival;
  // Both must be shown the rival before either fights. After the first win this rank belongs to
  // the winner, whose pid does not fit the second request.
  for (const one of [first, second]) await meet(one, rival);
  const [gold, renown] = [count(first.player, 'gold'), count(first.player, 'renown')];
  await first.value('ARENA_CHALLEGE', { rank, pid });
  expect(await second.ask('ARENA_CHALLEGE', { rank, pid })).toEqual([false, { errorCode: 100403 }]);
  const [news] = first.told<{ curRank: number; gold: number }>(2506);
  await first.leave();
  expect([news!.curRank, placeOf(first.player)]).toEqual([rank, rank]);
  // The gold comes from the climb, the 40 renown from the prize of the fight. A climb from 37 to
  // 34 brings 30 * 3 / sqrt(37), rounded up to 15.
  expect([count(first.player, 'gold'), count(first.player, 'renown')]).toEqual([
    gold + news!.gold,
    renown + 40,
  ]);

  weaken(first.player);
  await meet(second, first.player);
  await second.value('ARENA_CHALLEGE', { rank, pid: first.player.pid });
  const back = await OtherPlayer.join(play, 'veteran1');
  await back.value('WAR_TIME');
  // 2 is the red dot of the arena.
  expect(back.told<number[]>(6006).flat()).toContain(2);
});

test('a player with an empty team can still be attacked', async () => {
  const one = await OtherPlayer.join(play, 'veteran3');
  const rival = players.find((it) => placeOf(it) === placeOf(one.player) - 3)!;
  // Emptied before the search, so that the list of opponents and the fight both meet the empty
  // line-ups.
  for (const type of [WarType.TYPE1, WarType.TYPE30]) saveLineUp(rival, type, {});
  await meet(one, rival);
  await one.value('ARENA_CHALLEGE', { rank: placeOf(rival), pid: rival.pid });
});

test('newcomers start behind everybody else, and find opponents with full teams', async () => {
  // `info` asks through `play`, so from here on it answers for the newcomer.
  await play.login('fresh');
  const { curRank, gladiators } = await info();
  expect(curRank).toBeGreaterThan(2000);
  expect(gladiators.every(({ posHeroIdMap }) => Object.keys(posHeroIdMap).length === 5)).toBe(true);
});
