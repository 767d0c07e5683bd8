/*
 * Runs the towers against a test server: events go out through `game.tell`, and the checks read
 * what then stands in `TowerData` or on the server. All tests share one game, one veteran player
 * and the data singletons, and nothing is reset between them. Several therefore build on what
 * earlier ones left behind, such as the cleared floors, so their order matters. `OtherPlayer`
 * stands for rivals who talk to the server without a client of their own data here.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { attemptsLeft } from '../../../sandbox/server/attempts';
import { saveLineUp } from '../../../sandbox/server/battle/lineups';
import { type Hero, heroes } from '../../../sandbox/server/heroes/roster';
import { OtherPlayer } from '../../../sandbox/server/otherPlayer';
import { type Player, players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import type { End } from '../../battle/report/reportItems';
import { WarData } from '../../battle/WarData';
import { WarType } from '../../battle/WarType';
import { BossData } from '../../campaign/BossData';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { storage } from '../../core/util/storage';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { pageOf } from './pageOf';
import { TowerController } from './TowerController';
import { SWEEPS, TowerData } from './TowerData';
import { TOWERS, TowerDefinition } from './TowerDefinition';
import {
  TowerBaZHCleanEvent,
  TowerBaZHEvent,
  TowerBaZHRecGiftEvent,
  TowerBaZHStartEvent,
  TowerBossRWEvent,
  TowerEvent,
  TowerMainEvent,
} from './TowerEvents';
import { TowerModule } from './TowerModule';
import { TowerPanel } from './TowerPanel';
import { defenceOf, towerBattles } from './towerBattles';

let game: TestGame;
/**
 * Read anew at each use, as the tests both check and change this shared data.
 */
const towers = () => TowerData.instance;

// The controller has to listen before the first event is sent. The pid is set by hand from the
// server's player, and the last test needs it for its storage key.
beforeAll(async () => {
  game = await TestGame.start();
  await game.login('veteran');
  RoleData.instance.pid = players.of('veteran')[0]!.pid;
  TowerController.listen();
});
afterAll(() => game.stop());

// With 7 floors cleared, the next one is 8, which rounds up to 10. With 10 cleared it is 11, on
// page 15, unless the chest of 10 still shows. At 50 of 50 the result would be 55, but the tower's
// own last page limits it to 50. A height of 12 rounds up to 15 as well.
test.each([
  ['the next floor', { cleared: 7, height: 50, hasJustEarned: false }, 10],
  ['a milestone that is next', { cleared: 9, height: 50, hasJustEarned: false }, 10],
  ['a chest just reached', { cleared: 10, height: 50, hasJustEarned: true }, 10],
  ['the floor above a chest', { cleared: 10, height: 50, hasJustEarned: false }, 15],
  ['the top of a tower that is cleared', { cleared: 50, height: 50, hasJustEarned: false }, 50],
  ['the top of a tower without a milestone there', { cleared: 12, height: 12, hasJustEarned: false }, 15],
])('the page shows %s', (_, progress, top) => {
  expect(pageOf(progress)).toBe(top);
});

// Cleared milestones come first, from high to low, and the next one follows at the end: 12 gives
// 10 and 5, then 15. At 50 no further one follows.
test.each([
  [7, [5, 10]],
  [12, [10, 5, 15]],
  [0, [5]],
  [50, [50, 45, 40, 35, 30, 25, 20, 15, 10, 5]],
])('with %i floors cleared, the player can sweep those below and sees the next ones', (cleared, floors) => {
  const list = TowerDefinition.instance.getCleanArr(1, cleared);
  expect(list.map(({ level }) => level)).toEqual(floors);
});

// The answers arrive in a mixed order, and each must land under its own tower. Only tower 2 has a
// chest waiting.
test('an answer about one tower does not change the others', async () => {
  for (const bossType of [4, 1, 3, 2]) await game.tell(new TowerEvent({ bossType }));
  expect(towers().lvList).toEqual({ 1: 50, 2: 24, 3: 7, 4: 0 });
  expect(TOWERS.map((tower) => towers().hasChest(tower))).toEqual([false, true, false, false]);
});

