/*
 * Plays jade requests through the client's own classes against a running server, then compares
 * what both sides hold. One game and one player serve all the tests, and they build on each other
 * in order: jades won in one test are fed, worn or starred in a later one. Rewards are given
 * straight on the server, after which a request is awaited before the client's lists are read.
 * Requests go out either as events or as taps on the panel's buttons.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { BagData } from '../../../src/bag/inventory/BagData';
import { RmList } from '../../../src/core/net/RmList';
import { SocketService } from '../../../src/core/net/SocketService';
import { clock } from '../../../src/engine';
import { JadeController } from '../../../src/gear/jades/JadeController';
import { JadeData } from '../../../src/gear/jades/JadeData';
import { Gem1231Event, Gem1235Event, type JadeEntry } from '../../../src/gear/jades/JadeEvents';
import { JadeMeal } from '../../../src/gear/jades/raising/JadeMeal';
import { JadeUpPanel } from '../../../src/gear/jades/raising/JadeUpPanel';
import { RoleData } from '../../../src/heroes/RoleData';
import { project } from '../../../src/ui/feeding/project';
import { count, gain, makers, spend } from '../goods';
import { heroes } from '../heroes/roster';
import { type Player, players } from '../Player';
import { TestGame } from '../testGame';
import { jades } from './jades';

const GUAN = 203;
const WEI = 209;
/** Two jades for any hero, a plain and a fine one, and one for 关羽 alone. */
const PLAIN = 6011;
const FINE = 6013;
const OWN = 6101;

let play: TestGame;
let player: Player;
const mine = () => JadeData.instance;
const heroOf = (heroId: number) => RoleData.instance.getHeroByHeroId(heroId)!;
/**
 * Reads the client's list afresh at each call, so the result reflects what has reached the client
 * by then.
 */
const ofKind = (itemId: number) => mine().jadeInfos.filter((jade) => jade.itemId === itemId);

async function win(rewards: string): Promise<void> {
  gain(player, rewards);
  await play.ask(RmList.WAR_TIME);
}

/** Client and server must know the same about all jades. */
function expectTheSame(): void {
  // The lists are joined to text and sorted because their order may differ between the two sides.
  // `num` is left out of the comparison.
  const known = ({ id, itemId, level, levelExp, starLv, belongPid, lockState }: JadeEntry) =>
    [id, itemId, level, levelExp, starLv, belongPid, lockState].join();
  expect(mine().jadeInfos.map(known).sort()).toEqual(jades(player).map(known).sort());
}

beforeAll(async () => {
  play = await TestGame.start();
  JadeController.listen();
  await play.login();
  await play.ask(RmList.WAR_TIME);
  player = players.of('test')[0]!;
  // Both sides need the same level, since it caps the level of a jade: with 20 here, feeding stops
  // at jade level 20.
  player.level = RoleData.instance.level = 20;
});

afterAll(async () => {
  // The celebration of a new star comes with a script of its own.
  await vi.dynamicImportSettled();
  await play.stop();
});

test('heroes put on their best jades; a hero who gives one to another gets the other’s old one', async () => {
  await win(`[jade:${PLAIN}:3];[jade:${FINE}:1];[jade:${OWN}:1];[jade:6021:1]`);
  const [guan, wei] = [heroOf(GUAN), heroOf(WEI)];
  // The client itself picks the jades, so this tests its choice together with the server's answer.
  const wearBest = (heroPid: number) =>
    play.tell(
      new Gem1231Event({
        heroPid,
        jadePids: mine()
          .getBetterEquips(heroPid)
          .map(({ id }) => id),
      }),
    );
  // One item id for each of the four places, with 0 for an empty one.
  const worn = (hero: number) =>
    mine()
      .getRoleJadeList(hero)
      .map(({ itemId }) => itemId);
  const before = guan.fighting;
  await wearBest(guan.id);
  await wearBest(wei.id);
  // Guan chooses first and gets the jade made for him and the only 6021. Wei is left with the fine
  // one.
  expect([worn(guan.id), worn(wei.id)]).toEqual([
    [OWN, 6021, 0, 0],
    [FINE, 0, 0, 0],
  ]);
  expect([heroOf(GUAN).fighting > before, mine().getBetterEquips(guan.id)]).toEqual([true, []]);

  const [fine] = ofKind(FINE);
  await play.tell(new Gem1231Event({ heroPid: guan.id, jadePids: [fine!.id] }));
  // A jade made for one hero fits no other, so it goes to the bag.
  expect([worn(guan.id)[0], worn(wei.id)[0]]).toEqual([FINE, 0]);
  // The server refuses this, since 6101 does not fit Wei, and the place stays empty.
  await play.tell(new Gem1231Event({ heroPid: wei.id, jadePids: [ofKind(OWN)[0]!.id] }));
  expect(worn(wei.id)[0]).toBe(0);
  expectTheSame();
});

