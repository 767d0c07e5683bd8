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
const [SMALL, LARGE] = [1000, 1001];
const FAILED = '充值失败!';
const BOUGHT = '购买成功';

let game: TestGame;
let player: Player;
const orders = vi.fn<(order?: { cpOrderId: string }) => void>();
const floated = vi.fn();

const buy = (goods: number) => dispatch(new ActivityPayEvent(GOLD, goods));
const read = () => Alert.instance.txt.text;
const isOrdered = () => vi.waitFor(() => expect(orders).toHaveBeenCalled());

/** The phone's own screen has come and gone. */
async function paid(goods: number): Promise<void> {
  buy(goods);
  await game.settle();
  await isOrdered();
  pay(orders.mock.lastCall![0]!.cpOrderId);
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
  page.pf = '20002';
  Main.loginVars = {};
  RoleData.instance.pid = player.pid;
  clock.run(3000);
  orders.mockClear();
  floated.mockClear();
});
afterEach(() => Alert.instance.detach());
afterAll(() => game.stop());

test('the server hears once of each payment that the player has read of it', async () => {
  for (const goods of [SMALL, SMALL, LARGE]) await paid(goods);
  const thanks = [read()];
  Alert.instance.back();
  thanks.push(read());
  Alert.instance.back();
  await game.settle(4);
  expect(thanks.map((text) => text.match(/\d+元宝/)?.[0])).toEqual(['60元宝', '300元宝']);
  // What it has not heard of it would tell again.
  await game.login('payer');
  await game.settle();
  expect(Alert.instance.isOpen).toBe(false);
});

test('who pays while his connection is lost has his goods, and the thanks, when he is back', async () => {
  buy(SMALL);
  await game.settle();
  await isOrdered();
  const gold = count(player, 'gold');
  Common.service.close();
  pay(orders.mock.lastCall![0]!.cpOrderId);
  await game.connect();
  await game.login('payer');
  await game.settle();
  expect([count(player, 'gold') - gold, read()]).toEqual([60, expect.stringContaining('60元宝')]);
  Alert.instance.back();
  await game.settle();
});

test('an answer that comes after the player has read of a failure takes no money', async () => {
  const sent = vi.spyOn(Common.service, 'request').mockImplementationOnce(() => {});
  buy(SMALL);
  const request = sent.mock.lastCall![0] as Request;
  request.lost?.();
  expect(floated).toHaveBeenCalledWith(0, FAILED);
  request.callback?.call(request.thisObj, true, { ext: 'late', sign: 'x' }, request);
  buy(SMALL);
  await game.settle();
  await isOrdered();
  expect(orders.mock.calls.map(([order]) => order!.cpOrderId)).toEqual([expect.not.stringMatching('late')]);
  sent.mockRestore();
});

test('half a second after the first tap a second one opens no other payment, on any channel', async () => {
  page.pf = Main.PF_YARROW;
  buy(LARGE);
  await game.ask(RmList.WAR_TIME);
  await isOrdered();
  clock.run(500);
  buy(LARGE);
  await game.ask(RmList.WAR_TIME);
  expect(orders).toHaveBeenCalledOnce();
});

test('what waits for a top-up is bought as soon as there is a line, and called bought when it is', async () => {
  page.pf = Main.PF_YN;
  const role = RoleData.instance;
  const toppedUp = async (money: number) => {
    role.recharge_amount = money;
    Main.buyItem();
    await game.tell(new TimeInfoEvent());
    await game.settle();
  };
  role.recharge_amount = 1;
  buy(LARGE);
  expect([ShopData.instance.buyId, read()]).toEqual([LARGE, expect.stringContaining('Bích Ngọc')]);
  // Still too little: it waits on.
  await toppedUp(2);
  expect(ShopData.instance.buyId).toBe(LARGE);

  // The connection is lost behind the phone's own screen, and the page loads anew.
  Common.service.close();
  Main.buyItem();
  await game.connect();
  await game.login('payer');
  // It is nobody else's.
  role.pid = 1;
  expect(ShopData.instance.buyId).toBe(0);
  Object.assign(role, { pid: player.pid, recharge_amount: 100 });
  expect(ShopData.instance.buyId).toBe(LARGE);
  Alert.instance.detach();
  await game.tell(new TimeInfoEvent());
  await game.settle();
  expect([ShopData.instance.buyId, Alert.instance.isOpen, read()]).toEqual([0, true, BOUGHT]);

  // Nothing waits; then the server refuses.
  Alert.instance.detach();
  await toppedUp(100);
  ShopData.instance.buyId = LARGE;
  game.server.fail('ACTIVITTY_PAY', 100225);
  await toppedUp(100);
  expect(Alert.instance.isOpen).toBe(false);
  expect(floated).toHaveBeenCalledWith(0, FAILED);
});

test('what he would not top up for is not ordered by itself', () => {
  page.pf = Main.PF_YN;
  RoleData.instance.recharge_amount = 1;
  buy(LARGE);
  Alert.instance.back();
  expect(ShopData.instance.buyId).toBe(0);
  sessionMemory.remove('toppedUp');
});
