/*
 * Runs the peak contest's client code against a sandbox server: tests send events with
 * `game.tell`, let the answers and pushes land in the one `FristZhdData` instance, and check that
 * instance or the page that shows it. Server time is moved by hand, so matches, bans and opening
 * hours come at known moments. All tests share one player, one clock and one state object. A test
 * that fakes a duel, hides a page or moves the clock therefore has to undo that before it ends, or
 * later tests start from the wrong state.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { letPass, moveTo } from '../../../sandbox/server/clock';
import { command } from '../../../sandbox/server/console';
import { neighbours } from '../../../sandbox/server/neighbours';
import { players } from '../../../sandbox/server/Player';
import { pay } from '../../../sandbox/server/shop/payments';
import { TestGame } from '../../../sandbox/server/testGame';
import { WarData } from '../../battle/WarData';
import { WarType } from '../../battle/WarType';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { ServerClock, serverNow } from '../../core/time/serverNow';
import { clock } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import type { UIComponent } from '../../ui/managers/UIComponent';
import { ErrorCode } from '../../ui/text/ErrorCode';
import type { FristZhdPic } from './cards';
import { BANS, DuelStage, FristZhdData, HEROES } from './FristZhdData';
import {
  CONFIRM,
  FristZhdBoxEvent,
  FristZhdEvent,
  FristZhdEvent1,
  FristZhdEvent2,
  FristZhdEvent3,
  FristZhdEvent4,
  FristZhdJfEvent,
  FristZhdJfEvent1,
  FristZhdppEvent,
  FristZhdRoleEvent,
  FristZhdRoleEvent2,
  FristZhdRoleEvent3,
} from './FristZhdEvents';
import { FristZhdPanel } from './FristZhdPanel';
import { FristZhdPanel1 } from './FristZhdPanel1';
import { FristZhdReveal } from './FristZhdReveal';
import { FristZhdTip } from './FristZhdTip';

let game: TestGame;
const contest = FristZhdData.instance;
/**
 * The spy gets no implementation of its own, so the real `addCode` still runs and its calls are
 * recorded as well.
 */
const floated = vi.spyOn(ErrorCode, 'addCode');

beforeAll(async () => {
  game = await TestGame.start();
  moveTo(2, '14:00');
  await game.enter('veteran');
});
afterAll(() => game.stop());
// `void` matters here: `mockClear` returns the spy, which is a function, and Vitest would call a
// function returned from `beforeEach` as cleanup after the test.
beforeEach(() => void floated.mockClear());

/** Waits until pushes that follow an answer have arrived as well. */
const told = () => game.ask(RmList.WAR_TIME);

test('the player registers fifteen heroes, each only once', async () => {
  await game.tell(new FristZhdEvent());
  expect([contest.open, contest.code, contest.xuanzRoles.length]).toEqual([true, 1320, HEROES]);
  const [first] = contest.xuanzRoles;
  const spare = RoleData.instance.heroList.find((hero) => !contest.xuanzhRoles(hero))!;
  expect(contest.addRoles(spare)).toBe(100321);
  // Adding works as a toggle: `first` is taken out (0), `spare` fills the free place (0), and
  // `first` is then refused (100321) because the list is full again.
  expect([contest.addRoles(first!), contest.addRoles(spare), contest.addRoles(first!)]).toEqual([
    0, 0, 100321,
  ]);
  // Takes `spare` out again. With fourteen heroes left, the next refusal cannot come from a full
  // list.
  contest.addRoles(spare);
  const { real_hero } = first!;
  const twin = Object.assign(Object.create(first!), { id: -5, real_hero: 7 });
  contest.xuanzRoles1[0]!.real_hero = 7;
  expect(contest.addRoles(twin)).toBe(100259);
  contest.xuanzRoles1[0]!.real_hero = real_hero;
});

