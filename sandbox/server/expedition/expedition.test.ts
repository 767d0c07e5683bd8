/*
 * Plays the expedition features through client requests against one running game. The tests share
 * that game, its clock and the player "veteran", so they build on each other in order: time only
 * moves forward, and posts, items and heroes stay as the test before left them. Further players
 * join where a test needs rivals, guests or victims. The season test takes all posts away from the
 * player, so tests that need posts have to come before it.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WarType } from '../../../src/battle/WarType';
import { RmList } from '../../../src/core/net/RmList';
import { MINUTE } from '../../../src/core/time/units';
import { findRow, readRows } from '../../tables/pack';
import { useTables } from '../../tables/useTables';
import { activity } from '../activities';
import { saveLineUp } from '../battle/lineups';
import { letPass, now } from '../clock';
import { command } from '../console';
import { count, gain } from '../goods';
import { heroes } from '../heroes/roster';
import { OtherPlayer } from '../otherPlayer';
import { type Player, players } from '../Player';
import { ranking } from '../rankings';
import { TestGame } from '../testGame';

useTables();

let play: TestGame;
let player: Player;
beforeAll(async () => {
  play = await TestGame.start();
  await play.login('veteran');
  player = players.of('veteran')[0]!;
  const team = heroes(player).slice(0, 5);
  const lineUp = Object.fromEntries(team.map(({ id }, i) => [i + 1, id]));
  // Later tests fight without choosing a team first: type 8 is used for the siege in the season
  // test, and type 29 for the battle at sea.
  for (const type of [WarType.TYPE8, WarType.TYPE14, WarType.TYPE29]) saveLineUp(player, type, lineUp);
});
afterAll(() => play.stop());

/**
 * Gives the pair of success flag and data, so a test can expect a refusal by looking at the first
 * element.
 */
const ask = <T>(name: keyof typeof RmList, payload = {}) => play.ask<T>(RmList[name], payload);

interface Island {
  islandId: number;
  taskType: number;
  percentage: number;
  oldPercentage: number;
  heroPids: number[];
  inPid: number[];
  award?: string;
}
/**
 * The map is keyed by the point on the sea, which is what requests send. The `islandId` inside an
 * entry leads to its row in the table.
 */
interface Sea {
  islandEntityMap: Record<number, Island>;
  curPro: number;
  pro: number;
}

test("posts pay each hour, and a player who gives one up can't return at once", async () => {
  interface Officer {
    officialId: number;
    rolePid: number;
    fighting: number;
  }
  const own = async () => (await play.value<{ officers: Officer[] }>('WAR_YTTXCHAXCITYS')).officers;
  // Five posts in open cities and the one in the village that a veteran starts with.
  expect(await own()).toHaveLength(6);
  // Shared posts are listed before villages, so this is a post that others could take as well.
  const officialId = (await own())[0]!.officialId;
  await play.value('WAR_YTTXENTQEH', { officialId });
  expect(await own()).toHaveLength(5);
  // Giving up a post notes the time for its city, and attacks there are refused until the pause is
  // over.
  expect((await ask('WAR_YTTXZHLINGGZH', { officialId }))[0]).toBe(false);
  letPass({ hours: 1 });
  const before = count(player, 'renown');
  expect((await play.value<{ rewards: string }>('WAR_YTTXLINGQRW')).rewards).toContain('renown');
  expect(count(player, 'renown')).toBeGreaterThan(before);
});

