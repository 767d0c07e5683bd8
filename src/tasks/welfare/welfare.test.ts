/*
 * Plays through signing in, the fortune cat and the welfare shop against the sandbox server, and
 * checks the width of the progress bar. The tests share one game and the login of the first test,
 * so their order matters: the third one needs the free draws to be used up by the second. Most
 * steps send an event or request, wait for it, and then read the client's data.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { letPass, now } from '../../../sandbox/server/clock';
import { command } from '../../../sandbox/server/console';
import { players } from '../../../sandbox/server/Player';
import { pay } from '../../../sandbox/server/shop/payments';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { ActivityData } from '../../activity/ActivityData';
import { ActivityDrawEvent } from '../../activity/ActivityEvents';
import { BossData } from '../../campaign/BossData';
import { Common } from '../../core/Common';
import { RmList } from '../../core/net/RmList';
import { ServerClock } from '../../core/time/serverNow';
import { clock, type DisplayObject, Stage, TouchInput } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { Alert } from '../../ui/dialogs/Alert';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { barWidth } from '../ChestCell';
import { Welfare5 } from './Welfare5';
import { FREE_DRAWS, WELFARE_SHOP, WelfareData } from './WelfareData';
import {
  QianDaoEvent,
  QianDaoLQEvent,
  QianDaoRWLQEvent,
  Welfare5Event4364,
  Welfare5Event4365,
  Welfare5Event4366,
} from './WelfareEvents';

useTables();
const welfare = () => WelfareData.instance;
let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
  vi.spyOn(ErrorCode, 'addCode').mockImplementation(() => {});
});
afterAll(() => game.stop());

test('signing today is free, a missed day costs gold, and signed days open chests', async () => {
  await game.login('signer');
  const player = players.find((one) => one.account === 'signer')!;
  command(player, 'addItem|[gold:0:1000]');
  await game.tell(new QianDaoEvent());
  // A new player starts with day 1 on any date, so no day counts as missed.
  expect(welfare().signDay).toBe(1);
  // Moves to the 4th of next month, whatever today is. From noon on 10 January it is 24.5 days to
  // 4 February, rounded up to 25, which ends at noon on the 4th. In December, month 12 rolls over
  // into January.
  const [year, month] = [new Date(now()).getFullYear(), new Date(now()).getMonth()];
  letPass({ days: Math.ceil((new Date(year, month + 1, 4).getTime() - now()) / 86_400_000) });
  await game.tell(new QianDaoEvent());
  expect([welfare().signDay, welfare().signSet, welfare().signWaits]).toEqual([4, [], true]);

  const gold = Number(RoleData.instance.gold);
  const days = welfare().list1.slice(0, 5);
  // Signs today first, then the missed days 1 and 2, and last tries day 5.
  for (const { id } of [days[3]!, days[0]!, days[1]!, days[4]!])
    await game.tell(new QianDaoLQEvent({ signDay: id }));
  // The fifth day is tomorrow, so it can't be signed yet.
  expect(welfare().signSet).toHaveLength(3);
  // An upper limit for the two missed days, since any gold among the rewards would lower the
  // difference.
  expect(gold - Number(RoleData.instance.gold)).toBeLessThanOrEqual(40);

  // Three signed days are enough for the first chest, but not for the second.
  expect([welfare().canOpenChest(1), welfare().canOpenChest(2)]).toEqual([true, false]);
  await game.tell(new QianDaoRWLQEvent({ signRewardId: 1 }));
  expect([welfare().signReward, welfare().canOpenChest(1)]).toEqual([[1], false]);

  // After midnight, the day sent by the server counts as over until a new one arrives.
  const clock = ServerClock.instance;
  // Here `clock` is the server clock and hides the engine's. Its time is put back at the end,
  // because later tests use the same instance.
  const { mvcTime } = clock;
  expect(welfare().isSignDayOver).toBe(false);
  clock.mvcTime = Number(mvcTime) + 86_400_000;
  expect(welfare().isSignDayOver).toBe(true);
  clock.mvcTime = mvcTime;
});

test('the fortune cat gives three free draws, then draws cost gold, and each chest opens once', async () => {
  await game.tell(new Welfare5Event4366());
  // `reqNum` isn't awaited. Running the engine's clock and waiting for another request gives its
  // answer time to arrive.
  BossData.instance.reqNum([FREE_DRAWS]);
  clock.run(1000);
  await game.ask(RmList.WAR_TIME);
  const gold = Number(RoleData.instance.gold);
  for (let i = 0; i < 3; i++) await game.tell(new Welfare5Event4364({ num: 1 }));
  expect([welfare().setWelfare5Note(), Number(RoleData.instance.gold)]).toEqual([false, gold]);
  await game.tell(new Welfare5Event4364({ num: 10 }));
  // 3 + 10 = 13 draws, of which only the last ten cost gold.
  expect([welfare().welfare5Num, gold - Number(RoleData.instance.gold)]).toEqual([13, 180]);
  expect([welfare().getRecBol(10), welfare().getRecBol(11)]).toEqual([true, false]);
  await game.tell(new Welfare5Event4365({ id: 10 }));
  // 13 draws would still be enough, but the id is now in `welfare5Lt1`.
  expect(welfare().getRecBol(10)).toBe(false);
});

test('without free draws, tokens and gold, a tap offers the shop and sends no request', () => {
  const question = vi.spyOn(Alert.instance, 'show').mockImplementation(() => {});
  const asked = vi.spyOn(Common.service, 'request');
  Common.stage = new Stage();
  Common.stage.addChild(Common.uiLayer);
  const page = Common.uiLayer.addChild(new Welfare5());
  const gold = RoleData.instance.gold;
  const tap = (button: DisplayObject) => {
    button.emit(new TouchInput('tap', button, 0, 0, 0));
    // Lets five seconds pass, so that timed work from one tap is over before the next.
    clock.run(5000);
  };
  // One short of what a single draw needs, so both buttons must ask.
  RoleData.instance.gold = 19;
  for (const button of [page.btn0, page.btn1]) tap(button);
  expect(question).toHaveBeenCalledTimes(2);
  // Filters by command, because the spy also records other requests of the page.
  const draws = () => asked.mock.calls.filter(([{ command }]) => command === RmList.WELFARE5P4364).length;
  expect(draws()).toBe(0);
  RoleData.instance.gold = gold;
  // With the gold restored the same tap sends a request, which proves that the zero above wasn't
  // due to a dead button.
  tap(page.btn0);
  expect(draws()).toBe(1);
  page.detach();
});

test('purchases in the welfare shop are counted by its activity', async () => {
  await game.ask(RmList.WAR_SHOPEXCHANGE, { shopId: WELFARE_SHOP, goodsId: 28501, num: 1 });
  expect(ActivityData.instance.actList[WELFARE_SHOP]?.limitMap?.[28501]).toBe(1);
});

test('goods for real money can be claimed once they are paid for', async () => {
  const [, order] = await game.ask<{ ext: string }>(RmList.ACTIVITTY_PAY, {
    shopId: WELFARE_SHOP,
    goodsId: 28502,
  });
  // Payment happens on the server, outside the client's requests. The next awaited request gives
  // the news time to reach `actList`.
  pay(order.ext);
  await game.ask(RmList.WAR_TIME);
  expect(welfare().getNoteState(28502)).toBe(true);
  await game.tell(new ActivityDrawEvent(WELFARE_SHOP, 28502));
  await game.ask(RmList.WAR_TIME);
  expect(welfare().getNoteState(28502)).toBe(false);
});

// The marks are uneven, but each segment is 96 wide. 5 lies halfway between 3 and 7, so it gives
// 96 + 48 = 144. Beyond the last mark the width stays at 5 × 96 = 480.
test.each([
  [0, 0],
  [2, 64],
  [3, 96],
  [5, 144],
  [28, 480],
  [30, 480],
])('a progress bar below chests has the right width for uneven marks: %i', (value, width) => {
  expect(barWidth(value, [3, 7, 14, 21, 28], 96)).toBeCloseTo(width);
});
