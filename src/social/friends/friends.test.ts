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
beforeEach(() => {
  vi.spyOn(ErrorCode, 'addCode').mockImplementation(() => {});
  vi.spyOn(ErrorCode, 'addLanguage').mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

test('somebody is found, becomes a friend with a gift a day, and is let go', async () => {
  await game.login('newcomer');
  await game.tell(new FriendFindEvent({ roleName: '云' }));
  const other = friends().introList[0]!;
  await game.tell(new FriendApplyEvent([other]));
  expect(friends().appList.has(other.pid)).toBe(true);

  await game.tell(new FriendEvent());
  expect(friends().list.map(({ nickname }) => nickname)).toEqual([other.nickname]);
  expect(SingleRoleData.instance.getsingle(other.pid).nickName).toBe(other.nickname);

  expect(friends().getZengs()).toBe(true);
  await game.tell(new FriendSongLEvent1());
  await game.ask(RmList.WAR_TIME);
  expect([friends().getZengs(), friends().getLingq1()]).toEqual([false, true]);
  await game.tell(new FriendLingQEvent({ id: other.pid }));
  expect([friends().getLingq(), friends().getLingq2()]).toEqual([1, false]);

  await game.tell(new FriendDelEvent({ pidArr: [other.pid] }));
  expect(friends().list).toEqual([]);
});

test('who was refused on a player’s card can ask once more', async () => {
  await game.login('newcomer');
  await game.tell(new FriendFindEvent({ roleName: '云' }));
  vi.spyOn(FunVo, 'isOpen').mockReturnValue(true);
  SingleRoleData.instance.pid = friends().introList[0]!.pid;
  const card = SingleRoleModule.instance;
  card.show();
  // All that the card draws has come.
  await game.settle(4);
  for (const _ of [1, 2]) {
    await game.settle(1);
    game.server.fail('FRIEND_APPLY', 1352);
    tap(card.btn1);
    expect(Common.service.isWaiting(RmList.FRIEND_APPLY)).toBe(true);
  }
  card.close();
});

test('who is there comes first; no more gifts are received than a day allows', async () => {
  await game.login('veteran7');
  await game.tell(new FriendEvent());
  const { list } = friends();
  const away = list.findIndex(({ isOnline }) => !isOnline);
  expect(list.slice(away).every(({ isOnline }) => !isOnline)).toBe(true);
  expect(list.at(-1)!.offlineTime).toBeGreaterThan(list[away]!.offlineTime);

  await game.tell(new FriendSongLEvent1());
  await game.tell(new FriendLingQEvent1());
  await game.tell(new FriendChaXEvent());
  expect(friends().getLingq()).toBe(20);
  HongDianData.instance.delHongdian(RedDot.friendGifts);
  expect([friends().getLingq1(), friends().getLingq2()]).toEqual([true, false]);
});

test('an application goes with the good answer only', async () => {
  await game.login('veteran8');
  await game.tell(new FriendApplyInfoEvent());
  const [first, ...others] = friends().applyList;
  expect(HongDianData.instance.getState(RedDot.friendRequests)).toBe(true);
  // The list of friends is full with the others.
  await game.tell(new FriendOperateEvent(friends().applyList, Reply.accept));
  expect(friends().applyList).toHaveLength(others.length + 1);
  await game.tell(new FriendOperateEvent([first!], Reply.accept));
  expect(friends().applyList.map(({ pid }) => pid)).toEqual(others.map(({ pid }) => pid));
  // All for whom there is room; 40 he had before.
  await game.tell(new FriendEvent());
  const some = friends().withRoom(others);
  expect(some).toHaveLength(9);
  await game.tell(new FriendOperateEvent(some, Reply.accept));
  expect(friends().withRoom(others)).toEqual([]);
  // Those who no longer ask are refused in vain.
  const asked = friends().applyList;
  await game.value('FRIEND_OPERATE', { type: Reply.refuse, pidArr: asked.map(({ pid }) => pid) });
  await game.tell(new FriendOperateEvent(asked, Reply.refuse));
  await game.settle();
  expect(friends().applyList).toEqual([]);
  expect(HongDianData.instance.getState(RedDot.friendRequests)).toBe(false);
});

test('whoever is asked about is as long away as he is, whether since or for how long is told', () => {
  const hours = (n: number) => 3_600_000 * n;
  const left = serverNow() - hours(30);
  let answer: object[] = [];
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
  expect(seen(friends().list)).toEqual(['在 在线', '久 2天前', '无 很久以前']);

  answer = [
    { pid: 5, nickname: '久', offlineTime: left },
    { pid: 6, nickname: '近', roleBaseInfoDto: { offlineTime: hours(2) } },
  ];
  dispatch(new FriendIntroEvent());
  expect(seen(friends().introList)).toEqual(['久 2天前', '近 2小时前']);
});

test.each([
  [true, 0, '在线'],
  [false, -90_000, '0分钟前'],
  [false, 0, '0分钟前'],
  [false, 59_000, '1分钟前'],
  [false, 3_600_000, '1小时前'],
  [false, 86_399_000, '24小时前'],
  [false, 604_800_000, '很久以前'],
])('away for a while: %s %i', (isOnline, offlineTime, text) => {
  expect(lastSeen({ isOnline, offlineTime }).text).toBe(text);
});

test('at midnight who is there can give gifts anew', async () => {
  await game.enter('veteran');
  const { pid: id } = friends().list.find(({ pid }) => !friends().arrNum.has(pid))!;
  await game.tell(new FriendSongLEvent({ id }));
  await game.settle();
  // A gift in return waits at once.
  expect(friends().arrNum).toContain(id);
  await game.tell(new FriendSongLEvent1());
  await game.settle();
  expect(friends().getZengs()).toBe(false);
  await game.nextDay();
  expect(friends().getZengs()).toBe(true);
});

test('who was let go gives no more gifts, and sees since when the other is away', async () => {
  const other = await OtherPlayer.join(game, 'old friend');
  await game.login('newcomer');
  const { pid } = players.of('newcomer')[0]!;
  await other.value('FRIEND_APPLY', { pidArr: [pid] });
  await game.value('FRIEND_OPERATE', { type: Reply.accept, pidArr: [other.player.pid] });
  await other.value('FRIEND_ZENGSONG', { id: pid });
  expect((await other.ask('FRIEND_ZENGSONG', { id: pid }))[0]).toBe(false);
  letPass({ days: 3 });
  const { pid: gone } = other.player;
  await other.leave();
  letPass({ hours: 2 });
  await game.settle(1);
  await game.tell(new FriendEvent());
  const { isOnline, offlineTime } = friends().find(gone)!;
  expect([isOnline, Math.round(offlineTime / HOUR)]).toEqual([false, 2]);
  await game.tell(new FriendDelEvent({ pidArr: [gone] }));
  const back = await OtherPlayer.join(game, 'old friend');
  expect((await back.ask('FRIEND_ZENGSONG', { id: pid }))[0]).toBe(false);
});

test.each([
  ['he is to get a gift', FriendSongLEvent],
  ['his own is taken', FriendLingQEvent],
])('a friend who has ended the friendship goes from the list when %s', async (_, Gift) => {
  const other = await OtherPlayer.join(game, `false friend ${Gift.name}`);
  await game.login('newcomer');
  const { pid } = players.of('newcomer')[0]!;
  const { pid: gone } = other.player;
  await other.value('FRIEND_APPLY', { pidArr: [pid] });
  await game.value('FRIEND_OPERATE', { type: Reply.accept, pidArr: [gone] });
  await game.tell(new FriendEvent());
  await other.value('FRIEND_DEL', { pidArr: [pid] });
  expect(friends().find(gone)).toBeDefined();
  await game.tell(new Gift({ id: gone }));
  await game.settle();
  expect(friends().find(gone)).toBeUndefined();
});

test('who asks somebody whom too many have asked reads so', async () => {
  const popular = players.add('popular');
  command(popular, 'asked|30');
  const one = await OtherPlayer.join(game, 'admirer');
  expect(await one.ask('FRIEND_APPLY', { pidArr: [popular.pid] })).toEqual([false, { errorCode: 100147 }]);
});
