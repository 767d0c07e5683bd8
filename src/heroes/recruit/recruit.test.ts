/*
 * Plays the recruiting window against the sandbox server, and checks what the client shows as well
 * as what the server has charged. The tests share one stage, player and window from beforeAll and
 * run in order: each finds the guests, items and clock that the previous ones left. A test that
 * needs an exact number of items therefore sets it first.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { now } from '../../../sandbox/server/clock';
import { command } from '../../../sandbox/server/console';
import { count } from '../../../sandbox/server/goods';
import { type Player, players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { tap } from '../../../test/tap';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { FunDefinition } from '../../core/tables/FunVo';
import { ServerClock } from '../../core/time/serverNow';
import { MINUTE } from '../../core/time/units';
import { clock, Stage } from '../../engine';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ShopUsePanel } from '../../shop/ShopUsePanel';
import { Alert1 } from '../../ui/dialogs/Alert1';
import { RoleData } from '../RoleData';
import { RecruitData, TAVERN } from './RecruitData';
import { RecruitEvent } from './RecruitEvents';
import { RecruitGetPanel } from './RecruitGetPanel';
import { RecruitGetPanel1v2 } from './RecruitGetPanel1v2';
import type { RecruitModel } from './RecruitModel';
import { RecruitRender } from './RecruitRender';
import { RecruitShopPanel } from './RecruitShopPanel';
import { RecruitShopRender } from './RecruitShopRender';

const stage = new Stage();
let game: TestGame;
let player: Player;
let recruiting: RecruitModel;

const data = () => RecruitData.instance;
/**
 * The cells in the order of the list, which is not the order of the seat numbers.
 */
const seats = () => recruiting.tavern.list.cellsOf(RecruitRender);

beforeAll(async () => {
  useTables();
  for (const fun of [176, 210, 225, 226]) FunDefinition.instance.list[fun]!.condition = '';
  Common.stage = stage;
  stage.addChild(Common.uiLayer);
  game = await TestGame.start();
  await game.login('veteran');
  player = players.of('veteran')[0]!;
  // Waiting times are measured against this clock, so it has to agree with the server's. It is set
  // again after the window has opened.
  ServerClock.instance.mvcTime = now();
  recruiting = await game.open<RecruitModel>(Constants.UI_ID_RECRUIT);
  await game.settle(1);
  ServerClock.instance.mvcTime = now();
});
afterAll(() => game.stop());

test('pools are sorted, and swipes turn from the first to the last', () => {
  const shown = () => data().anNiu?.shop_hall_id;
  // A negative distance moves the finger left and turns to the next pool.
  const swipe = (way: number) => {
    stage.touchBegin(1, 320, 400);
    stage.touchEnd(1, 320 + way, 400);
  };
  expect(data().pools.map((pool) => pool.shop_hall_id)).toEqual([118, 2093, 230, 231, 232]);
  expect([shown(), recruiting.leftBtn.visible, recruiting.rightBtn.visible]).toEqual([118, false, true]);
  // One pixel short of the 120 that turn the page.
  swipe(-119);
  expect(shown()).toBe(118);
  // 232 stands twice because a swipe on the last pool must change nothing.
  for (const expected of [2093, 230, 231, 232, 232]) {
    swipe(-120);
    expect(shown()).toBe(expected);
  }
  expect([recruiting.leftBtn.visible, recruiting.rightBtn.visible]).toEqual([true, false]);
  for (let i = 0; i < 4; i++) swipe(120);
  expect([shown(), recruiting.tavern.visible]).toEqual([118, true]);
});

test('seats with guests come first; a touch takes a guest that is ready, or hurries one that is not', async () => {
  const inOrder = () => seats().map(({ vo }) => vo?.[0]);
  expect([inOrder(), seats().map((seat) => seat.isClosed)]).toEqual([
    [1, 2, 3, 4],
    [false, false, false, true],
  ]);
  // These are cells, not seats. The list reuses them, so after the guests are sorted again the
  // same cell shows another seat.
  const [first, second, third] = seats();
  const { x, y } = first!.toStage(70, 100);
  // The hero joins while the finger is still down.
  stage.touchBegin(1, x, y);
  await game.settle(1);
  await vi.waitFor(() => expect(RecruitGetPanel.instance.isOpen).toBe(true));
  stage.touchEnd(1, x, y);
  RecruitGetPanel.instance.back();
  clock.run(500);
  // Seat 1 is empty now and moves behind the guests in 2 and 3, but stays ahead of seat 4.
  expect(inOrder()).toEqual([2, 3, 1, 4]);

  const before = [count(player, 'item', 136), count(player, 'gold')];
  tap(first!);
  await game.settle(1);
  // The first cell shows seat 2 by now. Its wait is over without a question, and the next line
  // proves that it cost neither the item nor gold.
  expect([second!.vo?.[0], first!.left < 1000, Alert1.instance.isOpen]).toEqual([3, true, false]);
  expect([count(player, 'item', 136), count(player, 'gold')]).toEqual(before);
  // This one is seat 3, whose wait costs gold, so the player is asked first.
  tap(second!);
  expect(Alert1.instance.isOpen).toBe(true);
  Alert1.instance.sureBtn.emit('tap');
  await game.settle(1);
  // The third cell shows seat 1, still empty, so hurrying did not change the order.
  expect([second!.left < 1000, third!.vo?.[0]]).toEqual([true, 1]);
  expect(count(player, 'gold')).toBeLessThan(before[1]!);
});

