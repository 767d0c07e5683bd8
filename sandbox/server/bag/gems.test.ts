/*
 * Runs the client's gem code against a server started for the test and checks that both end up
 * with the same gems. `player` is the server's side, `mine()` is the client's, and `expectTheSame`
 * compares the two. The gem tests give gems straight to the server's player and send a WAR_TIME
 * request before they read the client's data. One server and one player serve all tests, so
 * `beforeEach` has to empty the heroes and the bag.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { EquipjewelDefinition } from '../../../src/bag/gems/EquipjewelDefinition';
import { GemController } from '../../../src/bag/gems/GemController';
import { GemData } from '../../../src/bag/gems/GemData';
import {
  Gem1950Event,
  Gem1951Event,
  Gem1952Event,
  Gem1953Event,
  Gem1954Event,
  Gem1955Event,
  Gem1956Event,
} from '../../../src/bag/gems/GemEvents';
import { GemMergeView } from '../../../src/bag/gems/GemMergeView';
import { Common } from '../../../src/core/Common';
import { RmList } from '../../../src/core/net/RmList';
import { SocketService } from '../../../src/core/net/SocketService';
import { clock, Stage } from '../../../src/engine';
import { Setting, saveSetting } from '../../../src/gear/jades/savedSettings';
import { RoleData } from '../../../src/heroes/RoleData';
import { gain, makers } from '../goods';
import { type Player, players } from '../Player';
import { TestGame } from '../testGame';
import { gems } from './gems';

let play: TestGame;
let player: Player;
let hero: number;
let other: number;
const mine = () => GemData.instance;
const gem = (type: number, level: number) => EquipjewelDefinition.instance.row(type, level).id;
/**
 * Read from the client's own data, so the gem must have reached the client first; otherwise this
 * is 0.
 */
const pid = (type: number, level: number) => mine().getGemIdx(gem(type, level)) ?? 0;
const power = (id: number) => RoleData.instance.getHero(id)!.fighting;

/** Client and server must know the same about all gems. This catches gems that count twice, or not at all. */
function expectTheSame(): void {
  const { bag, worn } = gems(player);
  // The server keeps an entry with a count of 0 once the last copy is gone, so such entries are
  // left out here.
  expect(Object.fromEntries(mine().bagJewelList.map(({ id, num }) => [id, num]))).toEqual(
    Object.fromEntries([...bag].filter(([, count]) => count > 0)),
  );
  // Both sides become lines of hero, hole and gem, sorted because the order of putting on does not
  // matter. A gem worn twice shows up as an extra line.
  const known = Object.entries(mine().onJewelList).flatMap(([id, holes = []]) =>
    holes.flatMap((one) => (one ? `${id} ${one.s_hole} ${one.id}` : [])),
  );
  expect(known.sort()).toEqual(worn.map((one) => `${one.hero} ${one.hole} ${one.gem}`).sort());
}

const puts = (heroPid: number, jewelPid: number, hole: number, oldHeroPid = 0) =>
  new Gem1951Event({ heroPid, jewelPid, hole, oldHeroPid });

beforeAll(async () => {
  play = await TestGame.start();
  GemController.listen();
  await play.login();
  await play.ask(RmList.WAR_TIME);
  player = players.of('test')[0]!;
  // The tests count on level 20 on both sides: it allows a gem of level 4, but not one of level 5.
  player.level = RoleData.instance.level = 20;
  [hero, other] = RoleData.instance.heroList.map(({ id }) => id) as [number, number];
});

// The heroes undress first, because their gems go back to the bag and must be there when it is
// emptied.
beforeEach(async () => {
  await play.tell(new Gem1955Event({ heroPid: hero }));
  await play.tell(new Gem1955Event({ heroPid: other }));
  for (const [id, count] of gems(player).bag) makers.gem?.(player, id, -count);
  await play.ask(RmList.WAR_TIME);
});

afterAll(() => play.stop());

test('a worn gem and two from the bag merge into one, which goes back to its place', async () => {
  gain(player, `[gem:${gem(1, 1)}:3]`);
  const before = power(hero);
  await play.ask(RmList.WAR_TIME);
  await play.tell(puts(hero, pid(1, 1), 3));
  expect(power(hero)).toBeGreaterThan(before);
  expectTheSame();
  // One worn gem and two in the bag make the three that a merge takes. The server leaves the new
  // gem in the bag, so the client must ask for hole 3 afterwards.
  await play.tell(
    new Gem1950Event({ jewelPid: pid(1, 1), heroPids: [hero] }, gem(1, 1), gem(1, 2), {
      heroPid: hero,
      hole: 3,
    }),
  );
  await play.ask(RmList.WAR_TIME);
  expect(mine().getRoleGemList(hero)[2]).toMatchObject({ type: 1, level: 2 });
  expectTheSame();
});

test('a gem for a higher player level stays in the bag after merging', async () => {
  gain(player, `[gem:${gem(1, 4)}:3]`);
  await play.ask(RmList.WAR_TIME);
  await play.tell(puts(hero, pid(1, 4), 1));
  await play.tell(
    new Gem1950Event({ jewelPid: pid(1, 4), heroPids: [hero] }, gem(1, 4), gem(1, 5), {
      heroPid: hero,
      hole: 1,
    }),
  );
  await play.ask(RmList.WAR_TIME);
  expect([mine().onJewelList[hero], mine().getGemNum(gem(1, 5), 2)]).toEqual([undefined, 1]);
  expectTheSame();
});