test('a newcomer takes no post from others; of two players who storm one the first gets it', async () => {
  interface Officer {
    officialId: number;
    rolePid: number;
    fighting: number;
  }
  const posts = async (one: Pick<TestGame, 'value'>) =>
    (await one.value<{ officers: Officer[] }>('WAR_YTTXCHAXCITYS')).officers;
  const before = (await posts(play)).map(({ officialId }) => officialId);
  // Both rivals get a veteran's start, which hands out posts too, but passes over those held by
  // somebody who has logged in. The player's list must therefore stay the same.
  const rivals = [await OtherPlayer.join(play, 'veteran1'), await OtherPlayer.join(play, 'veteran2')];
  expect((await posts(play)).map(({ officialId }) => officialId)).toEqual(before);

  // A post is safe for 30 minutes after it changes hands, so one minute more rules out that
  // refusal.
  letPass({ minutes: 31 });
  // A post with power above zero has a team. The rivals were told so when they joined, and an
  // attack is refused if what they were told no longer holds.
  const officialId = (await posts(play)).find(({ fighting }) => fighting > 0)!.officialId;
  // A single hero replaces the team, so that five can beat it. The post must not be left empty, or
  // it would no longer match what the rivals know and there would be no battle.
  saveLineUp(player, WarType.TYPE10, { 1: heroes(player).at(-1)!.heroId }, officialId);
  for (const rival of rivals) {
    const army = Object.fromEntries(
      heroes(rival.player)
        .slice(0, 5)
        .map(({ heroId }, i) => [i + 1, heroId]),
    );
    // An attacking team is saved for one post, named by `num`, and the attack looks it up there.
    await rival.value('FORMATION_ON', { type: WarType.TYPE9, num: officialId, army });
  }
  const [first, second] = rivals;
  await first!.value('WAR_YTTXZHLINGGZH', { officialId });
  // The first rival owns the post before watching the battle, which makes it safe at once. The
  // second is refused with 2810 although the first battle is still on screen.
  expect(await second!.ask('WAR_YTTXZHLINGGZH', { officialId })).toEqual([false, { errorCode: 2810 }]);
  expect((await posts(first!)).map((post) => post.officialId)).toContain(officialId);
});

test('a player who looks on while a neighbour takes a post sees the new team there at once', async () => {
  const victim = await OtherPlayer.join(play, 'veteran7');
  interface City {
    cityId: number;
    officers: { officialId: number; fighting: number }[];
  }
  const { officers } = await victim.value<City>('WAR_YTTXCHAXCITYS');
  const post = officers[0]!.officialId;
  // Looking at the city matters: if its lord stays the same, only players who view it are told
  // about changed officers.
  await victim.value('WAR_YTTXCHXGZH', { cityId: findRow('city_official', { id: post })?.city_id });
  // Raids the player once for each of their posts, so that all are lost.
  for (const _ of officers) command(victim.player, 'raid');
  await victim.value('WAR_TIME');
  const cities = victim.told<{ cityVo: City }>(2801).map(({ cityVo }) => cityVo.officers);
  // A new lord is announced with the whole city in 2801, any other change with just the officers
  // in 2811. Which one comes depends on the post, so both are gathered.
  const told = [...cities, ...victim.told<City['officers']>(2811)].flat();
  // The team has to be saved before the city is told. In the other order the new officer would
  // show a power of 0.
  expect(told.filter(({ officialId }) => officialId === post).pop()?.fighting).toBeGreaterThan(0);
});

