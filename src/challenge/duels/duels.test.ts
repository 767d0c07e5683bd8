/*
 * Checks the duels in two parts: first YqdxData alone, fed with handmade replies, then the whole
 * exchange with a sandbox server. The tests share one YqdxData and one logged-in player, so what a
 * test leaves behind is still there for the next. Each therefore sets or requests the state it
 * depends on.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { letPass } from '../../../sandbox/server/clock';
import { count } from '../../../sandbox/server/goods';
import { type Player, players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { ActivityData } from '../../activity/ActivityData';
import { Common } from '../../core/Common';
import { panel } from '../../core/panels';
import { Stage } from '../../engine';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { isNewToday } from './speech';
import { YqdxCatchPanel } from './YqdxCatchPanel';
import { YqdxController } from './YqdxController';
import { Capture, type ChapterReply, YqdxData } from './YqdxData';
import {
  YqdxCatchInfoEvent,
  YqdxDrawEvent,
  YqdxEvent,
  YqdxExileEvent,
  YqdxRoomInfoEvent,
  YqdxSurrenderEvent,
} from './YqdxEvents';

/**
 * Asked for at each use rather than once while the file loads, when the tables are not there yet.
 */
const data = () => YqdxData.instance;
/**
 * A reply for chapter 4 without points, captures or opened chests, unless a test adds them.
 */
const reply = (more: Partial<ChapterReply> = {}): ChapterReply => ({
  chapterId: 4,
  curChapterId: 4,
  maxChapterId: 4,
  maxStar: 0,
  ...more,
});
const MONTHLY_CARDS = 19;

// Each row has the chapters in the order in which the client hears of them, and the news expected
// at the end. Only a step of exactly one from a known chapter counts.
test.each([
  ['the first one that the client hears of is no news', [3], 0],
  ['the next one is news', [3, 4], 4],
  ['two at once are no news', [3, 5], 0],
])('a new chapter: %s', (_, chapters, news) => {
  // The instance outlives a row, so both numbers go back to 0, which means that no chapter has
  // been heard of yet.
  Object.assign(data(), { maxChapter: 0, newChapter: 0 });
  for (const maxChapterId of chapters) data().setChapter(reply({ maxChapterId }));
  expect(data().newChapter).toBe(news);
});

test('a chapter without captures removes the red dot, and chests wait for enough stars', () => {
  data().note({ canNote1: true });
  // Three stages with three stars each make nine. That is enough for the second chest but not for
  // the third, and the first is already listed as opened, so it no longer waits.
  data().setChapter(reply({ point: { 1: 3, 2: 3, 3: 3 }, reward: [0] }));
  expect(data().canNote1).toBe(false);
  expect(data().chests.map(({ isOpen, waits }) => [isOpen, waits])).toEqual([
    [true, false],
    [false, true],
    [false, false],
    [false, false],
  ]);
});

// With three waves, two stars lead to wave 3, and so do three stars: the number stops at the last
// wave instead of going on to 4.
test.each([
  [0, 1],
  [1, 2],
  [2, 3],
  [3, 3],
])('after %i stars, the next fight on a stage begins with wave %i', (stars, first) => {
  data().setChapter(reply({ point: { 1: stars } }));
  expect(data().fightOf(1)).toMatchObject({ waves: 3, first });
});

test('the attempts on a stage run out, and the card gives more of them', () => {
  const tryAll = (attempts: number) => {
    // Both stages are put back on the list of captures, since an earlier round has used up stage
    // 1.
    data().setChapter(reply({ captures: [1, 2] }));
    const targets = [1, 2, 3, 4, 5, 6].map((pos) => ({ pos, heroId: 203, captureState: Capture.untried }));
    data().setTargets(1, targets);
    // Fails all attempts but the last. With three attempts, positions 1 and 2 fail and the stage
    // stays open, and the catch at position 3 ends it.
    for (let pos = 1; pos < attempts; pos++) data().caught({ pos, gk: 1 }, Capture.failed, 0);
    expect(data().isCatchGk(1)).toBe(true);
    data().caught({ pos: attempts, gk: 1 }, Capture.caught, 77);
    expect(data().catchGks).toEqual([2]);
    expect(data().newList.has(77)).toBe(true);
  };
  const holdCards = (goodsMap: Record<number, number>) => {
    ActivityData.instance.actList[MONTHLY_CARDS] = { endTime: 0, goodsMap } as never;
  };
  // An empty map leaves three attempts. The key 1901 gives five even though its value is 0, so its
  // presence is what counts.
  holdCards({});
  tryAll(3);
  holdCards({ 1901: 0 });
  tryAll(5);
});