test('the red dot lights when a guest becomes ready, even with the window closed', async () => {
  // Seats 2 and 3 are emptied so that all the open seats get new guests, who still have to wait.
  for (const type of [2, 3]) await game.ask(RmList.RECRUITLINGQ, { type, shopHallId: TAVERN });
  await game.ask(RmList.RECRUITALL);
  dispatch(new RecruitEvent({ shopHallId: TAVERN }));
  await game.settle(1);
  // Adding the negative count removes every item 101. With no draw to pay for and no free seat,
  // only a guest can light the dot later.
  command(player, `addItem|[item:101:-${count(player, 'item', 101)}]`);
  expect([data().emptySeats, data().hongdian1()]).toEqual([[], false]);
  const raised = vi.spyOn(HongDianData.instance, 'changeValue');
  clock.run(5000);
  expect(raised).not.toHaveBeenCalled();
  // Jumps ahead far enough for a guest to become ready; the timer then needs a moment to notice.
  // Exactly one call is expected, so the dot is not raised again on later ticks.
  ServerClock.instance.mvcTime = now() + 41 * MINUTE;
  clock.run(3000);
  expect([raised.mock.calls.length, data().hongdian1()]).toEqual([1, true]);
  // Put back, because the tests below use the same clock.
  ServerClock.instance.mvcTime = now();
});

test('ten draws are paid at most once, after a double tap or a lost connection; without orders the shop opens', async () => {
  recruiting.rightBtn.emit('tap');
  await game.settle(1);
  const { ten } = recruiting.pool;
  const orders = () => count(player, 'item', 102);
  // Adds the difference, which makes it 25 whatever was there before. One payment leaves 15, and a
  // second would leave 5.
  command(player, `addItem|[item:102:${25 - orders()}]`);
  await game.settle(1);
  tap(ten.btn);
  // Comes before the reply to the first tap, so draw refuses it while the request is waiting.
  tap(ten.btn);
  await game.settle(1);
  await vi.waitFor(() => expect(RecruitGetPanel1v2.instance.isOpen).toBe(true));
  expect(orders()).toBe(15);
  // After a refusal of ten more, the cards keep their buttons.
  const cards = RecruitGetPanel1v2.instance;
  clock.run(2000);
  cards.skipBtn.emit('tap');
  // Makes the server refuse the next draw, so the count must stay at 15.
  game.server.fail('RECRUITCHOUJ', 1021);
  cards.btn1.emit('tap');
  await game.settle(1);
  expect([cards.btn.visible, cards.btn1.visible, orders()]).toEqual([true, true, 15]);
  cards.close();
  clock.run(500);

  tap(ten.btn);
  // Cuts the connection right after the tap, when the server may or may not have handled the
  // request.
  Common.service.close();
  Common.ui.hideAll();
  await game.connect();
  await game.login('veteran');
  await game.open(Constants.UI_ID_RECRUIT);
  await game.settle(1);
  recruiting.rightBtn.emit('tap');
  await game.settle(1);
  const left = orders();
  // Both results are right: 15 if the request was lost, 5 if it was paid. Any other number means a
  // wrong charge.
  expect([5, 15]).toContain(left);
  command(player, `addItem|[item:102:${10 - left}]`);
  await game.settle(1);
  // Exactly ten orders are left, so reaching 0 shows that the lost request does not block new
  // draws after the login.
  tap(ten.btn);
  await game.settle(1);
  expect(orders()).toBe(0);
  await vi.waitFor(() => expect(RecruitGetPanel1v2.instance.isOpen).toBe(true));
  RecruitGetPanel1v2.instance.close();
  clock.run(500);
  // Now there are no orders, so canPayDraw opens the shop instead of drawing.
  tap(ten.btn);
  await vi.waitFor(() => expect(ShopUsePanel.instance.isOpen).toBe(true));
});

test('recruiting points buy goods only when there are enough of them', async () => {
  const points = RecruitShopPanel.instance;
  const buys = () => {
    // Closed first, so that an open panel can only come from the tap below.
    ShopUsePanel.instance.close();
    clock.run(500);
    tap(points.list.cellsOf(RecruitShopRender)[0]!.btn);
    return ShopUsePanel.instance.isOpen;
  };
  points.show(8);
  clock.run(500);
  // The first item costs 30: 29 points must be refused and 30 are just enough.
  RoleData.instance.hero_point = 29;
  expect(buys()).toBe(false);
  RoleData.instance.hero_point = 30;
  expect(buys()).toBe(true);
});