// Tower 2 is cleared up to 24, so the chest of 25 is refused and the one of 20 stays claimable.
// After that one is opened, no chest is left.
test('a chest opens once, and one out of reach stays closed', async () => {
  await game.tell(new TowerBossRWEvent({ bossType: 2, level: 25 }));
  expect([towers().opened, towers().isClaimable(2, 20)]).toEqual([undefined, true]);
  await game.tell(new TowerBossRWEvent({ bossType: 2, level: 20 }));
  expect([towers().opened, towers().hasChest(2)]).toEqual([{ bossType: 2, level: 20 }, false]);
});

test('sweeps are subtracted at once, and a request for too many costs none', async () => {
  const floor = { bossType: 1, level: 50 };
  const [player] = players.of('veteran');
  const leftThere = () => attemptsLeft(player!, 'permission', SWEEPS);
  const left = () => BossData.instance.getWanjNum(SWEEPS);
  // The client must know its count before it can subtract from it, so the answer is awaited first.
  BossData.instance.reqNum([SWEEPS]);
  await game.settle();
  // No floor is cleared in the last tower.
  expect(TOWERS.map((tower) => towers().canSweep(tower))).toEqual([true, true, true, false]);
  // An empty answer to the next query for the count brings no new number, so the client's 2 has to
  // come from its own subtraction.
  game.server.next('WAR_WANJIANUMCHAX', () => []);
  await game.tell(new TowerBaZHCleanEvent({ ...floor, sdCnt: 1 }));
  expect([left(), leftThere()]).toEqual([2, 2]);
  // Only 2 are left, and the request for 3 is refused as a whole, not cut down to 2.
  await game.tell(new TowerBaZHCleanEvent({ ...floor, sdCnt: 3 }));
  expect(leftThere()).toBe(2);
  await game.tell(new TowerBaZHCleanEvent({ ...floor, sdCnt: left() }));
  expect([leftThere(), towers().canSweep(1)]).toEqual([0, false]);
});

// The sum is 50 + 24 + 7 + 0 = 81. Gifts 2 to 6 are claimed here, and 1 is in the list without a
// claim.
test('the floors of all towers count for the gifts, and a victory counts at once', async () => {
  await game.tell(new TowerMainEvent());
  expect([towers().totalLevel, towers().hasGift]).toEqual([81, true]);
  for (const level of [2, 3, 4, 5, 6]) await game.tell(new TowerBaZHRecGiftEvent({ level }));
  expect(towers().boxLvs).toEqual([1, 2, 3, 4, 5, 6]);
  // Reporting the same victory twice must count once: tower 3 goes from 7 to 8, the sum from 81 to
  // 82, and the next floor is 9.
  towers().reach(3, 8);
  towers().reach(3, 8);
  expect([towers().totalLevel, towers().nextFloor(3).level]).toEqual([82, 9]);
});

// The answer names only towers 1 and 4, with 30 + 2 floors. Towers 2 and 3 keep what they had,
// which is why their floors are read before the request.
test('if the server leaves out the sum of floors, it is computed', async () => {
  game.server.next('WAR_STAGETOWERMAIN', () => ({ towers: { 1: { myLevel: 30 }, 4: { myLevel: 2 } } }));
  const others = towers().getCountryLv(2) + towers().getCountryLv(3);
  await game.tell(new TowerMainEvent());
  expect(towers().totalLevel).toBe(32 + others);
});

test('taking a free seat frees the old one, and a player who comes too late sees the new holder', async () => {
  const says = vi.spyOn(ErrorCode, 'addCode');
  const [player] = players.of('veteran');
  saveLineUp(player!, defenceOf(1), { 1: heroes(player!)[0]!.id });
  const ownSeat = () =>
    towers()
      .getBzhList(1)
      .find(({ isOwn }) => isOwn)?.need_level;
  await game.tell(new TowerBaZHEvent({ bossType: 1 }));
  expect(ownSeat()).toBe(20);

  await game.tell(new TowerBaZHStartEvent({ bossType: 1, level: 40 }));
  expect([ownSeat(), towers().getBzhxx(1, 20)]).toEqual([40, undefined]);

  // Empties the list on the client only, so seat 45 looks free while the server still knows its
  // holder. The claim fails with 100402, the player keeps seat 40, and the holder of 45 appears in
  // the list again.
  towers().seats[1] = { ...towers().seatsIn(1), occupyList: [] };
  await game.tell(new TowerBaZHStartEvent({ bossType: 1, level: 45 }));
  await game.settle();
  expect([ownSeat(), towers().getBzhxx(1, 45)?.level, says.mock.lastCall?.[0]]).toEqual([40, 45, 100402]);
});

