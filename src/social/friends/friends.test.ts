/*
 * Plays through friendships, applications and gifts against the sandbox server, and checks what
 * the commands leave in `FriendData` and the red dots. One game is started for all tests, and each
 * test that needs the server logs in with the account it wants. Events sent with `game.tell` pass
 * through the client's commands, while `value` and `ask` talk to the server directly and leave the
 * client's lists as they were. Where a command sends a second request by itself, the test has to
 * wait for that one too.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { letPass } from '../../../sandbox/server/clock';
import { command } from '../../../sandbox/server/console';
import { OtherPlayer } from '../../../sandbox/server/otherPlayer';
import { players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { tap } from '../../../test/tap';
import { Common } from '../../core/Common';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { FunVo } from '../../core/tables/FunVo';
import { serverNow } from '../../core/time/serverNow';
import { HOUR } from '../../core/time/units';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { SingleRoleData } from '../profile/SingleRoleData';
import { SingleRoleModule } from '../profile/SingleRoleModule';
import { FriendData, type FriendVo, lastSeen } from './FriendData';
import {
  FriendApplyEvent,
  FriendApplyInfoEvent,
  FriendChaXEvent,
  FriendDelEvent,
  FriendEvent,
  FriendFindEvent,
  FriendIntroEvent,
  FriendLingQEvent,
  FriendLingQEvent1,
  FriendOperateEvent,
  FriendSongLEvent,
  FriendSongLEvent1,
  Reply,
} from './FriendEvents';

useTables();
const friends = () => FriendData.instance;
let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
});
afterAll(() => game.stop());
// The commands report their results through `ErrorCode`, so both methods are silenced before each
// test. Restoring the mocks afterwards also undoes spies made inside a test, such as the one on
// `Common.service.request`, which would otherwise cut later tests off from the server.
beforeEach(() => {
  vi.spyOn(ErrorCode, 'addCode').mockImplementation(() => {});
  vi.spyOn(ErrorCode, 'addLanguage').mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

test('a player is found, becomes a friend, exchanges gifts and is removed', async () => {
  await game.login('newcomer');
  await game.tell(new FriendFindEvent({ roleName: '云' }));
  const other = friends().introList[0]!;
  await game.tell(new FriendApplyEvent([other]));
  expect(friends().appList.has(other.pid)).toBe(true);

  await game.tell(new FriendEvent());
  expect(friends().list.map(({ nickname }) => nickname)).toEqual([other.nickname]);
  // Nothing here asks for the profile. Loading the friends does so for each listed player except
  // the player's own pid.
  expect(SingleRoleData.instance.getsingle(other.pid).nickName).toBe(other.nickname);

  expect(friends().getZengs()).toBe(true);
  await game.tell(new FriendSongLEvent1());
  // The answer to a gift for all names nobody, so its command sends a `FriendChaXEvent` whose
  // answer fills the gift sets. Awaiting one more request lets that answer arrive first.
  await game.ask(RmList.WAR_TIME);
  expect([friends().getZengs(), friends().getLingq1()]).toEqual([false, true]);
  await game.tell(new FriendLingQEvent({ id: other.pid }));
  expect([friends().getLingq(), friends().getLingq2()]).toEqual([1, false]);

  await game.tell(new FriendDelEvent({ pidArr: [other.pid] }));
  expect(friends().list).toEqual([]);
});

test('after a refusal, the button on a player’s card can ask again', async () => {
  await game.login('newcomer');
  await game.tell(new FriendFindEvent({ roleName: '云' }));
  vi.spyOn(FunVo, 'isOpen').mockReturnValue(true);
  SingleRoleData.instance.pid = friends().introList[0]!.pid;
  const card = SingleRoleModule.instance;
  card.show();
  // Everything that the card draws has loaded.
  await game.settle(4);
  // The second pass is the real check: it fails if the first refusal leaves the button or the
  // command blocked. Each failure is set up before the tap, and `settle` lets the earlier answer
  // arrive before the next round.
  for (const _ of [1, 2]) {
    await game.settle(1);
    game.server.fail('FRIEND_APPLY', 1352);
    tap(card.btn1);
    expect(Common.service.isWaiting(RmList.FRIEND_APPLY)).toBe(true);
  }
  card.close();
});

test('online friends come first, and only a limited number of gifts is received a day', async () => {
  await game.login('veteran7');
  await game.tell(new FriendEvent());
  const { list } = friends();
  // If nobody were away, the index would be -1, `slice(-1)` would hold only the last friend, who
  // is online, and the next check would fail instead of passing on an empty list.
  const away = list.findIndex(({ isOnline }) => !isOnline);
  expect(list.slice(away).every(({ isOnline }) => !isOnline)).toBe(true);
  expect(list.at(-1)!.offlineTime).toBeGreaterThan(list[away]!.offlineTime);

  await game.tell(new FriendSongLEvent1());
  await game.tell(new FriendLingQEvent1());
  await game.tell(new FriendChaXEvent());
  expect(friends().getLingq()).toBe(20);
  // `getLingq2` is also true while this dot is set. Without the dot, it shows the limit alone:
  // gifts still wait, but 20 have been received.
  HongDianData.instance.delHongdian(RedDot.friendGifts);
  expect([friends().getLingq1(), friends().getLingq2()]).toEqual([true, false]);
});

test('an application stays until the server accepts the answer', async () => {
  await game.login('veteran8');
  await game.tell(new FriendApplyInfoEvent());
  const [first, ...others] = friends().applyList;
  expect(HongDianData.instance.getState(RedDot.friendRequests)).toBe(true);
  // There is not enough room among the friends for all of them.
  await game.tell(new FriendOperateEvent(friends().applyList, Reply.accept));
  // The whole group was refused, so nobody was taken off the list, not even those for whom there
  // was room.
  expect(friends().applyList).toHaveLength(others.length + 1);
  await game.tell(new FriendOperateEvent([first!], Reply.accept));
  expect(friends().applyList.map(({ pid }) => pid)).toEqual(others.map(({ pid }) => pid));
  // As many as there is room for: the player had 40 friends before.
  await game.tell(new FriendEvent());
  const some = friends().withRoom(others);
  // The 40 earlier friends and the one just accepted make 41, and the limit is 50, so 9 fit. After
  // those are accepted, `withRoom` returns an empty list.
  expect(some).toHaveLength(9);
  await game.tell(new FriendOperateEvent(some, Reply.accept));
  expect(friends().withRoom(others)).toEqual([]);
  // Refusing players who no longer ask fails, and the list is loaded again.
  const asked = friends().applyList;
  // Refuses them on the server without the command, so the client still lists them. The same
  // refusal sent as an event then fails, and `settle` waits for the reload that follows.
  await game.value('FRIEND_OPERATE', { type: Reply.refuse, pidArr: asked.map(({ pid }) => pid) });
  await game.tell(new FriendOperateEvent(asked, Reply.refuse));
  await game.settle();
  expect(friends().applyList).toEqual([]);
  expect(HongDianData.instance.getState(RedDot.friendRequests)).toBe(false);
});

test('offlineTime may be a moment or a duration, and both show the same time away', () => {
  const hours = (n: number) => 3_600_000 * n;
  const left = serverNow() - hours(30);
  let answer: object[] = [];
  // Answers at once, inside the call, so the lists can be checked right after `dispatch` without
  // waiting.
  vi.spyOn(Common.service, 'request').mockImplementation(({ callback, thisObj }) => {
    callback?.call(thisObj, true, answer, undefined as never);
  });
  const seen = (players: readonly FriendVo[]) =>
    players.map((one) => `${one.nickname} ${lastSeen(one).text}`);

  answer = [
    { pid: 4, nickname: '无' },
    { pid: 5, nickname: '久', offlineTime: left },
    { pid: 7, nickname: '在', isOnline: true },
  ];
  dispatch(new FriendEvent());
  // 30 hours are 1.25 days, rounded up to 2. A missing `offlineTime` counts as 0, a moment far
  // more than 7 days ago, so that player comes last.
  expect(seen(friends().list)).toEqual(['在 在线', '久 2天前', '无 很久以前']);

  answer = [
    { pid: 5, nickname: '久', offlineTime: left },
    { pid: 6, nickname: '近', roleBaseInfoDto: { offlineTime: hours(2) } },
  ];
  dispatch(new FriendIntroEvent());
  // Here both forms are accepted. `left` is above 10,000 days in ms and is taken as a moment,
  // while two hours are far below and stay a duration. The values in `roleBaseInfoDto` are used
  // like those of the entry itself.
  expect(seen(friends().introList)).toEqual(['久 2天前', '近 2小时前']);
});

// Times are rounded up, and each limit belongs to the next unit: 59 seconds give 1 minute, exactly
// one hour gives 1 hour, and one second less than a day gives 24 hours. Negative times count as 0,
// and exactly 7 days is already long ago.
test.each([
  [true, 0, '在线'],
  [false, -90_000, '0分钟前'],
  [false, 0, '0分钟前'],
  [false, 59_000, '1分钟前'],
  [false, 3_600_000, '1小时前'],
  [false, 86_399_000, '24小时前'],
  [false, 604_800_000, '很久以前'],
])('lastSeen: online %s, away for %i ms', (isOnline, offlineTime, text) => {
  expect(lastSeen({ isOnline, offlineTime }).text).toBe(text);
});

test('after midnight, gifts can be sent again without a new login', async () => {
  await game.enter('veteran');
  // Picks a friend whose gift isn't waiting yet, so that finding the pid in `arrNum` later proves
  // that a new gift came.
  const { pid: id } = friends().list.find(({ pid }) => !friends().arrNum.has(pid))!;
  await game.tell(new FriendSongLEvent({ id }));
  await game.settle();
  // In the sandbox, a gift in return comes at once.
  expect(friends().arrNum).toContain(id);
  await game.tell(new FriendSongLEvent1());
  await game.settle();
  expect(friends().getZengs()).toBe(false);
  await game.nextDay();
  expect(friends().getZengs()).toBe(true);
});

test('a removed friend can send no more gifts, and the list shows when a friend left', async () => {
  const other = await OtherPlayer.join(game, 'old friend');
  await game.login('newcomer');
  const { pid } = players.of('newcomer')[0]!;
  await other.value('FRIEND_APPLY', { pidArr: [pid] });
  await game.value('FRIEND_OPERATE', { type: Reply.accept, pidArr: [other.player.pid] });
  await other.value('FRIEND_ZENGSONG', { id: pid });
  // A second gift on the same day is refused. The three days that pass next rule this reason out
  // for the last refusal, which must come from the ended friendship.
  expect((await other.ask('FRIEND_ZENGSONG', { id: pid }))[0]).toBe(false);
  letPass({ days: 3 });
  const { pid: gone } = other.player;
  await other.leave();
  letPass({ hours: 2 });
  await game.settle(1);
  await game.tell(new FriendEvent());
  const { isOnline, offlineTime } = friends().find(gone)!;
  // Two hours, not three days: the time counts from when the friend left, not from their last
  // gift.
  expect([isOnline, Math.round(offlineTime / HOUR)]).toEqual([false, 2]);
  await game.tell(new FriendDelEvent({ pidArr: [gone] }));
  const back = await OtherPlayer.join(game, 'old friend');
  expect((await back.ask('FRIEND_ZENGSONG', { id: pid }))[0]).toBe(false);
});

test.each([
  ['the player sends a gift', FriendSongLEvent],
  ['the player receives the friend’s gift', FriendLingQEvent],
])('a former friend leaves the list when %s', async (_, Gift) => {
  const other = await OtherPlayer.join(game, `false friend ${Gift.name}`);
  await game.login('newcomer');
  const { pid } = players.of('newcomer')[0]!;
  const { pid: gone } = other.player;
  await other.value('FRIEND_APPLY', { pidArr: [pid] });
  await game.value('FRIEND_OPERATE', { type: Reply.accept, pidArr: [gone] });
  await game.tell(new FriendEvent());
  await other.value('FRIEND_DEL', { pidArr: [pid] });
  // The client hasn't heard of the removal and still lists the friend. Only the refused gift makes
  // the command load the friends again.
  expect(friends().find(gone)).toBeDefined();
  await game.tell(new Gift({ id: gone }));
  await game.settle();
  expect(friends().find(gone)).toBeUndefined();
});

test('an application to a player with too many of them is refused with its reason', async () => {
  const popular = players.add('popular');
  // Fills the player's applications beforehand, so that one more goes over the limit.
  command(popular, 'asked|30');
  const one = await OtherPlayer.join(game, 'admirer');
  expect(await one.ask('FRIEND_APPLY', { pidArr: [popular.pid] })).toEqual([false, { errorCode: 100147 }]);
});
