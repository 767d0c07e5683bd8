/*
 * Tests raising heroes, first by calling the strength functions directly, then through a running
 * game with a logged-in client. The second group shares one game and player, so its tests build on
 * each other in order: levels, goods and line-ups carry over. `hero` is reassigned by some tests,
 * and the helpers read whichever one is current. Answers are compared with both the server's goods
 * and what the client has stored.
 */
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { FormationData } from '../../../src/battle/FormationData';
import { FormationController } from '../../../src/battle/lineup/FormationController';
import { readLineUp, saveLineUp } from '../../../src/battle/lineup/FormationEvents';
import { WarType } from '../../../src/battle/WarType';
import { type CommandNumber, RmList } from '../../../src/core/net/RmList';
import type { HeroVo } from '../../../src/heroes/HeroVo';
import { RoleData } from '../../../src/heroes/RoleData';
import type { SingleRole } from '../../../src/social/profile/SingleRoleData';
import { findRow } from '../../tables/pack';
import { letPass } from '../clock';
import { count, gain, stackId } from '../goods';
import { type Player, players } from '../Player';
import { TestGame } from '../testGame';
import { powerOf, shares, strengthOf } from './power';
import { type Hero, heroes, newHero } from './roster';

test('each step in raising a hero makes them stronger', () => {
  const player = players.add('strong');
  const hero = newHero(203);
  const first = strengthOf(player, hero);
  expect(first.fighting).toBe(Number(findRow('hero_list', { id: 203 })?.fighting));

  const steps: [string, () => void][] = [
    ['level', () => Object.assign(hero, { level: 20 })],
    ['breakthrough', () => hero.stageList.push(20)],
    ['star', () => Object.assign(hero, { star: 2 })],
    ['skin', () => Object.assign(hero, { model: 2032 })],
  ];
  let before = first.fighting;
  // Each change stays on the hero, so every step has to beat the one before it, not just the
  // start.
  for (const [step, change] of steps) {
    change();
    const { fighting } = strengthOf(player, hero);
    expect(fighting, step).toBeGreaterThan(before);
    before = fighting;
  }

  const { attributes } = strengthOf(player, hero);
  // Only this hero gets the bonus. The flat 100 is added first and 1000 then counts as 10%, so 500
  // becomes 660.
  shares.push((_, { id }) => (id === hero.id ? '[att:100];[att_percent:1000]' : ''));
  expect(strengthOf(player, hero).attributes.att).toBe(Math.round((attributes.att! + 100) * 1.1));
  // The list is shared by the module, so a bonus left in it would still be there for the sum
  // below.
  shares.pop();

  const team = heroes(player);
  expect(powerOf(player)).toBe(team.reduce((sum, one) => sum + strengthOf(player, one).fighting, 0));
});

