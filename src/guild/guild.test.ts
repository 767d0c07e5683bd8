/*
 * Drives the guild's client code against the sandbox server, which runs in the same process.
 * `enter` logs an account in and loads its guild, and then the tests send events with `game.tell`
 * and read the result from the data singletons. The game, the server and `CountryData` are shared,
 * so the order counts: the tests of the notice, the page of members and the clock go on with the
 * account that the first test logged in. Where a change has to come from somebody else, a test
 * calls the server's reply functions directly.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { letPass } from '../../sandbox/server/clock';
import type { Session } from '../../sandbox/server/Feature';
import { guildOf, feature as guildServer } from '../../sandbox/server/guild/guild';
import { players } from '../../sandbox/server/Player';
import { TestGame } from '../../sandbox/server/testGame';
import { CountryWarData, WarStage } from '../contest/serverwar/CountryWarData';
import { Common } from '../core/Common';
import { offered } from '../core/features';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { RoleData } from '../heroes/RoleData';
import { waitsAt } from '../mainscreen/dots';
import { ShopExchangeInfoEvent } from '../shop/ShopEvents';
import { LiaoTianGhEvent1 } from '../social/chat/LiaoTianEvents';
import { CountryJxData, hallProgress } from './affairs/CountryJxData';
import { CountryGhGgChangeCommand } from './CountryController';
import { CountryData, type PlayerInfos1, Post } from './CountryData';
import {
  CountryEvent,
  CountryGhChyEvent1,
  CountryGhChyEvent2,
  CountryGhEvent,
  CountryGhGgChangeEvent,
  CountryGhJrEvent,
  CountryGhThEvent,
  Impeachment,
} from './CountryEvents';
import { CountryGgaoPanel } from './hall/CountryGgaoPanel';
import { CountryGhPanel, CountryGhRender } from './members/CountryGhPanel';
import { CountryGhPanel1 } from './members/CountryGhPanel1';
import { act, actions, actionsFor } from './members/memberActions';
import { GUILD_SHOP } from './shop/goods';
import { CountryWorkData, JobState } from './work/CountryWorkData';

let game: TestGame;
const guild = () => CountryData.instance;

beforeAll(async () => {
  game = await TestGame.start();
  // Tests have no use for real scenes, so a change of scene does nothing here.
  vi.spyOn(Common.scene, 'showScene').mockImplementation(() => {});
});
afterAll(() => game.stop());

/**
 * Resolves once the answer to `CountryEvent` has been handled, so a test can read `guild()` right
 * after it.
 */
async function enter(name: string): Promise<void> {
  await game.login(name);
  RoleData.instance.dungeonId = 200;
  await game.tell(new CountryEvent());
  await game.settle();
}

test('a leader gets the guild, its applications and the jobs', async () => {
  await enter('veteran');
  expect(guild()).toMatchObject({ post: Post.leader, addGhBol: false, countrylv: 6 });
  expect(guild().jrghList.length).toBe(8);
  // The account starts with its three jobs in three different states. Job 1 is the running one,
  // and the test of the clock further down lets it end.
  expect([1, 2, 3].map((hall) => CountryWorkData.instance.stateOf(hall as 1))).toEqual([
    JobState.running,
    JobState.done,
    JobState.idle,
  ]);
  expect(CountryJxData.instance.getList()[0]!.id).toBe(5);
});

// The command is run directly, and no `settle` follows. The open panel therefore has to clear the
// mark while `execute` is still running.
test('a new notice stays unread until the player opens it, and one that comes while it is open is read', () => {
  const write = () => new CountryGhGgChangeCommand().execute(new CountryGhGgChangeEvent({ notice: 'x' }));
  write();
  expect(guild().ghggStrBol).toBe(true);
  CountryGgaoPanel.instance.show();
  write();
  expect(guild().ghggStrBol).toBe(false);
  // The panel is a single shared instance. Left open, it would go on marking notices as read, and
  // a later test expects `ghggStrBol` to be true.
  CountryGgaoPanel.instance.close();
});

test('the page of members loads them as soon as the guild is known', async () => {
  // Puts the client back to the moment before the first answer, so the page is created while no
  // guild is known and has to load its members later by itself.
  guild().countryInfo = undefined;
  const page = Common.stage.addChild(new CountryGhPanel());
  page.create();
  await game.tell(new CountryEvent());
  await game.settle();
  expect(page.list.cellsOf(CountryGhRender).length).toBeGreaterThan(5);
  page.detach();
});

