/*
 * Plays the market against a sandbox server and checks its state, its task popup and the movement
 * on its roads. One game is started for the whole file, so the tests run in order on shared state:
 * time that one lets pass stays passed, and tasks that one takes are gone for the next. The tests
 * of the cart and the patrol only compute positions from a given time.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { letPass } from '../../../sandbox/server/clock';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { Constants } from '../../core/Constants';
import { Fun } from '../../core/tables/Fun';
import { FunDefinition } from '../../core/tables/FunVo';
import { serverNow } from '../../core/time/serverNow';
import type { DisplayObject } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { GuideManager } from '../../ui/managers/GuideManager';
import { ShiChangController } from '../ShiChangController';
import { ShiChangData } from '../ShiChangData';
import {
  ShiChangEvent,
  ShiChangLvEvent,
  ShiChangRwEvent,
  ShiChangStartEvent,
  ShiChangTask6546Event,
  ShiChangTask6548Event,
  ShiChangTaskEvent,
  TakeOn,
} from '../ShiChangEvents';
import { Caravan, Progress, ShiChangTaskVo } from '../ShiChangTaskDefinition';
import { ShiChangShopPanel } from '../trade/selling/ShiChangShopPanel';
import { cartAt } from './carts';
import { patrolAt } from './patrolWay';
import { Facing, patrolWays } from './roads';
import type { ShiChangModule } from './ShiChangModule';
import { ShiChangRandomTaskPanel } from './ShiChangRandomTaskPanel';

let game: TestGame;
const market = () => ShiChangData.instance;
/**
 * Reads the list anew at each call, so call it again after the server has sent other tasks.
 */
const tasks = (type: Caravan) => [...market().RTaskList.values()].filter((task) => task.type === type);

beforeAll(async () => {
  useTables();
  ShiChangController.listen();
  game = await TestGame.start();
  await game.enter('veteran');
  await game.open<ShiChangModule>(Constants.UI_ID_SHICHANG);
  await game.settle();
});
afterAll(() => game.stop());

const tap = async (part: DisplayObject) => {
  part.emit('tap');
  await game.settle();
};

test("a product is ready by the server's clock, even if its workshop is raised meanwhile", async () => {
  const { ids, id } = market().marketList[102]!;
  const build = ids[0]!;
  await game.tell(new ShiChangStartEvent({ build }));
  expect([market().getGongFangXX(102, build)?.status, market().getGongFangReard(102)]).toEqual([0, false]);
  const level = market().levelOf(102);
  // Raising goes by the `id` of the workshop's entry in `marketList`, not by its building number
  // 102.
  await game.tell(new ShiChangLvEvent({ id }));
  expect([market().levelOf(102), market().raised]).toEqual([level + 1, { build: 102, level: level + 1 }]);
  letPass({ hours: 1 });
  await game.settle();
  expect(market().getGongFangReard(102)).toBe(true);
  await game.tell(new ShiChangRwEvent({ build }));
  expect([market().getGongFangReard(102), market().getGongFangXX(102, build)]).toEqual([false, undefined]);
});

test('a new day without points closes all chests again', async () => {
  await game.tell(new ShiChangTaskEvent());
  // Without points at the start, the zero after the new day would prove nothing.
  expect(RoleData.instance.market_point).toBeGreaterThan(0);
  letPass({ hours: 24 });
  await game.settle();
  await game.tell(new ShiChangTaskEvent());
  expect([RoleData.instance.market_point, market().setNote()]).toEqual([0, false]);
});

test("the player's own stall is kept apart from those of others", async () => {
  await game.tell(new ShiChangEvent());
  const own = market().shopList;
  market().takeStall(5, { ...own!, id: 999 });
  // `toBe` compares identity: the stall of player 5 must not even replace the object of the own
  // one.
  expect(market().shopList).toBe(own);
  market().takeStall(Number(RoleData.instance.pid), { ...own!, award: '7' });
  expect(market().shopList?.award).toBe('7');
  // Nothing was taken for player 6, so looking at that stall gives undefined rather than the own
  // one. Zero returns to the own stall for the tests that follow.
  market().wanjiaPid = 6;
  expect(market().shopList).toBeUndefined();
  market().wanjiaPid = 0;
});

test('while the caravans are closed the roads are empty, even if the server sends tasks', async () => {
  const caravans = FunDefinition.instance.list[Fun.caravan]!;
  const { condition } = caravans;
  caravans.condition = '3_999';
  await game.tell(new ShiChangTask6548Event());
  expect(market().RTaskList.size).toBe(0);
  // The tables are shared, so the later tests need the old condition back, and the tasks asked for
  // again.
  caravans.condition = condition;
  await game.tell(new ShiChangTask6548Event());
  expect(market().RTaskList.size).toBeGreaterThan(0);
});

