/*
 * Plays real-money purchases end to end against a sandbox server, with the global `pay` replaced
 * by a spy in the place of the phone app. An order reaches that spy with its `cpOrderId`, and a
 * test completes the payment by handing this id to the sandbox's own `pay`. One game and one
 * player, set up in `beforeAll`, serve all the tests, so state such as the channel, the player id
 * and the goods held back at the phone carries over until `beforeEach` resets it.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { count } from '../../../sandbox/server/goods';
import { type Player, players } from '../../../sandbox/server/Player';
import { pay } from '../../../sandbox/server/shop/payments';
import { TestGame } from '../../../sandbox/server/testGame';
import { Main } from '../../core/boot/Main';
import { page } from '../../core/boot/page';
import { Common } from '../../core/Common';
import { TimeInfoEvent } from '../../core/CoreEvents';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import type { Request } from '../../core/net/Outbox';
import { RmList } from '../../core/net/RmList';
import { sessionMemory } from '../../core/util/storage';
import { clock } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ShopData } from '../../shop/ShopData';
import { Alert } from '../../ui/dialogs/Alert';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { ActivityPayEvent } from '../ActivityEvents';

const GOLD = 10;
/**
 * Goods ids. The first test shows what they bring: 60元宝 for 1000 and 300元宝 for 1001.
 */
const [SMALL, LARGE] = [1000, 1001];
const FAILED = '充值失败!';
const BOUGHT = '购买成功';

let game: TestGame;
let player: Player;
const orders = vi.fn<(order?: { cpOrderId: string }) => void>();
const floated = vi.fn();

const buy = (goods: number) => dispatch(new ActivityPayEvent(GOLD, goods));
const read = () => Alert.instance.txt.text;
/**
 * Has to poll, because the command loads `./orders` with a dynamic import after the reply, so the
 * payment opens a little later than the reply arrives.
 */
const isOrdered = () => vi.waitFor(() => expect(orders).toHaveBeenCalled());

/** Buys goods and pays for them on the phone. */
async function paid(goods: number): Promise<void> {
  buy(goods);
  await game.settle();
  await isOrdered();
  pay(orders.mock.lastCall![0]!.cpOrderId);
  // Without this, the `isOrdered` of the next purchase would pass at once on the old call, and the
  // old order would be paid twice.
  orders.mockClear();
  await game.settle(3);
}

beforeAll(async () => {
  vi.stubGlobal('pay', orders);
  game = await TestGame.start();
  await game.login('payer');
  player = players.of('payer')[0]!;
  vi.spyOn(ErrorCode, 'addCode').mockImplementation(floated);
});
beforeEach(() => {
  // Some tests switch to another channel, and the channel decides whether thanks open a dialog and
  // whether a balance is needed.
  page.pf = '20002';
  Main.loginVars = {};
  RoleData.instance.pid = player.pid;
  // Longer than the 2000 ms for which goods are held back after their payment opened. Otherwise a
  // test that buys the same goods as the one before would have its purchase dropped.
  clock.run(3000);
  orders.mockClear();
  floated.mockClear();
});
afterEach(() => Alert.instance.detach());
afterAll(() => game.stop());

test('the server is told once for each payment that the player has read the thanks', async () => {
  // The two payments for SMALL share one message, so three payments give two dialogs. Closing the
  // first counts 2 unconfirmed payments and sends one confirmation; closing the second raises the
  // count without sending, and each reply then sends the next.
  for (const goods of [SMALL, SMALL, LARGE]) await paid(goods);
  const thanks = [read()];
  Alert.instance.back();
  thanks.push(read());
  Alert.instance.back();
  await game.settle(4);
  expect(thanks.map((text) => text.match(/\d+元宝/)?.[0])).toEqual(['60元宝', '300元宝']);
  // Otherwise the server would repeat the thanks at this login.
  await game.login('payer');
  await game.settle();
  expect(Alert.instance.isOpen).toBe(false);
});

test('a payment made while the connection is lost brings goods and thanks after the next login', async () => {
  buy(SMALL);
  await game.settle();
  await isOrdered();
  const gold = count(player, 'gold');
  // Closed before the payment, so that the server cannot push the result to this connection.
  Common.service.close();
  pay(orders.mock.lastCall![0]!.cpOrderId);
  await game.connect();
  await game.login('payer');
  await game.settle();
  expect([count(player, 'gold') - gold, read()]).toEqual([60, expect.stringContaining('60元宝')]);
  Alert.instance.back();
  await game.settle();
});