describe('a player', () => {
  let play: TestGame;
  let player: Player;
  let hero: Hero;
  beforeAll(async () => {
    play = await TestGame.start();
    await play.login();
    player = players.of('test')[0]!;
    hero = heroes(player)[0]!;
    // One level above the breakthrough at 20, so the test below meets both limits, one after the
    // other.
    player.level = 21;
  });
  afterAll(() => play.stop());

  // Requests differ in which of the two fields they read, so both carry the same id. It is a
  // function because `hero` changes between tests.
  const id = () => ({ heroId: hero.id, heroPid: hero.id });
  const ask = (request: CommandNumber, payload: object) => play.ask<Partial<HeroVo>>(request, payload);

  test('has the campaign’s team on the road and on their card', async () => {
    const [first, , third] = heroes(player).map(({ id }) => id) as [number, number, number];
    FormationData.instance.plan = { type: WarType.TYPE1, num: 3, curTeamIdx: 1 };
    FormationController.listen();
    const marching = () =>
      RoleData.instance.onRearHeroList.filter(({ teamPos }) => teamPos > 0).map(({ id }) => id);
    // Taken before the line-up is read, to show that reading it leaves the team as login had it.
    const atLogin = marching();
    readLineUp();
    await play.settle();
    expect(marching()).toEqual(atLogin);
    FormationData.instance.getRoleXiaZh();
    // Third before first, so that the checks below also prove that the order is kept.
    for (const id of [third, first]) FormationData.instance.addTeam(id);
    saveLineUp();
    await play.settle();
    // Saving an empty line-up changes nothing.
    FormationData.instance.getRoleXiaZh();
    saveLineUp();
    await play.settle();
    const { heroVos = [] } = await play.value<SingleRole>('WAR_SINGLEROLE', { pid: player.pid });
    expect(marching()).toEqual([third, first]);
    expect(heroVos.map(({ heroInfo }) => heroInfo.heroPid)).toEqual([third, first]);
  });

  test('feeds a hero books, five levels at a time, up to a breakthrough and the player level', async () => {
    const held = () => count(player, 'item', 112);
    const before = held();
    // One thin book does not fill the first level. So the answer holds no hero, but the push does.
    expect(await ask(RmList.ROLE_UP, { ...id(), itemPid: stackId('item', 112), num: 1 })).toEqual([
      true,
      undefined,
    ]);
    // The first book's 100 experience is kept, and the second book then completes the level.
    expect(RoleData.instance.getHero(hero.id)?.heroExp).toBe(100);
    expect(await ask(RmList.ROLE_UP, { ...id(), itemPid: stackId('item', 112), num: 1 })).toMatchObject([
      true,
      { level: 2 },
    ]);
    expect(held()).toBe(before - 2);

    gain(player, '[item:114:200]');
    // Five levels on top of level 2 make 7.
    expect(await ask(RmList.ROLE_UP_FIVE, { ...id(), upLevel: 5 })).toMatchObject([true, { level: 7 }]);
    // Stops at 20 although the player is at 21, because the hero has to break through first.
    expect(await ask(RmList.ROLE_UP, { ...id(), itemPid: stackId('item', 114), num: 200 })).toMatchObject([
      true,
      { level: 20 },
    ]);
    // Only as many books were taken as the hero could use.
    expect(count(player, 'item', 114)).toBeGreaterThan(100);
    expect(await ask(RmList.ROLE_UP_FIVE, { ...id(), upLevel: 5 })).toEqual([false, { errorCode: 1021 }]);

    // Refused while the player lacks the cost; the 20 items gained next are exactly enough, as the
    // count of 0 shows.
    expect((await ask(RmList.ROLE_UP_ONE, id()))[0]).toBe(false);
    gain(player, '[item:312:20]');
    expect(await ask(RmList.ROLE_UP_ONE, id())).toMatchObject([true, { stageList: [20] }]);
    expect(count(player, 'item', 312)).toBe(0);
    // Asks for five levels but gains one, since the hero can't pass the player's level of 21. The
    // next request then finds no room at all.
    expect(await ask(RmList.ROLE_UP_FIVE, { ...id(), upLevel: 5 })).toMatchObject([true, { level: 21 }]);
    expect(await ask(RmList.ROLE_UP_FIVE, { ...id(), upLevel: 5 })).toEqual([false, { errorCode: 1021 }]);
  });

  test('gets what the previews promised for stars and awakening', async () => {
    hero = heroes(player).find(({ heroId }) => heroId === 209)!;
    // The preview is fetched before the star is bought, so its values can be held against the real
    // result.
    const [, star] = await ask(RmList.ROLE_STARSHUX, { heroId: 209 });
    expect((await ask(RmList.ROLE_STAR, id()))[0]).toBe(false);
    gain(player, '[hero:209:2]');
    // The hero is already owned, so two more copies turn into chips, 20 for each.
    expect(count(player, 'chip', 20209)).toBe(40);
    const { atk, def, hp } = star!;
    expect(await ask(RmList.ROLE_STAR, id())).toMatchObject([true, { star: 2, atk, def, hp }]);

    gain(player, '[item:301:10]');
    // The items are there, so the refusal is about stars: 100302 is `fewStars`.
    expect(await ask(RmList.ROLE_AWAKESHJ, id())).toEqual([false, { errorCode: 100302 }]);
    // Set directly on the server's hero, which spares the test the cost of the stars between.
    hero.star = 5;
    const [, preview] = await ask(RmList.ROLE_AWAKECHAX, id());
    // Spreading the preview demands that the awakened hero has the very `atk`, `def` and `hp` it
    // announced.
    expect(await ask(RmList.ROLE_AWAKESHJ, id())).toMatchObject([
      true,
      { id: hero.id, heroId: 209, quality: 3, ...preview },
    ]);
  });

  test('dresses a hero in a skin until its time is over', async () => {
    hero = heroes(player)[0]!;
    const wear = (skinId: number) => ask(RmList.ROLE_PIFU, { heroPid: hero.id, skinId });
    const worn = () => RoleData.instance.getHero(hero.id)?.model;
    // Refused, as the player does not own the skin until the item is used below.
    expect((await wear(2032))[0]).toBe(false);
    gain(player, '[item:604:1]');
    expect(await play.ask(RmList.WAR_BAGUSE, { pid: stackId('item', 604), cnt: 1, type: 1 })).toEqual([
      true,
      '',
    ]);
    await wear(2032);
    expect(worn()).toBe(2032);
    // Moves the clock beyond the skin's time. After the next request the client shows model 2031
    // again, and the skin can no longer be worn.
    letPass({ hours: 73 });
    await play.ask(RmList.WAR_TIME);
    expect(worn()).toBe(2031);
    expect((await wear(2032))[0]).toBe(false);
  });
});