test('opening a task whose time is over loads the new ones', async () => {
  const popup = ShiChangRandomTaskPanel.instance;
  letPass({ hours: 5 });
  await game.settle();
  const [old] = tasks(Caravan.fight);
  popup.show(old!.taskIndex);
  // Checked before the game settles: `show` must not open the popup for the old task even briefly.
  expect(popup.isOpen).toBe(false);
  await game.settle();
  expect(market().getMarketTask(old!.taskIndex)).toBeUndefined();
  const [other] = tasks(Caravan.fight);
  popup.show(other!.taskIndex);
  expect(popup.isOpen).toBe(true);
});

test('two escorts set out one after the other, and each reward waits for its own tap', async () => {
  const popup = ShiChangRandomTaskPanel.instance;
  const escorts = tasks(Caravan.escort).filter(({ taskProcNum }) => taskProcNum === Progress.open);
  for (const { taskIndex } of escorts) {
    popup.show(taskIndex);
    await tap(popup.btn1);
    // The popup closes itself once a cart sets out, so each escort needs its own `show`. The task
    // is looked up by index again to see its present state.
    expect([popup.isOpen, market().getMarketTask(taskIndex)?.isOnRoad]).toEqual([false, true]);
  }
  letPass({ minutes: 6 });
  await game.settle();
  const [first] = escorts;
  popup.show(first!.taskIndex);
  expect([popup.btn2.visible, popup.btn2.enabled, popup.taskProcGrp.visible]).toEqual([true, true, false]);
  await tap(popup.btn2);
  expect([popup.isOpen, market().getMarketTask(first!.taskIndex)]).toEqual([false, undefined]);
});

test('paying for a task completes that task and no other', async () => {
  const [paid] = tasks(Caravan.delivery).filter(({ isDone }) => !isDone);
  await game.tell(new ShiChangTask6546Event({ index: paid!.taskIndex, type: TakeOn.pay }));
  expect(market().getMarketTask(paid!.taskIndex)).toMatchObject({ isDone: true, taskProcNum: Progress.paid });
  // The fights are still undone here, so a payment that completed more than its own task would
  // show.
  expect(tasks(Caravan.fight).some(({ isDone }) => isDone)).toBe(false);
});

test("a cart waits at the start of its road, drives by the server's clock, and waits at the end", () => {
  const now = serverNow();
  const cart = Object.assign(new ShiChangTaskVo(), { type: Caravan.escort, difficulty: 2, time: 100 });
  // A task that is neither on the road nor done has share 0, the first point. The first stretch
  // leads right and up, hence north-east.
  expect(cartAt(cart, now)).toMatchObject({ x: 918, y: 1171, facing: Facing.northEast });
  // With 25 of 100 seconds left the share is 0.75. The road is about 2066 points long, so the cart
  // has driven 1549 of them, which is 80% of the fifth stretch, from 291, 784 to 948, 387.
  Object.assign(cart, { taskProcNum: Progress.accepted, taskEndTime: now + 25_000 });
  const { x, y, facing } = cartAt(cart, now);
  expect([Math.round(x), Math.round(y), facing]).toEqual([818, 465, Facing.northEast]);
  cart.taskEndTime = now;
  expect(cartAt(cart, now)).toMatchObject({ x: 1270, y: 307 });
});

test('the patrol walks out in file, turns, comes back and rests', () => {
  // A round takes 153 seconds: 60 out, 3 standing, 60 back and 30 of rest. One sample per second
  // covers the first round.
  const seen = Array.from({ length: 152 }, (_, second) => patrolAt(second * 1000));
  expect(seen[0]!.filter(Boolean)).toHaveLength(1);
  // At 125 seconds even the first soldier has been back for two.
  expect(seen[125]!.filter(Boolean)).toEqual([]);
  // At 62 seconds the first soldier stands at the far end of the way.
  expect(patrolWays.map((way) => way.at(-1)!.x)).toContain(Math.round(seen[62]![0]!.x));
  for (const [first, second] of seen) {
    if (first && second) expect(Math.hypot(first.x - second.x, first.y - second.y)).toBeGreaterThan(30);
  }
  // Looks at 300 rounds, each 60 seconds in, when the first soldier reaches the end. The three
  // ways end at different x, so three distinct values show that every way gets used.
  const ways = Array.from({ length: 300 }, (_, round) => patrolAt(round * 153_000 + 60_000)[0]?.x);
  expect(new Set(ways.map((x) => Math.round(x ?? 0))).size).toBe(3);
});

test('a jump link opens a building, even when the town is open already', async () => {
  // The last number is the `id` of the place: 6 is `supplies`, whose door opens
  // `ShiChangShopPanel`. The town has been open since `beforeAll`.
  GuideManager.show('1,273,6');
  await vi.waitFor(() => expect(ShiChangShopPanel.instance.parent).toBeDefined());
});