test('a hero who is picked or removed before the list arrives stays so', async () => {
  await game.tell(new FristZhdEvent());
  contest.beginChoice();
  const [struck, kept] = contest.xuanzRoles;
  const picked = RoleData.instance.heroList.find((hero) => !contest.xuanzhRoles(hero))!;
  // Not awaited on purpose: both changes below have to happen while the answer is still on its
  // way. With `await` here the test would only cover edits to a list that has already arrived.
  const coming = game.tell(new FristZhdRoleEvent());
  for (const hero of [struck!, picked]) contest.addRoles(hero);
  await coming;
  expect([struck!, kept!, picked].map((hero) => contest.xuanzhRoles(hero))).toEqual([false, true, true]);
  // A new choice drops changes that were never sent, so the picked hero is gone.
  contest.beginChoice();
  expect(contest.xuanzhRoles(picked)).toBe(false);
});

test('a chest opens after a number of duels, and then the next one shows', async () => {
  await game.tell(new FristZhdEvent());
  const { box, waits } = contest.chest;
  expect([box!.level, waits]).toEqual([2, true]);
  await game.tell(new FristZhdBoxEvent({ rewardId: 2 }));
  expect(contest.chest).toMatchObject({ box: { level: 3 }, waits: true, isLast: false });
  // Marks all five as claimed without playing the duels. The last chest then stays on show.
  contest.reward = [1, 2, 3, 4, 5];
  expect(contest.chest).toMatchObject({ box: { level: 5 }, waits: false, isLast: true });
});

test('rewards for points light a red dot until they are claimed, the paid ones only after the payment', async () => {
  await game.tell(new FristZhdJfEvent());
  // `firstWaiting` is a row counted from 0: rewards 1 and 2 are claimed already, so the first one
  // waiting is id 3 in row 2.
  expect([contest.jifen, contest.lanes.firstWaiting, contest.setNote()]).toEqual([1380, 2, true]);
  await game.tell(new FristZhdJfEvent1({ id: 3 }));
  await game.tell(new FristZhdJfEvent1({ id: 4 }));
  expect([contest.taskLvs, contest.setNote()]).toEqual([[1601, 1602, 1603, 1604], false]);
  const [, order] = await game.ask<{ ext: string }>(RmList.ACTIVITTY_PAY, { shopId: 109, goodsId: 10901 });
  pay(order.ext);
  await told();
  // Payment opens the second lane, where nothing is claimed yet, so row 0 waits. Claiming id 1
  // there moves the value on to row 1.
  expect([contest.type, contest.lanes.firstWaiting]).toEqual([1, 0]);
  await game.tell(new FristZhdJfEvent1({ id: 1 }));
  expect([contest.taskLvs1, contest.lanes.firstWaiting]).toEqual([[1701], 1]);
});

test('a player who has never taken part may get empty answers', async () => {
  game.server.next('WAR_FRISTZHDCHAX', () => null);
  await game.tell(new FristZhdEvent());
  game.server.next('WAR_FRISTZHDJFCHAX', () => null);
  await game.tell(new FristZhdJfEvent());
  expect([contest.code, contest.xuanzRoles, contest.jifen, contest.setNote()]).toEqual([0, [], 0, false]);
  // Loads the real state again, because the shared object now holds the zeros of the empty
  // answers.
  await game.tell(new FristZhdEvent());
});

test('ending the search shows a message, unless the player has left the page or is in a duel by then', async () => {
  for (const [isQuiet, isLate, times] of [
    [false, false, 1],
    [true, false, 0],
    [false, true, 0],
  ] as const) {
    await game.tell(new FristZhdppEvent());
    expect(contest.pptime).toBeGreaterThan(0);
    // Stands for a match that was found before the cancellation is answered: with an opponent and
    // a stage set, ending the search must stay silent.
    if (isLate) Object.assign(contest, { difRole: {}, dijilen: 1, dijilen1: 1 });
    floated.mockClear();
    await game.tell(new FristZhdEvent4({ isQuiet }));
    expect([contest.pptime, floated.mock.calls.length]).toEqual([0, times]);
    // Clears the faked duel, so that the next round starts from a plain search.
    contest.endDuel();
  }
});

