/*
 * Tests the chat from the request to the data that is shown, mostly against a sandbox server.
 * Requests go out through `game.tell` or `dispatch`, the pushes end up in `LiaoTianData`, and the
 * checks read its lists, `unread` and `singleBol`. Some tests do without the server: they dispatch
 * an `UpdateEvent` as if it had been pushed, or call the functions that turn a line into its
 * content. The tests share one game, so their order counts: the test on separate talks sends its
 * requests under the login that the first test made.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { command } from '../../../sandbox/server/console';
import { OtherPlayer } from '../../../sandbox/server/otherPlayer';
import { players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { EquipDefinition } from '../../bag/equipment/EquipDefinition';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { UpdateEvent } from '../../core/CoreEvents';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { serverNow } from '../../core/time/serverNow';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { ChatInput } from './ChatInput';
import { type ChartInfo, contentOf, marketContentOf, privateContentOf, systemText } from './ChatLine';
import { LiaoTianData } from './LiaoTianData';
import { LiaoTianEvent, LiaoTianEvent1, LiaoTianEvent2, LiaoTianWordEvent } from './LiaoTianEvents';
import { LiaoTianSinglePanel } from './LiaoTianSinglePanel';
import { openPrivateChat } from './openChat';

useTables();
/**
 * A function, so the instance is looked up at each use and not while the file loads.
 */
const chat = () => LiaoTianData.instance;
let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
});
afterAll(() => game.stop());
beforeEach(() => {
  vi.spyOn(ErrorCode, 'addCode').mockImplementation(() => {});
});

const said = (lines: readonly ChartInfo[]) => lines.map(({ message }) => message);
const say = (recvPid: number, message: string) => new LiaoTianEvent({ type: 0, recvPid, message }, '');

test('a line written to the world arrives once, and the next line ends the pause', async () => {
  await game.login('veteran21');
  await game.tell(new LiaoTianWordEvent({ type: 0, id: 0, message: '<b>大家好</b>' }));
  // The list also holds system lines, which have no `player`, and lines of others. A line added
  // once on sending and again by the push would give 2 here.
  const mine = chat().anyList.filter((line) => 'player' in line && line.player.message === '<b>大家好</b>');
  expect(mine).toHaveLength(1);
  expect(chat().cdEnd).toBeGreaterThan(serverNow());
  command(players.find(({ account }) => account === 'veteran21')!, 'chatter|2');
  // Waiting for an unrelated answer gives the pushes sent before it time to arrive.
  // `LiaoTianWordXXCommand` then sets `cdEnd` to 0.
  await game.ask(RmList.WAR_TIME);
  expect(chat().cdEnd).toBe(0);
});

test('each talk keeps its own lines, even when answers come late', async () => {
  await game.tell(new LiaoTianEvent1());
  // The ids are turned into numbers because `sendPid` may come as text. With fewer than two talks
  // the defaults give 0.
  const [one = 0, other = 0] = chat().singleList2.map(({ sendPid }) => Number(sendPid));
  chat().talkTo(one);
  await game.tell(new LiaoTianEvent2({ chatUid: one }));
  await game.tell(say(one, '第一句'));
  expect(said(chat().singleList).slice(-1)).toEqual(['第一句']);
  // The line goes to the first player, and the talk with the second opens before the answer.
  dispatch(say(one, '迟到'));
  chat().talkTo(other);
  // The list is emptied at the switch itself, before any answer for the second talk. Otherwise the
  // lines of the first would show under the wrong name.
  expect(chat().singleList).toEqual([]);
  await game.ask(RmList.WAR_TIME);
  await game.tell(new LiaoTianEvent2({ chatUid: other }));
  // The late line belongs to the first player, so it may not turn up here, though its answer came
  // while the second talk was open.
  expect(said(chat().singleList)).not.toContain('迟到');
});