test('captives are sorted by quality, then by loyalty', () => {
  // 关羽 and 周瑜 are of higher quality than 郭嘉.
  const captives = [
    [110, 90],
    [203, 30],
    [302, 60],
  ] as const;
  data().setCaptives(captives.map(([heroId, zxVal], i) => ({ capturerId: i, heroId, zxVal })));
  // Hero 110 has the highest loyalty, 90, but comes last for lower quality. The other two are then
  // ordered by loyalty, 60 before 30.
  expect(data().catchHeros.map(({ heroId }) => heroId)).toEqual([302, 203, 110]);
});

test('the speech of a stage is heard once a day', () => {
  localStorage.clear();
  // Stage 6 is still new after stage 3 has been heard, so the stages are remembered separately.
  expect([isNewToday(3), isNewToday(6), isNewToday(3), isNewToday(6)]).toEqual([true, true, false, false]);
});

// Played against the server

let game: TestGame;
let player: Player;
/**
 * Keeps the reward popup from opening and records what it would have shown.
 */
const shown = vi.spyOn(ShowRwPanel.prototype, 'show').mockImplementation(() => {});

// A hook at the top level runs before the first test of the file, so the tests further up have the
// tables as well.
beforeAll(async () => {
  useTables();
  YqdxController.listen();
  game = await TestGame.start();
  await game.login('veteran');
  player = players.of('veteran')[0]!;
  await game.tell(new YqdxEvent({ chapterId: 0 }));
});
beforeEach(() => shown.mockClear());
afterAll(() => game.stop());

test('a refused chest stays closed, and a chest of another chapter changes nothing here', async () => {
  // Fetches the chapter afresh, because the tests above have overwritten it with their own
  // replies.
  await game.tell(new YqdxEvent({ chapterId: 0 }));
  await game.tell(new YqdxDrawEvent({ index: 3, chapterId: 4 }));
  data().openChest(1, 3);
  expect([data().reward, shown.mock.calls]).toEqual([[0], []]);
});

test('a captive who surrenders brings fragments, an exiled one brings prestige, and both leave the prison', async () => {
  const room = new YqdxRoomInfoEvent({ index: 4, chapterId: 4 });
  await game.tell(room);
  const [guanyu, other] = [203, 107].map((hero) => data().catchHeros.find(({ heroId }) => heroId === hero)!);
  // Agrees to the question at once, as no player is there to tap.
  const ask = vi.spyOn(panel('Alert')!, 'show').mockImplementation((_, question) => question?.ok?.());
  // Stops as soon as the captive has left. Five attempts that do not suffice make the next check
  // fail.
  for (let i = 0; i < 5 && data().captive(guanyu!.capturerId); i++)
    await game.tell(new YqdxSurrenderEvent({ capturerId: guanyu!.capturerId }));
  expect(data().captive(guanyu!.capturerId)).toBeUndefined();
  expect(ask).toHaveBeenCalledOnce();
  expect(shown).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('chip'), 10);

  // Taken before the exile, so the expected reward is what the server really added and not a fixed
  // number.
  const prestige = count(player, 'prestige');
  await game.tell(new YqdxExileEvent({ capturerId: other!.capturerId }));
  expect(shown).toHaveBeenLastCalledWith(`[prestige:0:${count(player, 'prestige') - prestige}]`);
  // The captive is gone, so the server refuses another exile and nothing is shown.
  await game.tell(new YqdxExileEvent({ capturerId: other!.capturerId }));
  expect(shown).toHaveBeenCalledTimes(2);
  await game.tell(new YqdxCatchInfoEvent({ gk: 1 }));
  expect(data().catchList.length).toBeGreaterThanOrEqual(5);
});

test('a new day removes the heroes to catch and closes their popup', async () => {
  // This popup really opens, so it needs a stage that holds the UI layer.
  Common.stage = new Stage();
  Common.stage.addChild(Common.uiLayer);
  const popup = YqdxCatchPanel.instance;
  popup.show(1);
  await game.settle();
  expect(popup.isOpen).toBe(true);
  letPass({ days: 1 });
  await game.tell(new YqdxCatchInfoEvent({ gk: 1 }));
  expect(popup.isOpen).toBe(false);
});