test('after a merge the screen stays on the gem that the player has turned to meanwhile', async () => {
  gain(player, `[gem:${gem(1, 1)}:3];[gem:${gem(2, 3)}:3]`);
  await play.ask(RmList.WAR_TIME);
  const view = new GemMergeView();
  const shown = () => view.result.vo?.id;
  const turnTo = (type: number, level: number) => view.begin(EquipjewelDefinition.instance.row(type, level));
  Common.stage = new Stage();
  Common.stage.addChild(view);
  turnTo(1, 1);
  view.merge();
  turnTo(2, 3);
  await play.ask(RmList.WAR_TIME);
  // Turning to a gem of level 3 shows the level 4 that it would become. The late answer about type
  // 1 must not change that.
  expect([mine().getGemNum(gem(1, 2)), shown()]).toEqual([1, gem(2, 4)]);
  view.merge();
  await play.ask(RmList.WAR_TIME);
  expect(shown()).toBe(gem(2, 5));
});

test('merging all gems up to a level gives what the client has announced', async () => {
  gain(player, `[gem:${gem(1, 1)}:13];[gem:${gem(2, 2)}:4];[gem:${gem(2, 3)}:2];[gem:${gem(3, 4)}:9]`);
  await play.ask(RmList.WAR_TIME);
  // Of type 1, 13 gems of level 1 give 4 of level 2, and 3 of those give one of level 3. Of type
  // 2, 4 gems of level 2 give one of level 3, which joins the 2 there to make one of level 4. Type
  // 3 is at level 4 already and stays.
  const { spent, made } = mine().getUnityGems(4);
  const expected = new Map(mine().bagJewelList.map(({ id, num }) => [id, num]));
  for (const { id, num } of spent) expected.set(id, expected.get(id)! - num);
  for (const { id, num } of made) expected.set(id, (expected.get(id) ?? 0) + num);
  await play.tell(new Gem1954Event({ targetLv: 4 }));
  expectTheSame();
  const now = new Map(mine().bagJewelList.map(({ id, num }) => [id, num]));
  expect(now).toEqual(new Map([...expected].filter(([, count]) => count > 0)));
});

test('one gem can be made from gems of several levels', async () => {
  gain(player, `[gem:${gem(1, 2)}:1];[gem:${gem(1, 1)}:7]`);
  await play.ask(RmList.WAR_TIME);
  const plan = mine().getQuickMake(gem(1, 2))!;
  const spent = plan.spent.map(({ id, num }) => [mine().getGemIdx(id), num]);
  // A gem of level 3 is worth 9 of level 1: the one of level 2 counts 3 and six of level 1 count
  // 6, so one of the seven is left.
  await play.tell(new Gem1953Event({ jewelPidNumMAP: Object.fromEntries(spent), tjewelId: gem(1, 3) }));
  expect(mine().bagJewelList.map(({ level, num }) => [level, num])).toEqual([
    [3, 1],
    [1, 1],
  ]);
  expectTheSame();
});

test('heroes put on the best gems, take them from each other, and take them off', async () => {
  gain(player, `[gem:${gem(1, 1)}:1];[gem:${gem(1, 2)}:1];[gem:${gem(2, 1)}:2];[gem:${gem(3, 10)}:1]`);
  await play.ask(RmList.WAR_TIME);
  await play.tell(new Gem1956Event({ JewelOnDtos: mine().getEquipGems(hero) }));
  expect(
    mine()
      .getRoleGemList(hero)
      .map((one) => one?.id),
  ).toEqual([gem(1, 2), gem(2, 1), undefined, undefined]);
  expectTheSame();
  await play.tell(puts(other, pid(1, 1), 1));
  // Hole 1 already holds a gem of this type. That is allowed because the old gem makes way and
  // returns to the bag.
  await play.tell(puts(other, pid(1, 2), 1, hero));
  expect(mine().getRoleGemList(other)[0]?.id).toBe(gem(1, 2));
  expectTheSame();
  await play.tell(new Gem1952Event({ heroPid: hero, jewelPid: pid(2, 1) }));
  expect(mine().onJewelList[hero]).toBeUndefined();
  expectTheSame();
});

test('a second gem of the same type and a gem for a higher player level are refused, and nothing changes', async () => {
  gain(player, `[gem:${gem(1, 1)}:1];[gem:${gem(1, 2)}:1];[gem:${gem(3, 10)}:1]`);
  await play.ask(RmList.WAR_TIME);
  await play.tell(puts(hero, pid(1, 1), 1));
  await play.tell(puts(hero, pid(1, 2), 2));
  await play.tell(puts(hero, pid(3, 10), 2));
  expect(mine().getRoleGemList(hero).filter(Boolean)).toHaveLength(1);
  expectTheSame();
});

test('saved settings come back with the next login, except those that the player has changed since', async () => {
  saveSetting(Setting.gemOrder, 0);
  SocketService.cdtimeList.clear();
  saveSetting(Setting.mergeLevel, 6);
  await play.ask(RmList.WAR_TIME);
  await play.login();
  await play.ask(RmList.WAR_TIME);
  // `sortIdx` is changed without being saved, so the stored 0 must replace it. `saveLv` is saved
  // again below, so its 4 must survive the stored 6.
  Object.assign(mine(), { sortIdx: 1, saveLv: 4 });
  saveSetting(Setting.mergeLevel, 4);
  clock.run(5000);
  expect([mine().sortIdx, mine().saveLv]).toEqual([0, 4]);
});