test('the search ends when its time is over, and when the player looks at something else', async () => {
  const window = await game.open<UIComponent>(Constants.UI_ID_FRISTZHD);
  const page = () => window.children.find((part) => part instanceof FristZhdPanel1);
  await vi.waitFor(() => expect(page()).toBeDefined());
  // The client's clock can be up to a second late.
  contest.pptime = serverNow() + 30_900;
  // Seconds are rounded down: 30,900 ms shows as 30s, not 31s.
  expect(page()!.search.text).toMatch(/ 30s$/);
  contest.pptime = serverNow() + 1500;
  clock.run(1000);
  expect([contest.pptime > 0, floated.mock.calls]).toEqual([true, []]);
  // At most 1500 ms of the search are left, so a jump of 2000 ms puts its end in the past, and the
  // next tick ends it with one message.
  ServerClock.instance.mvcTime = serverNow() + 2000;
  clock.run(1000);
  expect([contest.pptime, floated.mock.calls]).toEqual([0, [[100264]]]);

  await game.tell(new FristZhdppEvent());
  floated.mockClear();
  expect(contest.pptime).toBeGreaterThan(0);
  window.hide();
  clock.run(1000);
  await told();
  expect([contest.pptime, floated.mock.calls]).toEqual([0, []]);

  // The player leaves before the answer.
  await game.tell(new FristZhdppEvent());
  await told();
  expect([contest.pptime, floated.mock.calls]).toEqual([0, []]);
  // Hiding the window has set this flag, and while it is set a new search is ended at once, as the
  // lines above show. The duel test searches without opening the page, so the flag has to be
  // cleared by hand.
  contest.hasLeft = false;
});

test('a player who waits on the page can begin when the contest opens, and sees when it has closed', async () => {
  moveTo(3, '7:49');
  await game.settle();
  // All players are called.
  letPass({ minutes: 1 });
  const window = await game.open<UIComponent>(Constants.UI_ID_FRISTZHD);
  await vi.waitFor(() => expect(window.children.some((part) => part instanceof FristZhdPanel1)).toBe(true));
  await game.settle();
  expect(contest.open).toBe(false);
  // The page was opened at 7:50, when the contest was still closed. Eleven minutes later it is
  // 8:01, and the open page must have learned of the opening without being opened again.
  letPass({ minutes: 11 });
  await game.settle();
  expect(contest.open).toBe(true);
  moveTo(3, '23:01');
  await game.tell(new FristZhdppEvent());
  await game.settle();
  expect(contest.open).toBe(false);
  window.hide();
  clock.run(1000);
  contest.hasLeft = false;
  moveTo(4, '14:00');
});