test('a job ends by the clock, without a new answer', async () => {
  // Nothing is sent to the server here. Job 1 was running in the first test, and the passing of 51
  // minutes alone has to turn it to done.
  letPass({ minutes: 51 });
  await game.settle();
  expect(CountryWorkData.instance.stateOf(1)).toBe(JobState.done);
});

test('after leaving the guild, no red dot calls the player back', async () => {
  await enter('second');
  const rules = offered('dots').filter(([at]) => at === 'city.siege');
  // Makes sure that the rules for this place are registered. Without them `waitsAt` would be false
  // for want of rules, and the last check would prove nothing.
  expect(rules.length).toBeGreaterThan(3);
  // Leaves an unread notice behind, so that leaving the guild has something to clear.
  dispatch(new CountryGhGgChangeEvent({ notice: 'x' }));
  await game.tell(new CountryGhChyEvent2());
  await game.settle();
  expect(guild()).toMatchObject({ addGhBol: true, ghggString: '', ghggStrBol: false, jrghList: [] });
  expect(guild().ghtime).toBeGreaterThan(0);
  // The player could sign up for the war of the servers, but its door is in the guild's hall.
  RoleData.instance.level = 60;
  Object.assign(CountryWarData.instance, { stage: WarStage.signUp, seqNum: 0 });
  expect(waitsAt('city.siege')).toBe(false);
});

test('a player whose application was accepted finds their guild in the hall', async () => {
  await enter('newcomer');
  // Picks a guild with room and a low level limit. The player is then raised to 20 on the server,
  // above any limit under 10, so the application cannot fail on the level.
  const { idStr: id } = guild().ghList.find(({ member, limitLelve }) => member < 5 && limitLelve < 10)!;
  players.of('newcomer')[0]!.level = 20;
  await game.tell(new CountryGhJrEvent({ id }));
  expect(guild().ghList.find((one) => one.idStr === id)).toMatchObject({ statusType: 1 });
  // The server accepts the application in this minute. The client sends nothing more, so it has to
  // learn of its guild without asking.
  letPass({ minutes: 1 });
  await game.settle();
  expect(guild()).toMatchObject({ addGhBol: false, post: Post.member, ghggStrBol: true });
});

test('each post has its own actions for other members and for itself', () => {
  // Turns the action objects back into their keys in `actions`, comparing by identity, so the
  // lists below are readable. The default `pid` of 7 stands for another member, and passing 1
  // stands for the player.
  const names = (type: Post, pid = 7) =>
    actionsFor({ pid, type } as PlayerInfos1).map(
      (action) => Object.entries(actions).find(([, one]) => one === action)![0],
    );
  const as = (type: Post) => Object.assign(guild(), { countryInfo: { id: 1, type }, addGhBol: false });
  RoleData.instance.pid = 1;
  as(Post.leader);
  // The lists show the limits of the ranks: a plain member cannot be demoted, a deputy cannot be
  // promoted, and an elder in between can be both.
  expect([Post.member, Post.elder, Post.deputy].map((post) => names(post))).toEqual([
    ['handOver', 'dismiss', 'promote'],
    ['handOver', 'dismiss', 'promote', 'demote'],
    ['handOver', 'dismiss', 'demote'],
  ]);
  expect(names(Post.leader, 1)).toEqual(['dissolve']);
  as(Post.deputy);
  // A deputy can do nothing to another deputy, and can demote an elder but not promote one.
  expect([Post.member, Post.elder, Post.deputy, Post.leader].map((post) => names(post))).toEqual([
    ['dismiss', 'promote'],
    ['dismiss', 'demote'],
    [],
    ['impeach'],
  ]);
  as(Post.elder);
  expect([names(Post.member), names(Post.leader), names(Post.elder, 1)]).toEqual([
    [],
    ['impeach'],
    ['leave'],
  ]);
});