test('heroes go to an island, explore it as far as they can, and bring home what is there', async () => {
  const { islandEntityMap, curPro } = await play.value<Sea>('WAR_YUANZHHAIYUCHAX');
  // Picks an island that nobody has begun to explore, so that the steps below start from nothing.
  const [pointId] = Object.entries(islandEntityMap)
    .filter(([, { taskType, percentage }]) => taskType === 0 && percentage === 0)
    .map(([id]) => Number(id));
  expect(pointId).toBeGreaterThan(0);
  const need = Number(
    readRows('expedition_island').find(({ id }) => Number(id) === islandEntityMap[pointId!]!.islandId)
      ?.hero_num,
  );
  // Heroes who are already on an island can't be sent to another, so they are left out.
  const busy = Object.values(islandEntityMap).flatMap(({ heroPids }) => heroPids);
  const free = heroes(player)
    .map(({ id }) => id)
    .filter((id) => !busy.includes(id));
  // Exploring is refused while no heroes are on the island.
  expect((await ask('WAR_YUANZHHAIYPAIQ', { pointId }))[0]).toBe(false);
  let island = await play.value<Island>('WAR_YUANZHHAIYPAIQHEROTRUE', {
    pointId,
    heroPids: free.slice(0, need),
  });
  expect(island.oldPercentage).toBeGreaterThan(20);
  // Each round starts an exploration, checks that it can't be finished at once, lets five hours
  // pass and finishes it. Type 1 means that the island is fully explored and its award waits.
  while (island.taskType !== 1) {
    // The crew may have come home after the last round, and then has to be sent again.
    if (island.heroPids.length === 0)
      await play.value('WAR_YUANZHHAIYPAIQHEROTRUE', { pointId, heroPids: free.slice(0, need) });
    expect(await play.value('WAR_YUANZHHAIYPAIQ', { pointId })).toMatchObject({ taskType: 3 });
    expect((await ask('WAR_YUANZHHAIYEWANCH', { pointId }))[0]).toBe(false);
    letPass({ hours: 5 });
    island = await play.value<Island>('WAR_YUANZHHAIYEWANCH', { pointId });
  }
  expect((await play.value<Island>('WAR_YUANZHHAIYRW', { pointId })).award).toMatch(/^\[/);
  expect((await ask('WAR_YUANZHHAIYRW', { pointId }))[0]).toBe(false);
  expect((await play.value<Sea>('WAR_YUANZHHAIYUCHAX')).curPro).toBe(curPro + 1);
});

test('a neighbour comes to the shared island that the player has woken, and leaves when nothing happens', async () => {
  const crewAfter = async (minutes: number) => {
    letPass({ minutes });
    const { islandEntityMap } = await play.value<Sea>('WAR_YUANZHHAIYUCHAX');
    return Object.values(islandEntityMap).find(({ taskType }) => taskType === 6)?.inPid.length;
  };
  await play.value('WAR_YUANZHDAOYJH');
  // The two waits add up: one minute after waking the island there are two aboard, and after five
  // minutes in all only the player is left.
  expect([await crewAfter(1), await crewAfter(4)]).toEqual([2, 1]);
});

test('only as many heroes go to a smaller battle at sea as it has places', async () => {
  const team = () => play.value<{ army: object }>('FORMATION_INFO', { type: WarType.TYPE29, num: 4 });
  // Five heroes were saved for this type at the start, but the battle asked for here takes four.
  expect(Object.keys((await team()).army)).toHaveLength(4);
});

test('in the woods the player moves from square to square, for energy that comes back with time', async () => {
  interface Board {
    location: number;
    energy: number;
    level: number;
    progressInfo: Record<number, number>;
    mapInfo: Record<number, { eventType: number }>;
  }
  const before = await play.value<Board>('WAR_MAOXIAN');
  expect((await ask('WAR_MAOXIANTANSU', { gridId: 32 }))[0]).toBe(false);
  // Takes a neighbouring square that has not been visited, as the progress check below needs one
  // that starts at 0.
  const target = [1, 3].find((id) => (before.progressInfo[id] ?? 0) === 0)!;
  expect(await play.value('WAR_MAOXIANTANSU', { gridId: target })).toEqual({ location: target });
  const after = await play.value<Board>('WAR_MAOXIAN');
  const isSpring = before.mapInfo[target]?.eventType === 6;
  // A step costs 5 energy and a spring gives 15. From 50 the player ends at 45, or at 60 on a
  // spring.
  expect(after.energy).toBe(before.energy - 5 + (isSpring ? 15 : 0));
  expect(after.progressInfo[target]).toBeGreaterThan(1);
  letPass({ minutes: 5 });
  expect((await play.value<Board>('WAR_MAOXIAN')).energy).toBe(after.energy + 1);
});

test('a mine is found, dug for ten minutes and paid once', async () => {
  const found = await play.value<number>('WAR_YEWAIKANTAN');
  await play.value('WAR_YEWAIPICK', { type: 0 });
  expect((await ask('WAR_YEWAIKANTAN'))[0]).toBe(false);
  // The find has moved into the mine being dug, and no reward shows until the time is up.
  expect(await play.value('WAR_YEWAI')).toMatchObject({ type: found, findDiggings: 0, reward: '' });
  expect((await ask('WAR_YEWAILINGQU'))[0]).toBe(false);
  letPass({ minutes: 11 });
  expect((await play.value<{ reward: string }>('WAR_YEWAI')).reward).toMatch(/^\[/);
  await play.value('WAR_YEWAILINGQU');
  expect((await ask('WAR_YEWAILINGQU'))[0]).toBe(false);
});

test('a found mine can be dug even if a deeper layer has opened since; others can plunder it three times in all', async () => {
  const digger = await OtherPlayer.join(play, 'digger');
  digger.player.level = 44;
  // Fixes only the next random number, so that the find is the same in each run. Later calls are
  // random again.
  vi.spyOn(Math, 'random').mockReturnValueOnce(0);
  const type = await digger.value<number>('WAR_YEWAIKANTAN');
  // Level 45 opens the second layer between finding the mine and digging it. The mine must keep
  // the type it was found with.
  digger.player.level = 45;
  await digger.value('WAR_YEWAIPICK', { type: 0 });
  expect(await digger.value('WAR_YEWAI')).toMatchObject({ type, currentLayer: 2 });

  const robbers = [await OtherPlayer.join(play, 'robber1'), await OtherPlayer.join(play, 'robber2')];
  for (const robber of robbers) {
    await robber.value('WAR_YEWAIUPDATE');
    const [mines] = robber.told<{ roleBaseInfoDto: { pid: number } }[]>(6008);
    expect(mines!.map(({ roleBaseInfoDto }) => roleBaseInfoDto.pid)).toContain(digger.player.pid);
  }
  digger.told(6006);
  const codes = [];
  // Each robber comes twice, which makes four attempts on a mine that allows three. The limit
  // belongs to the mine, not to the robber.
  for (const robber of [...robbers, ...robbers]) {
    const [ok, data] = await robber.ask<{ errorCode?: number }>('WAR_YEWAILUEDU', { pid: digger.player.pid });
    // Stores true for a success and the error code for a refusal, so one list shows the order of
    // both.
    codes.push(ok || data.errorCode);
  }
  expect(codes).toEqual([true, true, true, 3009]);
  // 10 is the red dot of the log.
  expect(digger.told<number[]>(6006)).toContainEqual([10]);
});

test('the die leads round the ring, and each square can be used once', async () => {
  // Item 11901 is the die that shows one, so each throw below moves exactly one square.
  gain(player, '[item:11901:100];[item:12001:9];[item:12002:9]');
  const at = async () => play.value<{ pos: number; posStatus: number; goNum: number }>('DESTINY_INFO');
  const { pos } = await at();
  for (let i = 0; i < 12; i++) {
    await play.value('DESTINY_SELECT', { stepNum: 11901 });
    const now = await at();
    // A veteran starts on square 92, so twelve steps also cross the end of the ring: the eighth
    // reaches 100, the ninth 1 and the last 4.
    expect(now.pos).toBe(((pos + i) % 100) + 1);
    if (now.posStatus === 0) await play.value('DESTINY_RESULT');
    // Holds in both cases: the square was empty from the start, or the line above has just used
    // it.
    expect((await ask('DESTINY_RESULT'))[0]).toBe(false);
  }
  // The twelve throws with items count towards the box. Box 1 is already taken in a veteran's
  // start.
  await play.value('DESTINY_DRAW', { id: 2 });
  expect((await ask('DESTINY_DRAW', { id: 2 }))[0]).toBe(false);
});

test('hired troops stand beside heroes, and come back when they are taken out of the team', async () => {
  const [post] = (await play.value<{ officers: { officialId: number }[] }>('WAR_YTTXCHAXCITYS')).officers;
  const num = post!.officialId;
  const npcId = 27001;
  const { heroId } = heroes(player).at(-1)!;
  const gold = count(player, 'gold');
  await play.value('WAR_YTTXSHOPNPC', { npcId, num: 1 });
  expect(count(player, 'gold')).toBe(gold - 20);
  const save = (npcArmy: object, army: object = { 1: heroId }) =>
    ask('FORMATION_ON', { type: WarType.TYPE10, num, army, npcArmy });
  // Troops can also hold a post without heroes.
  expect((await save({ 2: npcId }, {}))[0]).toBe(true);
  // Five are more than the player owns, even with the one that returns from the old team. The
  // refusal comes before anything is changed, so the next save still finds the earlier stock and
  // team.
  expect((await save({ 2: npcId, 3: npcId, 4: npcId, 5: npcId, 6: npcId }))[0]).toBe(false);
  expect((await save({ 2: npcId }))[0]).toBe(true);
  expect(await play.value('FORMATION_INFO', { type: WarType.TYPE10, num })).toMatchObject({
    npcArmy: { 2: npcId },
    army: { 1: heroId },
  });
  // Saving without troops puts the old one back into the stock.
  expect((await save({}))[0]).toBe(true);
});

test('a season of the realm is paid by renown, and the next one follows', async () => {
  const ends = () => activity(player, 282)?.endTime ?? 0;
  const end = ends();
  // The end is in seconds and the clock in milliseconds. With two hours left this passes 120 - 1 =
  // 119 minutes and stops one minute before the season ends.
  letPass({ minutes: (end * 1000 - now()) / 60_000 - 1 });
  const { rank } = ranking('realm', player).own;
  // The last village, because a veteran already owns the first one and a siege of an owned village
  // is refused.
  const village = readRows('city_main')
    .filter(({ city_type }) => city_type === '1')
    .at(-1);
  // The battle is decided now, but its renown counts in the ranking only once the player has
  // watched it.
  await play.value('WAR_YTTXJHUOCHCH', { cityId: village?.id });
  // Renown that did not come from the realm does not count.
  gain(player, '[renown:0:900000]');
  letPass({ minutes: 1 });
  // The new season ends 14 days after the old one, here in seconds.
  expect(ends() - end).toBe(14 * 24 * 3600);
  expect((await play.value<{ officers: object[] }>('WAR_YTTXCHAXCITYS')).officers).toEqual([]);
  const mails = await play.value<{ params: string }[]>('WAR_EMAIL');
  // The rank in the mail is the one read before the siege and the gift of renown, so neither has
  // moved it.
  expect(mails.map(({ params }) => params)).toContain(`一统天下#${rank}`);
  // The player is still watching a siege of the last season.
  await play.value('WAR_ZHANBAOEND');
  // Rank 0 means no place at all. The new season started from zero, and the siege watched late
  // adds nothing to it.
  expect(ranking('realm', player).own.rank).toBe(0);
  // The packs of the season are sold as long as it lasts.
  letPass({ days: 4 });
  await play.value('ACTIVITTY_PAY', { shopId: 283, goodsId: 28302 });
});

test('the island of a neighbour sets sail soon after an invited player has joined, and brings them their share', async () => {
  const guest = await OtherPlayer.join(play, 'veteran5');
  letPass({ minutes: 1 });
  await guest.value('WAR_TIME');
  // The invitation names the island by its `inPid`, and the guest sends this back to join.
  const { inPid } = guest.told<{ inPid: number }>(6313).at(-1)!;
  await guest.value('WAR_HAIYUYAOQJIARU', { inPid });
  letPass({ minutes: 1 });
  const { islandEndTime } = await guest.value<{ islandEndTime: number }>('WAR_YUANZHHAIYUCHAX');
  expect(islandEndTime).toBeGreaterThan(now());
  // Turns the milliseconds left into minutes and adds one to get past the end: 1,800,000 ms become
  // 31 minutes.
  letPass({ minutes: (islandEndTime - now()) / MINUTE + 1 });
  const mails = await guest.value<{ emailTempletId: number }[]>('WAR_EMAIL');
  expect(mails.map(({ emailTempletId }) => emailTempletId)).toContain(282);
  // An end time of 0 shows that the guest is no longer at sea and could join another island.
  expect(await guest.value('WAR_YUANZHHAIYUCHAX')).toMatchObject({ islandEndTime: 0 });
});