test('a duel goes from bans to places to its replay, which plays once', async () => {
  const start = contest.code;
  await game.tell(new FristZhdppEvent());
  letPass({ minutes: 0.1 });
  await told();
  // `goOn` sets `isNew` only if a search was running when the duel began, and then sets `pptime`
  // to 0. Both values together show that this duel came from the search.
  expect([contest.stage, contest.isNew, contest.pptime]).toEqual([DuelStage.ban, true, 0]);
  expect(neighbours.some(({ name }) => name === contest.difRole!.name)).toBe(true);

  for (let slot = 0; slot < BANS; slot++) await game.tell(new FristZhdEvent1({ type: slot }));
  expect([contest.banned.length, new Set(contest.banned).size]).toEqual([BANS, BANS]);
  await game.tell(new FristZhdEvent1({ type: CONFIRM }));
  await told();
  // The player is done but the opponent is not, so the stage stays at the bans. The 12 seconds
  // that follow give the opponent time to finish.
  expect([contest.stage, contest.isWaiting]).toEqual([DuelStage.ban, true]);
  letPass({ minutes: 0.2 });
  await told();
  expect([contest.stage, contest.isWaiting, contest.foriHeros.length]).toEqual([
    DuelStage.place,
    false,
    BANS,
  ]);
  expect(contest.revealEnd).toBeGreaterThan(0);

  await game.tell(new FristZhdRoleEvent2());
  // Finds the hero at a place. The ids are object keys and therefore strings, which is why the
  // event below converts one with `Number`.
  const at = (place: number) => Object.keys(contest.rolePos).find((id) => contest.rolePos[id] === place);
  const [two, nine] = [at(2), at(9)];
  // Place 9 is taken, so the two heroes swap. Loading the line-up again afterwards proves that the
  // server has made the same swap.
  await game.tell(new FristZhdRoleEvent3({ heroPid: Number(two), fromId: 2, toId: 9 }));
  expect([at(9), at(2)]).toEqual([two, nine]);
  await game.tell(new FristZhdRoleEvent2());
  expect([at(9), at(2)]).toEqual([two, nine]);

  await game.tell(new FristZhdEvent2());
  letPass({ minutes: 0.2 });
  await told();
  expect(contest.stage).toBe(DuelStage.fight);
  // This was requested before the fight, on a slow connection.
  await game.tell(new FristZhdEvent());
  vi.spyOn(Common.scene, 'showScene').mockImplementation(() => {});
  // Asks for the report twice, the first time without waiting, so that the second request starts
  // while the first is still open.
  dispatch(new FristZhdEvent3());
  await game.tell(new FristZhdEvent3());
  expect([WarData.instance.warType, contest.stage]).toEqual([WarType.TYPE25, DuelStage.none]);
  // The new score is kept in `code2`, while `code` still holds the one from before the duel, even
  // though the contest was loaded again during the fight.
  expect([contest.code, contest.code2 !== start]).toEqual([start, true]);
});

test('the heroes banned by the opponent show even if they arrive after the news that both players are done', async () => {
  const own = RoleData.instance.heroList.slice(0, BANS).map(({ id }) => id);
  const revealEnd = serverNow() + 6000;
  Object.assign(contest, { difRole: {}, foriHeros: [], dijilen: 2, dijilen1: 2, revealEnd });
  const window = await game.open<UIComponent>(Constants.UI_ID_FRISTZHD);
  const page = () => window.children.find((part) => part instanceof FristZhdReveal);
  await vi.waitFor(() => expect(page()).toBeDefined());
  contest.foriHeros = own;
  // A changed list is announced through this counter, just as `goOn` does after it has taken in a
  // push.
  contest.duelUpdate++;
  clock.run(100);
  const shown = page()!.cards.children.map((card) => (card as FristZhdPic).data?.id);
  expect(shown.slice(0, BANS)).toEqual(own);
  contest.endDuel();
  window.hide();
});

test('without a report the player is back in the contest', async () => {
  Object.assign(contest, { difRole: {}, dijilen: 3, dijilen1: 3 });
  game.server.fail('WAR_FRISTZHDZHANBAO', 100141);
  await game.tell(new FristZhdEvent3());
  expect(contest.stage).toBe(DuelStage.none);
});

test('the paid lane is sold as long as its season runs', async () => {
  const page = Common.stage.addChild(new FristZhdPanel());
  const sells = () => {
    // An earlier test has paid for the lane, so it is marked as unpaid before each try.
    contest.type = 0;
    page.buyBtn.emit('tap');
    const { isOpen } = FristZhdTip.instance;
    FristZhdTip.instance.close();
    clock.run(1000);
    return isOpen;
  };
  expect(sells()).toBe(true);
  command(players.of('veteran')[0]!, 'noActivity|109');
  await game.settle();
  // The list covers both tries: the first one opened the tip without a message, and the second one
  // gave only 100225.
  expect([sells(), floated.mock.calls]).toEqual([false, [[100225]]]);
});