test('new players get separate seats, and of two who challenge a lord only the first one wins', async () => {
  type Lords = { occupyLevel: number; occupyList: { level: number; pid: number }[] };
  const lords = (one: OtherPlayer) => one.value<Lords>('WAR_STAGEBAZHU', { bossType: 1 });
  const rivals = [
    await OtherPlayer.join(game, 'veteran1'),
    await OtherPlayer.join(game, 'veteran2'),
  ] as const;
  const [first, second] = rivals;
  expect([(await lords(first)).occupyLevel, (await lords(second)).occupyLevel]).toEqual([20, 25]);
  const lord = (await lords(first)).occupyList.find(({ level }) => level === 30)!;
  const holder = players.find(({ pid }) => pid === lord.pid)!;
  // Leaves the lord with a single defender, so that the challengers' full team can beat him.
  saveLineUp(holder, defenceOf(1), { 1: heroes(holder).at(-1)!.id });
  const challenge = { bossType: 1, level: lord.level, targetPid: lord.pid };
  const isOfTower = ({ heroId }: Hero) => UnitDefinition.instance.getHero(heroId).country === 1;
  // Fills places 1 to 5 with the first five heroes. The war type is the one for challenges in
  // tower 1, and must match `bossType`.
  const send = (player: Player, team: Hero[]) =>
    saveLineUp(player, WarType.TYPE105, Object.fromEntries(team.slice(0, 5).map(({ id }, i) => [i + 1, id])));
  // A team without heroes of the tower's country misses the quota and is refused with 100207.
  const strangers = heroes(first.player).filter((hero) => !isOfTower(hero));
  send(first.player, strangers);
  expect(await first.ask('WAR_STAGEBAZHUSTART', challenge)).toEqual([false, { errorCode: 100207 }]);
  for (const { player } of rivals) send(player, heroes(player).filter(isOfTower));
  await first.value('WAR_STAGEBAZHUSTART', challenge);
  // The challenge still names the old lord, but the first rival holds the seat by now.
  expect(await second.ask('WAR_STAGEBAZHUSTART', challenge)).toEqual([false, { errorCode: 100402 }]);
  expect((await lords(first)).occupyLevel).toBe(lord.level);
});

// The lord has no `posHeroIdMap`, so the preview must cope with ten empty places. `warMode` picks
// the seat, and TYPE106 is the challenge in tower 2.
test('a lord can be challenged even if the server leaves out the team', () => {
  const lord = { level: 20, pid: 7, roleName: '守塔人', fighting: 0, grade: 1 };
  towers().seats[2] = { ...towers().seatsIn(2), occupyList: [lord] };
  WarData.instance.warMode = 20;
  expect(towerBattles[WarType.TYPE106]?.preview?.().enemy).toMatchObject({ rival: { name: '守塔人' } });
});

test('opening the towers removes their dots, but news about seats stay until the player reads them', () => {
  const calls = [RedDot.towerReward, RedDot.tower, RedDot.towerRecords];
  HongDianData.instance.hongDianList.push(...calls);
  new TowerModule().create();
  expect(calls.map((dot) => HongDianData.instance.getState(dot))).toEqual([false, false, true]);
});

// Both calls report a defeat, so only the presence of a result makes the difference.
test('the next line-up opens by itself after a fight, but not after a refused one', () => {
  const back = (resultData?: End) => {
    WarData.instance.resultData = resultData;
    towerBattles[WarType.TYPE101]?.back?.(false, undefined);
    return towers().isEager;
  };
  expect([back({ result: 1 } as End), back()]).toEqual([true, false]);
});

// The same page is built twice, with `isEager` set again each time. In tower 2, with 40 floors
// cleared, the next floor is locked at a total of 99, and the label stays empty. At 100 the
// countdown starts from 3 seconds.
test('the next line-up does not open by itself while its floor is locked', () => {
  Object.assign(towers(), { anNiu: 2, lvList: { 2: 40 }, climbs: { 2: { rewardList: [], towerMap: {} } } });
  storage.set(`TowerPanelState${RoleData.instance.pid}`, '1');
  const opensAt = (totalLevel: number) => {
    Object.assign(towers(), { totalLevel, isEager: true });
    const page = new TowerPanel();
    page.create();
    return page.cdLb.text;
  };
  expect([99, 100].map(opensAt)).toEqual(['', '3s']);
});
