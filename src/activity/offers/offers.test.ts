/*
 * Runs the offer pages of the event window against a sandbox game server, from opening a tab
 * through paying and claiming to what the rows then show. One game, player and window are started
 * once and shared, so the tests build on each other and have to run in this order: the top-up
 * progress and the daily limit come from packs bought in earlier tests. The helpers look the page
 * and its rows up again on each call, and wait for the game to settle before a result is read.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { beginActivity, endActivity } from '../../../sandbox/server/activities';
import { command } from '../../../sandbox/server/console';
import { count, spend } from '../../../sandbox/server/goods';
import { type Player, players } from '../../../sandbox/server/Player';
import { pay } from '../../../sandbox/server/shop/payments';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { FunDefinition } from '../../core/tables/FunVo';
import { type DisplayObject, Stage, TouchInput } from '../../engine';
import { TaskDefinition, TaskState } from '../../tasks/TaskDefinition';
import { GuideManager } from '../../ui/managers/GuideManager';
import type { HubModule } from '../../ui/window/HubModule';
import { openWindow } from '../../ui/window/openWindow';
import { Active6Render1 } from './Active6Render1';
import { Can, taskOffer } from './Offer';
import { OfferPage } from './OfferPage';
import { OfferRow } from './OfferRow';

const stage = new Stage();
let game: TestGame;
let player: Player;
let hub: HubModule;

async function open(tab: number, inner = 0): Promise<void> {
  openWindow(Constants.UI_ID_TIMEHUODONG, tab, inner);
  // A page is loaded when it first opens.
  await vi.waitFor(() => expect(page()).toBeTruthy());
  await game.settle();
}

const page = () => hub.children.find((it): it is OfferPage => it instanceof OfferPage)!;
const rows = () => page().list.cellsOf(OfferRow);
const row = (place = 0) => rows()[place]!;

async function tap(part: DisplayObject, times = 1): Promise<void> {
  // The list gets the event with `part` as its target. Repeated taps go out without settling in
  // between, so the second one arrives before the first has been dealt with.
  for (let i = 0; i < times; i++) page().list.emit(new TouchInput('tap', part, 0, 0, 0));
  await game.settle();
}

/** Buys a pack for real money, and confirms the payment. */
async function buy(place: number): Promise<void> {
  // The pack has to be read before the request, from the row as it is shown now.
  const { shopId, id: goodsId } = row(place).vo!.goods!;
  const payload = { shopId, goodsId };
  // The second element of the answer holds the order number in `ext`, which is what the payment is
  // confirmed with.
  const [, order] = await game.ask<{ ext: string }>(RmList.ACTIVITTY_PAY, payload);
  pay(order.ext);
  await game.settle();
}

beforeAll(async () => {
  useTables();
  // Conditions are emptied in the shared table before the login, so that the tests do not depend
  // on how far the new player has come.
  for (const fun of Object.values(FunDefinition.instance.list)) fun!.condition = '';
  Common.stage = stage;
  stage.addChild(Common.uiLayer);
  game = await TestGame.start();
  await game.login('offers');
  player = players.of('offers')[0]!;
  await game.settle();
  // Activities are begun for a player, so this has to follow the login. 114 is ended again by a
  // later test.
  for (const id of [2018, 2143, 114]) beginActivity(player, id);
  hub = await game.open<HubModule>(Constants.UI_ID_TIMEHUODONG, 3);
  await open(3);
});
afterAll(() => game.stop());

test('switching to another pack of the same place changes contents, price and count', async () => {
  // Both are taken before the tap, because afterwards the row shows the other pack.
  const [first, other] = [row().vo!, row().btn1];
  await tap(other);
  const second = row().vo!;
  expect(second.id).toBe(first.id + 1);
  expect(row().lb.text).toBe(second.goods!.intro);
  await buy(0);
  // Packs of the same place share one limit.
  expect([row().num.text, row().btn0.visible]).toEqual(['今日限购 1/3', true]);
  await tap(row().btn0);
  // One of three is used up, so after the claim the row offers the same pack for its price again.
  expect([row().btn0.visible, row().btn.label]).toEqual([false, '¥30']);
});

test('a pack is paid for, claimed once, and sold out when its limit is reached', async () => {
  const last = rows().length - 1;
  await buy(last);
  const gold = count(player, 'gold');
  // Two taps without a pause must bring the 1980 gold once, not twice.
  await tap(row(last).btn0, 2);
  expect(count(player, 'gold')).toBe(gold + 1980);
  expect([row(last).btn.enabled, row(last).btn.label, row(last).vo!.act]).toEqual([
    false,
    '已领取',
    undefined,
  ]);
});