test('old lines of players and old lines of the system are dropped separately, and repeated lines are kept', () => {
  const line = (i: number): ChartInfo => ({ sendPid: 1, nickName: '甲', type: 0, message: String(i) });
  chat().heard(Array.from({ length: 250 }, (_, i) => line(i)));
  chat().heard([line(248), line(249), line(250)]);
  // An entry without a `player` would be read as '0', so a system line among the last five would
  // fail the check. The overlap of 248 and 249 stays in twice: equal text doesn't make two lines
  // the same line.
  expect(
    said(
      chat()
        .delanyList()
        .map((one) => ('player' in one ? one.player : line(0))),
    ).slice(-5),
  ).toEqual(['248', '249', '248', '249', '250']);
  for (let i = 0; i < 150; i++) chat().told({ text: `系统${i}` });
  expect([chat().delanyList().length, chat().anyList.length]).toEqual([200, 300]);
  expect(chat().anyList.slice(-1)).toEqual([{ text: '系统149' }]);
});

test('an empty push adds no line', () => {
  const lines = () => [chat().anyList, chat().singleList, chat().shchList].map(({ length }) => length);
  const before = lines();
  // The event has no data, so `linesOf` and `listOf` return empty lists, and the guild's list
  // isn't replaced because the data is no array.
  for (const push of [6011, 6012, 6013, 6016, 6033, 6035]) dispatch(new UpdateEvent(undefined, String(push)));
  expect([lines(), chat().singleBol]).toEqual([before, false]);
});

// Each row has the reader, the fields that matter and the expected content. Only `<` is escaped,
// which is enough to keep a tag from starting. A `templateId` outside the known phrases gives an
// empty text, and a private picture has its number in `message`, as text: '3' becomes 3.
test.each([
  [
    contentOf,
    { type: 0, message: '<a href="event:x">点我</a>' },
    { html: '&lt;a href="event:x">点我&lt;/a>' },
  ],
  [contentOf, { type: 1, templateId: 3 }, { html: '求加好友！' }],
  // Numbers of other texts in the game, and markup in place of a number.
  [contentOf, { type: 1, templateId: -9 }, { html: '' }],
  [contentOf, { type: 1, templateId: '<b>停服</b>' as unknown as number }, { html: '' }],
  [contentOf, { type: 2, templateId: 14 }, { picture: 14 }],
  [privateContentOf, { type: 1, message: '3' }, { picture: 3 }],
])('the type of a line decides what it shows: %o %o', (read, line, content) => {
  expect(read({ sendPid: 1, nickName: '', ...line })).toEqual(content);
});

test('invitations and market lines have links', () => {
  const line = { sendPid: 1, nickName: '<i>甲', type: 3 };
  const island = contentOf({ ...line, message: '12;5' }) as { html: string };
  // The writer's name is escaped while the link after it stays real markup, so the escaping has to
  // happen before the two are joined.
  expect(island.html).toMatch(/^&lt;i>甲邀请.*<a /);
  // Another client may send anything, so the message may be no text.
  expect(contentOf({ ...line, message: 5 as unknown as string })).toHaveProperty('link');
  expect(privateContentOf({ ...line, message: '第三层' })).toHaveProperty('link');
  // The price is in hundredths of a percent: 250 is shown as +2.5%, and a rise gets an explicit
  // plus sign.
  const market = (goodsPrice: number) =>
    (marketContentOf({ ...line, message: '11', goodsPrice }) as { html: string }).html;
  expect([market(250), market(-250)]).toEqual([
    expect.stringContaining('+2.5%'),
    expect.stringContaining('-2.5%'),
  ]);
});

test('a broadcast fills in its values and escapes names', () => {
  // The values stand in one text, parted by `#`: here a name with markup, then 203.
  const broadcast = { id: 210, params: '<i>赵云#203', type: 1 } as const;
  const text = systemText({ broadcast });
  expect(text).toContain('&lt;i>赵云');
  expect(text).toContain('关羽');
  const piece = EquipDefinition.instance.rows[0]!;
  // For this broadcast the second value is an item id, and the text shows the item's name in its
  // place.
  const raised = systemText({ broadcast: { ...broadcast, id: 212, params: `赵云#${piece.itemId}` } });
  expect(raised).toContain(piece.name);
  // An id without a text gives an empty line instead of an error.
  expect(systemText({ broadcast: { ...broadcast, id: 9999 } })).toBe('');
});

