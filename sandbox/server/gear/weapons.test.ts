/*
 * Takes one hero's weapon through a level, rerolls, saving and locking, and checks the client's
 * view against the goods on the server. The steps build on each other, and the goods given at the
 * start are measured so that the ore and the lock stone are used up exactly.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { RmList } from '../../../src/core/net/RmList';
import { linesIn, pendingIn, weaponNote } from '../../../src/gear/weapons/ShenBingData';
import {
  ShenBingBaoCEvent,
  ShenBingLvEvent,
  ShenBingSuoEvent,
  ShenBingXiLEvent,
} from '../../../src/gear/weapons/ShenBingEvents';
import { RoleAllData } from '../../../src/heroes/RoleAllData';
import { RoleData } from '../../../src/heroes/RoleData';
import { count, gain } from '../goods';
import { type Player, players } from '../Player';
import { TestGame } from '../testGame';

let play: TestGame;
let player: Player;
const hero = () => RoleData.instance.getHeroByHeroId(203)!;
/**
 * An empty place gives undefined instead of failing, so the checks below can tell filled lines
 * from empty ones.
 */
const ids = (lines: ReturnType<typeof linesIn>) => lines.map((line) => line?.id);

beforeAll(async () => {
  play = await TestGame.start();
  await play.login();
  await play.ask(RmList.WAR_TIME);
  player = players.of('test')[0]!;
});

afterAll(() => play.stop());

test('a weapon rises for its ore, and an open hole can be rerolled until the player keeps the result', async () => {
  const heroId = hero().id;
  const reroll = () => play.tell(new ShenBingXiLEvent({ heroId, hole: 1 }));
  const before = hero().fighting;
  gain(player, '[item:321:5];[item:118:3];[item:120:1];[copper:0:100000]');
  // The weapon is still at level 0 and the hole is closed, so this reroll is refused and leaves no
  // result.
  await reroll();
  expect(pendingIn(hero(), 1)[0]).toBeUndefined();
  RoleData.instance.dungeonId = 60;
  // Reads the red dot twice, with the chosen level at 1 and at 99. The last value, 99, stays set
  // afterwards.
  const dots = () =>
    [1, 99].map((heroLv) => {
      RoleAllData.instance.heroLv = heroLv;
      return weaponNote(hero());
    });
  expect(dots()).toEqual([true, true]);
  await play.tell(new ShenBingLvEvent({ heroId }));
  // An empty hole shows a red dot only on heroes who have reached the level that the player has chosen for dots.
  expect(dots()).toEqual([true, false]);
  expect([hero().outfitLevel, hero().fighting > before, count(player, 'item', 321)]).toEqual([1, true, 0]);

  await reroll();
  const result = ids(pendingIn(hero(), 1));
  // The new lines wait beside the hole, which itself stays empty until they are saved.
  expect([result.every(Boolean), linesIn(hero(), 1)[0]]).toEqual([true, undefined]);
  await play.tell(new ShenBingBaoCEvent({ heroId, hole: 1 }));
  expect([ids(linesIn(hero(), 1)), pendingIn(hero(), 1)[0]]).toEqual([result, undefined]);

  // A locked line stays, and that costs a stone.
  await play.tell(new ShenBingSuoEvent({ heroId, hole: 1, lock: 2 }));
  await reroll();
  expect([pendingIn(hero(), 1)[2]?.id, count(player, 'item', 120)]).toEqual([result[2], 0]);

  // A line also stays if it is locked after the player has seen what would take its place.
  await play.tell(new ShenBingSuoEvent({ heroId, hole: 1, lock: 0 }));
  const offered = ids(pendingIn(hero(), 1));
  await play.tell(new ShenBingBaoCEvent({ heroId, hole: 1 }));
  // The client already shows the locked lines in the offer, and saving on the server must come to
  // the same four lines.
  expect([ids(linesIn(hero(), 1)), offered[0], offered[2]]).toEqual([offered, result[0], result[2]]);
});