test('steps reached by the top-ups of one day can be claimed, the others show the progress', async () => {
  await open(0);
  expect(rows().map((one) => one.btn0.visible)).toEqual([1, 1, 1, 1, 1, 0, 0, 0].map(Boolean));
  // The 228 carries over from the purchases of the tests above, the first of which cost 30. It
  // passes five steps but not the sixth, at 328.
  expect(row(5).num.text).toBe('228/328');
  await tap(row().btn0);
  expect([row().done.visible, row().btn0.visible]).toEqual([true, false]);
});

test('a rebate counts the spending, and each claim uses up one step', async () => {
  await open(26);
  spend(player, '[gold:0:250]');
  await game.settle();
  // Spending 250 covers two steps of 100. The two claims below each take 100 off, which leaves
  // 50/100 and no claim button.
  expect([row().lb.text, row().num.text]).toEqual(['每消费100元宝  已领取 0/10', '250/100']);
  await tap(row().btn0);
  await tap(row().btn0);
  expect([row().lb.text, row().num.text, row().btn0.visible]).toEqual([
    '每消费100元宝  已领取 2/10',
    '50/100',
    false,
  ]);
});

test('midnight resets the limits of daily packs and the top-ups of one day', async () => {
  await open(3);
  // This one purchase was made in the first test.
  expect(row().num.text).toBe('今日限购 1/3');
  await game.nextDay();
  expect(row().num.text).toBe('今日限购 0/3');
  await open(0);
  expect(row(5).num.text).toBe('0/328');
  // Leaves the rebate page open, because the next test ends its activity without opening a page
  // first.
  await open(26);
});

test('an event that ends while its page is open says so, and is gone when the window opens again', async () => {
  endActivity(player, 114);
  await game.settle();
  expect(page().time.text).toContain('已结束');
  await open(26);
  expect(page().lb.text).not.toContain('消费');
});

test('an exchange that ends while its page is open has nothing left to buy', async () => {
  beginActivity(player, 2136);
  await game.settle();
  await open(5);
  expect(page().none.visible).toBe(false);
  endActivity(player, 2136);
  await game.settle();
  expect(page().none.visible).toBe(true);
});

test('the packs of the first days unlock day by day', async () => {
  command(player, 'only|48');
  command(player, 'opening|2');
  await game.settle();
  // A link to a day that has not come yet opens today's section.
  await open(10, 4);
  const days = () => page().list0.cellsOf(Active6Render1);
  // Each pair is the frame of the chosen day and the lock. On day two the first day is open but
  // not chosen, the second is chosen and the third is locked.
  expect(
    days()
      .map(({ bg, bg0 }) => [bg.visible, bg0.visible])
      .slice(0, 3),
  ).toEqual([
    [false, false],
    [true, false],
    [false, true],
  ]);
  const first = rows().map(({ vo }) => vo!.id);
  // The third day is still locked, so the tap on the first day has to decide which packs are
  // listed.
  for (const day of [2, 0]) page().list0.emit(new TouchInput('tap', days()[day]!, 0, 0, 0));
  expect(rows().map(({ vo }) => vo!.id)).not.toEqual(first);
  await buy(0);
  // The dot on the day stays lit as long as a paid pack waits to be claimed, and goes out with the
  // claim below.
  expect([row().btn0.visible, days()[0]!.pic.visible]).toEqual([true, true]);
  await tap(row().btn0);
  expect([row().btn0.visible, row().btn.label, days()[0]!.pic.visible]).toEqual([false, '已领取', false]);
});

test('a task shows no more progress than it needs, leads to where it is done, and can be claimed', () => {
  const task = TaskDefinition.instance.getVo(TaskDefinition.instance.rows[0]!.taskId);
  task.guide = '1,213,0';
  // State and progress are written into the one `task` object, so the changes to `guide` count for
  // later calls too. The progress of 9999 must be cut down to `task.value`.
  const offer = (taskState: TaskState) => taskOffer(Object.assign(task, { taskState, judge: 9999 }));
  const { can, count, act } = offer(TaskState.running);
  expect([can, count]).toEqual([Can.go, `${task.value}/${task.value}`]);
  // The guide is replaced by an empty function, so the test sees the call without a guide
  // starting.
  const guide = vi.spyOn(GuideManager, 'show').mockImplementation(() => {});
  act?.();
  expect(guide).toHaveBeenCalledWith(task.guide);
  expect([offer(TaskState.claimable).can, offer(TaskState.claimed).can]).toEqual([Can.claim, Can.nothing]);
  // A task without a place has no button.
  task.guide = '0';
  expect(offer(TaskState.running).can).toBe(Can.wait);
});