test('the input field has the same width in every talk', () => {
  const input = new ChatInput();
  const widths = [1, 2, 3].map(() => {
    // The same input is given a new target three times, as when the player moves between talks. A
    // width that shrank with each assignment would give more than one value in the set.
    input.writing = { send() {} };
    return input.lb0.width;
  });
  expect(new Set(widths).size).toBe(1);
});

test('private lines that came while the player was offline light the dot until the player reads them', async () => {
  const writer = await OtherPlayer.join(game, 'writer');
  await game.login('reader');
  const recvPid = players.of('reader')[0]!.pid;
  // The request is there for its delay: what the server pushes after the login has arrived once
  // the answer is in.
  const isLit = async () => {
    await game.ask(RmList.WAR_TIME);
    return chat().singleBol;
  };
  expect(await isLit()).toBe(false);
  // Logging in with another account takes the reader offline, so the line has to wait on the
  // server.
  await game.login('veteran21');
  await writer.value('WAR_CHAT', { type: 0, recvPid, message: '在吗' });
  // Logging in twice shows that the login alone doesn't count as reading.
  for (const _ of ['first', 'second']) {
    await game.login('reader');
    expect(await isLit()).toBe(true);
  }
  // Asking for the list of talks is what marks the lines as read, so the login after it finds the
  // dot dark.
  await game.tell(new LiaoTianEvent1());
  expect(said(chat().singleList2)).toEqual(['在吗']);
  await game.login('reader');
  expect(await isLit()).toBe(false);
  // The player is online when the line arrives, but leaves without looking at it.
  await writer.value('WAR_CHAT', { type: 0, recvPid, message: '还在吗' });
  await game.login('reader');
  expect(await isLit()).toBe(true);
});

test('lines of an open talk light the dot while another window covers it, until the player is back', async () => {
  await game.enter('veteran');
  openPrivateChat(77, '甲');
  // The window and the panel load on demand, so the test repeats until the talk is open.
  await vi.waitFor(async () => {
    await game.settle();
    expect(LiaoTianSinglePanel.instance.isOpen).toBe(true);
  });
  const hear = () => {
    // The push is dispatched directly, so `singleBol` can be read right after it.
    dispatch(new UpdateEvent({ sendPid: 77, nickName: '甲', type: 0, message: '在吗' }, '6011'));
    return chat().singleBol;
  };
  expect(hear()).toBe(false);
  await game.open(Constants.UI_ID_BACKPACK);
  // With the backpack on top, `LiaoTianSingleCommand` takes no talk as being read and adds 77 to
  // `unread`, although the panel is still open below.
  expect(hear()).toBe(true);
  Common.ui.hideUI(Constants.UI_ID_BACKPACK);
  await game.settle();
  expect([chat().singleBol, LiaoTianSinglePanel.instance.isOpen, chat().pid]).toEqual([false, true, 77]);
  // Leaves no window open for the next test.
  Common.ui.hideAll();
});

test('the next login reports unread talks, but not the one that was open', async () => {
  const [friend, other] = [await OtherPlayer.join(game, 'writer'), await OtherPlayer.join(game, 'writer2')];
  await game.enter('veteran');
  openPrivateChat(friend.player.pid, '');
  await vi.waitFor(async () => {
    await game.settle();
    expect(LiaoTianSinglePanel.instance.isOpen).toBe(true);
  });
  const recvPid = players.of('veteran')[0]!.pid;
  // The friend's two lines go into the open talk, so `singleList` has 2. The other's line only
  // adds its writer to `unread`.
  for (const writer of [friend, other, friend]) {
    await writer.value('WAR_CHAT', { type: 0, recvPid, message: '在吗' });
    await game.settle();
  }
  expect([said(chat().singleList).length, [...chat().unread]]).toEqual([2, [other.player.pid]]);
  Common.ui.hideAll();
  await game.login('veteran');
  await game.ask(RmList.WAR_TIME);
  // After the new login this comes from the server. The friend is missing because each line of the
  // open talk made the client send `LiaoTianEvent2`, which marked it as read there.
  expect([...chat().unread]).toEqual([other.player.pid]);
});
