/*
 * Plays the guild features against one running game server that all tests here share. Requests go
 * through the client's commands, while goods, levels and halls are also read or set directly on
 * the server's objects. State carries over from test to test: the account veteran keeps its guild,
 * jobs and goods, and time moved forward by letPass stays forward. The order of the tests
 * therefore matters, and the weekly mails come last.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { WarType } from '../../../src/battle/WarType';
import { RmList } from '../../../src/core/net/RmList';
import { useTables } from '../../tables/useTables';
import { lineUpOf, saveLineUp } from '../battle/lineups';
import { letPass } from '../clock';
import { count, gain, stackId } from '../goods';
import { OtherPlayer } from '../otherPlayer';
import { type Player, players } from '../Player';
import { TestGame } from '../testGame';
import { guildOf } from './guild';

useTables();

let play: TestGame;
beforeAll(async () => {
  play = await TestGame.start();
});
afterAll(() => play.stop());

/**
 * The answer is a pair: whether the server accepted the request, then its data.
 */
const ask = <T>(name: keyof typeof RmList, payload = {}) => play.ask<T>(RmList[name], payload);
/**
 * Returns the server's own Player, so a test can change it without a request. Requests name no
 * player, so they count for whoever logged in last.
 */
const loginAs = async (name: string): Promise<Player> => {
  await play.login(name);
  return players.of(name)[0]!;
};

/**
 * The list of guilds comes only to a player without a guild; countryInfo and playerWorkMap come
 * only to a member.
 */
interface Main {
  countryListResp?: { countrys: { idStr: string; limitLelve: number; member: number; memberMax: number }[] };
  countryInfo?: { type: number; number: number };
  playerWorkMap?: Record<number, { state: number }>;
}
const main = async () => (await ask<Main>('WAR_COUNTRY_MAIN'))[1];

test('the founder leads the guild and must wait after leaving it, and no two guilds have the same name', async () => {
  const player = await loginAs('founder');
  expect((await main()).countryListResp!.countrys.length).toBeGreaterThan(8);
  expect((await ask('WAR_GONGHUICHUANGJ', { name: '新盟' }))[0]).toBe(false);
  gain(player, '[item:1213:2]');
  // The name belongs to a guild of the neighbours. Names are checked before the price is spent, so
  // this refusal must cost nothing: of two items one pays for the next attempt, and one is left at
  // the end.
  expect((await ask('WAR_GONGHUICHUANGJ', { name: '青龙会' }))[0]).toBe(false);
  expect((await ask('WAR_GONGHUICHUANGJ', { name: '新盟' }))[0]).toBe(true);
  expect((await main()).countryInfo).toMatchObject({ type: 4, number: 1 });
  await ask('WAR_GONGHUIJIESAN');
  const { countrys } = (await main()).countryListResp!;
  // Looks for a guild whose level and size would let the founder in, so that a refusal can only
  // come from the wait after leaving.
  const open = countrys.find(
    ({ limitLelve, member, memberMax }) => limitLelve <= player.level && member < memberMax,
  );
  if (open) expect((await ask('WAR_GONGHUIJIARU', { id: open.idStr }))[0]).toBe(false);
  expect(count(player, 'item', 1213)).toBe(1);
});

test('a guild always has a leader, whoever leaves, and no newcomer takes its members away', async () => {
  const founder = await OtherPlayer.join(play, 'veteran8');
  const friend = await OtherPlayer.join(play, 'friend');
  const { id } = guildOf(founder.player)!;
  friend.player.level = 60;
  await friend.value('WAR_GONGHUIJIARU', { id });
  await founder.value('WAR_GONGHUIJIARUTONGUO', { pid: friend.player.pid, type: 1 });
  const members = async () =>
    (await friend.value<{ list: { pid: number; type: number }[] }>('WAR_GONGHUICHENGYUANXX', { id })).list;
  // Leaders can't demote themselves: going from post 4 to 3, the higher of the two is still 4,
  // which is not below their own post.
  const demoted = { pid: founder.player.pid, type: -1 };
  expect((await founder.ask('WAR_GONGHUICHYUANZHWEI', demoted))[0]).toBe(false);
  // Members are sorted by post, then honour, so this is the lowest of the others. A leader can't
  // simply leave, hence the handover first.
  const successor = (await members()).filter(({ pid }) => pid !== friend.player.pid).at(-1)!;
  await founder.value('WAR_GONGHUIZHYHZH', { pid: successor.pid });
  await founder.value('WAR_GONGHUITUICHU');
  const left = await members();
  expect(left[0]).toMatchObject({ pid: successor.pid, type: 4 });

  // The new leader is no veteran, so this player founds another guild and gathers neighbours for
  // it. Those who share a guild with the friend, a real player, must stay.
  await OtherPlayer.join(play, 'veteran9');
  // The founder asks because they now have no guild and so get the list.
  expect((await founder.value<Main>('WAR_COUNTRY_MAIN')).countryListResp!.countrys.length).toBeGreaterThan(
    10,
  );
  expect(await members()).toHaveLength(left.length);
});

test('however many veterans come, each has company in their guild', () => {
  const guilds = Array.from({ length: 20 }, (_, i) => {
    const [player] = players.of(`veteran${100 + i}`);
    play.server.develop(player!);
    return guildOf(player!)!;
  });
  // Collects the guilds that break the rule, so a failure shows them. Veterans fill an existing
  // veteran's guild first, and a new one brings its own crew.
  expect(guilds.filter(({ members, most }) => members.size === 1 || members.size > most)).toEqual([]);
});