/** Feeds what the player has chosen, and compares the result with the client's forecast. */
async function feed(): Promise<void> {
  const screen = JadeUpPanel.instance;
  const meal = JadeMeal.instance;
  const [jade] = ofKind(FINE);
  const copper = count(player, 'copper');
  const growth = meal.growthOf(jade!);
  // Worked out before the tap, because feeding changes both the jade and the copper it is based
  // on.
  const foretold = { ...project(growth, meal.exp), copper: copper - meal.copper };
  SocketService.cdtimeList.clear();
  screen.btn1.emit('tap');
  // A second tap does not pay again.
  SocketService.cdtimeList.clear();
  screen.btn1.emit('tap');
  await play.ask(RmList.WAR_TIME);
  // If the jade is gone, the zeros make the comparison below fail with a readable difference.
  const [{ level, levelExp: exp } = { level: 0, levelExp: 0 }] = ofKind(FINE);
  expect({ level, exp, copper: count(player, 'copper') }).toEqual(foretold);
  expectTheSame();
  clock.run(1500);
}

test('a jade swallows jades and stones as announced, up to the player level', async () => {
  await win(`[jade:${PLAIN}:10];[item:144:30];[item:145:200]`);
  // The client's forecast must start from the same copper as the server's bill.
  RoleData.instance.copper = count(player, 'copper');
  const [jade] = ofKind(FINE);
  JadeUpPanel.instance.show(jade!, jade!.belongPid);
  const meal = JadeMeal.instance;
  // Entries for jades carry `jadeVo`, those for stones do not.
  const stone = (id: number) => meal.all().find((one) => !('jadeVo' in one) && one.itemId === id)!;

  meal.tap(jade!, stone(144));
  for (const { id } of ofKind(PLAIN).slice(0, 8)) meal.tap(jade!, mine().getJade(id)!);
  // One tap puts in the whole stack of 30, as neither the level cap nor the copper stops it
  // earlier.
  expect(meal.countOf(stone(144))).toBe(30);
  await feed();
  expect([BagData.instance.getCount(144), ofKind(FINE)[0]!.level > 1]).toEqual([0, true]);

  // 200 of these are more than the jade needs to reach level 20, so some must be left in the bag.
  meal.tap(ofKind(FINE)[0]!, stone(145));
  await feed();
  expect(ofKind(FINE)[0]!.level).toBe(20);
  expect(BagData.instance.getCount(145)).toBeGreaterThan(0);
  // The jade takes nothing more.
  expect(meal.tap(ofKind(FINE)[0]!, stone(145))).not.toBe(true);
});

test('with little copper only as many stones go in as the player can pay', async () => {
  const hero = heroes(player).find(({ heroId }) => heroId === GUAN)!;
  // This second copy stays in the bag and is the one swallowed in the next test.
  await win(`[jade:${OWN}:1];[item:144:50]`);
  const [own] = ofKind(OWN);
  await play.tell(new Gem1231Event({ heroPid: hero.id, jadePids: [own!.id] }));
  // Leaves exactly 350 copper on the server; the next line sets the client to the same sum.
  spend(player, `[copper:0:${count(player, 'copper') - 350}]`);
  RoleData.instance.copper = 350;
  const meal = JadeMeal.instance;
  // Drops what the previous test may have left chosen, which would otherwise count towards the
  // copper.
  meal.clear();
  const worn = mine().getJade(own!.id)!;
  const stone = meal.all().find((one) => !('jadeVo' in one) && one.itemId === 144)!;
  // A stone costs 100 copper here: three cost 300, and a fourth would need 400 of the 350.
  expect([meal.tap(worn, stone), meal.countOf(stone), meal.copper]).toEqual([true, 3, 300]);
});

test('a jade gains a star for copies of itself, once the hero’s famed weapon has a high enough level', async () => {
  const screen = JadeUpPanel.instance;
  const hero = heroes(player).find(({ heroId }) => heroId === GUAN)!;
  const [worn] = mine().getRoleJadeList(hero.id);
  // Looks the jade up by id each time, so that it sees the client's present entry and not an old
  // one.
  const stars = () => mine().getJade(worn!.id)?.starLv;
  const gainStar = async () => {
    screen.show(worn!, hero.id);
    screen.btnT1.emit('tap');
    // Must be a copy that nobody wears, as the server refuses to use up a worn one.
    const copy = ofKind(OWN).find(({ belongPid }) => !belongPid)!;
    JadeMeal.instance.xuanzhEquipIds.push(copy.id);
    SocketService.cdtimeList.clear();
    screen.btn1.emit('tap');
    await play.ask(RmList.WAR_TIME);
  };
  // Refused, because the weapon's level is not above the jade's 0 stars. The copy survives for the
  // second try.
  await gainStar();
  expect(stars()).toBe(0);
  // Set on the server's hero and on the client's, since the two are separate objects.
  hero.outfitLevel = heroOf(GUAN).outfitLevel = 1;
  await gainStar();
  expect(stars()).toBe(1);
  expectTheSame();
});

test('locked jades are not taken; jades that were lost while the line was cut are gone after the next login', async () => {
  const [plain] = ofKind(PLAIN);
  await play.tell(new Gem1235Event({ jadePid: plain!.id, lockState: 1 }));
  expect(JadeMeal.instance.all()).not.toContain(mine().getJade(plain!.id));
  // 99 is more than the spare ones there are. It throws before it removes any, so both sides still
  // agree.
  expect(() => makers.jade?.(player, PLAIN, -99)).toThrow();
  expectTheSame();
  // Cuts them out of the server's list without a message, so the client still believes it has
  // them. Only the full list sent at login can correct that.
  jades(player).splice(0, 2);
  await play.login();
  await play.ask(RmList.WAR_TIME);
  expectTheSame();
});