test('a reply that arrives after the failure message opens no payment', async () => {
  // Swallows the first request, so the test itself decides when it is lost and when it is
  // answered.
  const sent = vi.spyOn(Common.service, 'request').mockImplementationOnce(() => {});
  buy(SMALL);
  const request = sent.mock.lastCall![0] as Request;
  // Runs the refusal, which shows the failure message and marks this purchase as failed. The reply
  // passed in below then has to be ignored.
  request.lost?.();
  expect(floated).toHaveBeenCalledWith(0, FAILED);
  request.callback?.call(request.thisObj, true, { ext: 'late', sign: 'x' }, request);
  buy(SMALL);
  await game.settle();
  await isOrdered();
  // Exactly one order, from the second purchase: the failure of the first does not block a new
  // attempt for the same goods.
  expect(orders.mock.calls.map(([order]) => order!.cpOrderId)).toEqual([expect.not.stringMatching('late')]);
  sent.mockRestore();
});

test('a second tap after half a second opens no second payment, on any channel', async () => {
  page.pf = Main.PF_YARROW;
  buy(LARGE);
  await game.ask(RmList.WAR_TIME);
  await isOrdered();
  // Less than the 2000 ms of holding back, so the goods still count as being at the phone.
  clock.run(500);
  buy(LARGE);
  await game.ask(RmList.WAR_TIME);
  expect(orders).toHaveBeenCalledOnce();
});

test('goods that wait for a top-up are bought once the connection is back, and only then reported as bought', async () => {
  page.pf = Main.PF_YN;
  const role = RoleData.instance;
  // Plays a top-up: sets the new balance, calls `Main.buyItem`, and delivers the time info after
  // which waiting goods are ordered.
  const toppedUp = async (money: number) => {
    role.recharge_amount = money;
    Main.buyItem();
    await game.tell(new TimeInfoEvent());
    await game.settle();
  };
  role.recharge_amount = 1;
  buy(LARGE);
  expect([ShopData.instance.buyId, read()]).toEqual([LARGE, expect.stringContaining('Bích Ngọc')]);
  // The top-up is still too small, so the goods keep waiting.
  await toppedUp(2);
  // The repeated order clears `buyId`, finds the price still above the balance of 2, and sets
  // `buyId` again.
  expect(ShopData.instance.buyId).toBe(LARGE);

  // The connection is lost behind the phone's payment screen, and the page reloads.
  Common.service.close();
  Main.buyItem();
  await game.connect();
  await game.login('payer');
  // Another player on this phone has no goods waiting.
  role.pid = 1;
  expect(ShopData.instance.buyId).toBe(0);
  Object.assign(role, { pid: player.pid, recharge_amount: 100 });
  // The waiting goods survive the new login and belong to the player id: they are hidden for id 1
  // and back for the original one.
  expect(ShopData.instance.buyId).toBe(LARGE);
  Alert.instance.detach();
  await game.tell(new TimeInfoEvent());
  await game.settle();
  expect([ShopData.instance.buyId, Alert.instance.isOpen, read()]).toEqual([0, true, BOUGHT]);

  // A top-up with nothing waiting buys nothing. After that, the server refuses a purchase.
  Alert.instance.detach();
  await toppedUp(100);
  // Set by hand, so that the next top-up orders goods that the server then refuses.
  ShopData.instance.buyId = LARGE;
  game.server.fail('ACTIVITTY_PAY', 100225);
  await toppedUp(100);
  expect(Alert.instance.isOpen).toBe(false);
  expect(floated).toHaveBeenCalledWith(0, FAILED);
});

test('goods are not ordered later if the player declined to top up for them', () => {
  page.pf = Main.PF_YN;
  RoleData.instance.recharge_amount = 1;
  buy(LARGE);
  // Closing the dialog this way counts as cancelling, which makes the command forget the goods.
  Alert.instance.back();
  expect(ShopData.instance.buyId).toBe(0);
  sessionMemory.remove('toppedUp');
});