test('gifts raise a hall for all members, and bring contribution', async () => {
  const player = await loginAs('veteran');
  const hall = guildOf(player)!.halls[0]!;
  // Experience drops when a hall gains a level, so both go into one number: level 2 with 150
  // counts as 20150.
  const [before, devote] = [hall.exp + 10_000 * hall.lv, count(player, 'devote')];
  expect(
    (
      await ask('WAR_COUNTRY_JUANXIAN', {
        itemMap: { [stackId('item', 1201)]: 5, [stackId('item', 1202)]: 1 },
      })
    )[0],
  ).toBe(true);
  expect(hall.exp + 10_000 * hall.lv).toBeGreaterThan(before);
  // Five gifts worth 10 and one worth 25 make 75, and the giver gets twice that in contribution.
  expect(count(player, 'devote')).toBe(devote + 150);
  expect((await ask('WAR_COUNTRY_JUANXIAN', { itemMap: { [stackId('item', 1201)]: 99 } }))[0]).toBe(false);
});

test('a job that ends while the player is away is paid in full, one that is stopped brings nothing', async () => {
  const player = await loginAs('veteran');
  const states = async () => Object.values((await main()).playerWorkMap ?? {}).map(({ state }) => state);
  // The veteran starts with a job in hall 1 that has 50 minutes left and one in hall 2 that ended
  // a minute ago.
  expect(await states()).toEqual([1, 2]);
  expect((await ask<string>('WAR_COUNTRY_WORKREWARD', { workType: 2, param: 4 }))[1]).toContain('[item:');
  expect((await ask('WAR_COUNTRY_WORKREWARD', { workType: 2, param: 4 }))[0]).toBe(false);
  // Stopping this job also leaves none running, so the next one costs only energy.
  expect((await ask<string>('WAR_COUNTRY_WORKREWARD', { workType: 1, param: 2 }))[1]).toBe('');
  await ask('WAR_COUNTRY_WORK', { workType: 3, param: 9 });
  letPass({ minutes: 30 });
  // Counted just before the reward is collected, so the difference is the reward alone.
  const wood = count(player, 'item', 1209);
  await ask('WAR_COUNTRY_WORKREWARD', { workType: 3, param: 9 });
  expect(count(player, 'item', 1209)).toBe(wood + 10);
});

test('in the trial wounds last on both sides, and the chest of a beaten boss opens once', async () => {
  const player = await loginAs('veteran');
  type Trial = {
    playerBossMap: Record<number, { hp: number; status: number }>;
    bossMap: Record<number, { hp: number }>;
  };
  const trial = async () => (await ask<Trial>('WAR_5533'))[1];
  const { playerBossMap } = await trial();
  const [id] = Object.entries(playerBossMap).find(([, { status }]) => status === 1)!;
  expect((await ask('WAR_5531', { id: Number(id) }))[0]).toBe(true);
  expect((await ask('WAR_5531', { id: Number(id) }))[0]).toBe(false);

  saveLineUp(player, WarType.TYPE115, lineUpOf(player, WarType.TYPE1));
  const [, { heroInfo }] = await ask<{ heroInfo: Record<number, { hp: number }> }>('WAR_5536');
  const revive = (hero: string, type: number) => ask('WAR_5537', { heroPid: Number(hero), type });
  const dead = Object.keys(heroInfo).filter((hero) => heroInfo[hero as never]!.hp === 0);
  // The elements are evaluated in order, so the second revival of type 2 is asked only after the
  // first has succeeded. The hero refused here is then revived with type 1.
  expect([dead.length, (await revive(dead[0]!, 2))[0], (await revive(dead[1]!, 2))[0]]).toEqual([
    2,
    true,
    false,
  ]);
  expect((await revive(dead[1]!, 1))[0]).toBe(true);
  const [, [revivals]] = await ask<{ buyNum: number }[]>('WAR_WANJIANUMCHAX', { types: [109] });
  expect(revivals?.buyNum).toBe(2);
  const before = (await trial()).bossMap[10]!.hp;
  // Read before the fight, so that the 150 at the end covers everything the fight brings.
  const devote = count(player, 'devote');
  expect((await ask('WAR_5532', { id: 10 }))[0]).toBe(true);
  const { hp } = (await trial()).bossMap[10]!;
  expect([hp > 0, hp < before]).toEqual([true, true]);
  // The fight is paid even if the boss still stands.
  await ask('WAR_ZHANBAOEND');
  expect(count(player, 'devote')).toBe(devote + 150);
});

test.each([
  ['honour is paid', 'veteran', 262],
  ['an unopened chest of the trial comes', 'veteran3', 263],
])('at the end of a week %s by mail', async (_, account, template) => {
  const player = await loginAs(account);
  const mails = async () =>
    (await ask<{ emailTempletId: number }[]>('WAR_EMAIL'))[1].filter(
      ({ emailTempletId }) => emailTempletId === template,
    );
  // Honour is paid only to players in a guild, so without one the first case would test nothing.
  expect(guildOf(player)).toBeDefined();
  expect(await mails()).toEqual([]);
  // Seven days cross exactly one Monday from any starting day, hence exactly one mail.
  letPass({ days: 7 });
  expect((await mails()).length).toBe(1);
});