test('the lead goes to another member, and each member can join an impeachment once', async () => {
  await enter('veteran');
  // Loads the members again at each call, so the checks see the server's present state and not the
  // list from before the last change.
  const members = async () => {
    await game.tell(new CountryGhEvent({ id: guild().countryInfo!.id! }));
    return guild().membersOf(guild().countryInfo!.id);
  };
  const heir = (await members()).find(({ type }) => type === Post.deputy)!;
  const menu = CountryGhPanel1.instance;
  menu.show(heir);
  expect(menu.list.collection?.source).toContain(actions.dismiss);
  await game.tell(new CountryGhChyEvent1({ pid: heir.pid }));
  await game.settle();
  // The open menu now offers what can be done with a leader.
  expect(menu.list.collection?.source).toEqual([actions.impeach]);
  menu.close();
  // The former leader falls below deputy. The applications go with the post, since the hall shows
  // them from deputy upwards.
  expect(guild().post).toBeLessThan(Post.deputy);
  expect(guild().jrghList).toEqual([]);
  await game.tell(new CountryGhThEvent({ type: Impeachment.begin }));
  const leader = (await members()).find(({ type }) => type === Post.leader)!;
  expect(leader).toMatchObject({ pid: heir.pid, accuse: 1 });
  expect(guild().thTime).toBeGreaterThan(0);
  // The player began this impeachment and so has joined it already. A second try is refused.
  expect(act(actions.impeach, leader)).toBe(false);
  expect(act(actions.leave, leader)).toBe(false);
  expect(guild().membersOf(5001)).toEqual([]);

  // The page would ask about an impeachment that is over each second.
  game.server.next('WAR_GONGHUICHENGYUANXX', () => ({ list: [leader], accuseTime: 1000 }));
  // This load takes the prepared answer. Its `accuseTime` of 1000 is long past, so `thTime` has to
  // become 0 and not 1000.
  await members();
  expect(guild().thTime).toBe(0);
});

test('loading the members tells the player of a new post or a dismissal, and a dismissal closes the guild’s windows', async () => {
  await enter('veteran');
  const player = players.of('veteran')[0]!;
  const home = guildOf(player)!;
  // These are the server's own reply functions. Called in the leader's name, they change the guild
  // on the server, and the player's client notices at its next load of the members.
  const { WAR_GONGHUICHYUANZHWEI: promote, WAR_GONGHUITIREN: dismiss } = guildServer.replies!;
  const look = async () => {
    await game.tell(new CountryGhEvent({ id: home.id }));
    await game.settle();
  };
  const post = guild().post;
  promote!(home.leader, { pid: player.pid, type: 1 }, {} as Session);
  await look();
  expect(guild().post).toBe(post + 1);

  // Pretends that a window is open, so there is something to close, and counts the calls of
  // `hideAll` instead of closing anything.
  const hasModule = vi.spyOn(Common.ui, 'hasModule').mockReturnValue(true);
  const hideAll = vi.spyOn(Common.ui, 'hideAll').mockImplementation(() => {});
  dismiss!(home.leader, { pid: player.pid }, {} as Session);
  await look();
  expect([guild().addGhBol, hideAll.mock.calls.length]).toEqual([true, 1]);
  // `Common.ui` is shared with the tests that follow, so both spies have to go.
  hasModule.mockRestore();
  hideAll.mockRestore();
});

test.each([
  ['writing to the guild', 'veteran6', () => new LiaoTianGhEvent1({ type: 0, id: 0, message: '在吗' })],
  ['buying in its shop', 'veteran3', () => new ShopExchangeInfoEvent(GUILD_SHOP, 3101, 1)],
])('a dismissed player learns of it by %s', async (_, account, act) => {
  // This account leads the guild that the others belong to.
  await enter('veteran2');
  await enter(account);
  const player = players.of(account)[0]!;
  guildServer.replies!.WAR_GONGHUITIREN!(guildOf(player)!.leader, { pid: player.pid }, {} as Session);
  // The dismissal has happened on the server alone. The client still believes it has a guild until
  // its next request is answered.
  expect(guild().addGhBol).toBe(false);
  await game.tell(act());
  await game.settle();
  expect(guild().addGhBol).toBe(true);
});

test('levels above the lowest hall count as progress to the next chest', () => {
  // The lowest hall is at level 2. Medicine stands there with 30, so it has 30. Fish is one level
  // higher with 10, which gives 1000 + 10 = 1010. `have` may therefore pass `need` while `full`
  // stays false.
  Object.assign(guild(), { medicineLv: 2, fishLv: 3, woodLv: 3, medicineExp: 30, fishExp: 10, woodExp: 0 });
  expect(hallProgress(1)).toEqual({ have: 30, need: 1000, full: false });
  expect(hallProgress(2)).toEqual({ have: 1010, need: 1000, full: false });
  Object.assign(guild(), { medicineLv: 5, fishLv: 5, woodLv: 5 });
  expect(hallProgress(2).full).toBe(true);
});
