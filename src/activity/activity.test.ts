/*
 * Plays activities, events and payments through a sandbox server and then reads the client's
 * shared data objects. One game and one logged-in player serve all tests, so state carries over
 * and the order of the tests matters: the exchange begun in one test is ended in the next, and the
 * pack paid for early on is looked for in the mail later. `settle` lets replies and pushes arrive
 * before anything is checked. The order forms of the payment channels are checked without the
 * server, on a made-up reply.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { beginActivity, endActivity } from '../../sandbox/server/activities';
import { count } from '../../sandbox/server/goods';
import { type Player, players } from '../../sandbox/server/Player';
import { pay } from '../../sandbox/server/shop/payments';
import { TestGame } from '../../sandbox/server/testGame';
import { Channel } from '../core/boot/Channel';
import { page } from '../core/boot/page';
import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import type { MvcEvent } from '../core/mvc/MvcEvent';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { RmList } from '../core/net/RmList';
import { ShopHallDefinition, ShopHallVo } from '../core/tables/ShopHallDefinition';
import { ServerClock, serverNow } from '../core/time/serverNow';
import { DAY } from '../core/time/units';
import { Stage } from '../engine';
import { HuoDongData } from '../events/HuoDongData';
import { RoleData } from '../heroes/RoleData';
import { ShopData } from '../shop/ShopData';
import { ShopDefinition } from '../shop/ShopDefinition';
import { ShopInfoEvent } from '../shop/ShopEvents';
import { Alert } from '../ui/dialogs/Alert';
import { ShowRwPanel } from '../ui/popups/ShowRwPanel';
import { ErrorCode } from '../ui/text/ErrorCode';
import { pagesOf } from '../ui/window/HubPageVo';
import { ActivityData, Step } from './ActivityData';
import { ActiveChangeEvent2, ActivityDrawEvent, ActivityPayEvent } from './ActivityEvents';
import { markPages } from './dayFlags';
import { noteClaim, stepOf } from './owners';
import { orderOf, type PayReply } from './payments/orders';
import { TimeHdData } from './TimeHdData';

/**
 * Goods ids are 100 times the activity id plus an index: 1804 belongs to activity 18, and 1500 to
 * activity 15.
 */
const PACKS = 18;
const TOP_UPS = 15;
const EXCHANGE = 2136;

let game: TestGame;
let player: Player;
const activities = ActivityData.instance;
const events = HuoDongData.instance;
const hub = TimeHdData.instance;
const SHOPS = { kind: 136 };
/**
 * Takes the place of the global `pay`. The recorded argument holds the `cpOrderId` with which the
 * sandbox can complete the payment.
 */
const orders = vi.fn<(order: { cpOrderId: string }) => void>();

const tell = (event: MvcEvent) => dispatch(event);
const topUps = () => pagesOf(Constants.UI_ID_ACTIVITY).find(({ tab }) => tab === 3);
const topUpWaits = () => !!topUps()?.dot?.();

beforeAll(async () => {
  vi.stubGlobal('pay', orders);
  game = await TestGame.start();
  await game.login('payer');
  player = players.of('payer')[0]!;
});
afterAll(() => game.stop());
// The value '20002' gives the order form that has a `cpOrderId`, which the first purchase test
// reads.
beforeEach(() => {
  Common.stage = new Stage();
  page.pf = '20002';
});

test('once a day all event pages are marked as not yet looked at', () => {
  const role = RoleData.instance;
  const clock = ServerClock.instance;
  // This call uses up today's marking, whatever happened at login, so the next one must leave
  // `isTrue7` off. Only the clock's move by a whole day may turn it on again.
  markPages();
  role.isTrue7 = false;
  markPages();
  expect(role.isTrue7).toBe(false);
  const before = clock.mvcTime;
  clock.mvcTime = serverNow() + DAY;
  markPages();
  expect(role.isTrue7).toBe(true);
  // Later tests read the same clock, so the extra day must not stay.
  clock.mvcTime = before;
});

describe('activities', () => {
  test('a pack is paid for on the phone, then claimed, and also counts towards the top-up steps', async () => {
    beginActivity(player, PACKS);
    beginActivity(player, TOP_UPS);
    await game.settle();
    const pack = ShopDefinition.instance.row(1804);
    expect([activities.getTime(PACKS) > 0, stepOf(pack), topUpWaits()]).toEqual([true, Step.running, false]);

    tell(new ActivityPayEvent(PACKS, 1804));
    await game.settle();
    await vi.waitFor(() => expect(orders).toHaveBeenCalledOnce());
    // The phone has not opened its payment screen yet, so a second tap must not order again.
    tell(new ActivityPayEvent(PACKS, 1804));
    await game.settle(1);
    expect([stepOf(pack), orders.mock.calls.length]).toEqual([Step.running, 1]);
    pay(orders.mock.calls[0]![0].cpOrderId);
    await game.settle();
    // Paying moves the pack from `running` to `waits`, not to `taken`: the reward still has to be
    // claimed.
    expect([events.getState(pack), stepOf(pack)]).toEqual([1, Step.waits]);
    // The only purchase was the pack, yet a top-up step now waits, because the same payment counts
    // for both activities.
    expect([topUpWaits(), Alert.instance.txt.text]).toEqual([true, '您已成功购买元宝礼包，祝您游戏愉快！']);

    const gold = count(player, 'gold');
    for (const goods of [1500, 1501]) {
      tell(new ActivityDrawEvent(TOP_UPS, goods));
      await game.settle();
    }
    // Both claims together bring 260 gold. The dot going out also shows that no further step is
    // reached, which the next claim relies on.
    expect([topUpWaits(), count(player, 'gold') - gold]).toEqual([false, 260]);
    expect(ShowRwPanel.instance.reward.length).toBeGreaterThan(0);
    // Step 1505 is not reached yet, so the claim must leave no trace in `goodsMap`.
    tell(new ActivityDrawEvent(TOP_UPS, 1505));
    await game.settle();
    expect(activities.getState(TOP_UPS, 1505)).toBe(0);
  });

  test('the goods of an exchange are loaded when it starts', async () => {
    beginActivity(player, EXCHANGE);
    await game.settle();
    // The first round brings the news that the exchange has begun, the second the goods that are
    // loaded because of it.
    await game.settle();
    expect(ShopData.instance.goodsOf(EXCHANGE).length).toBe(8);
    expect([hub.idOf(SHOPS), hub.isOn(SHOPS)]).toEqual([EXCHANGE, true]);
  });

  test('an event that has ended or was called off does not run', async () => {
    // A one-digit time is taken as seconds, so this end lies in 1970. `running` finds nothing, but
    // `idOf` falls back to the id that is still registered in `actList`. Once the server calls the
    // event off, that entry no longer counts either, and a search by kind has no other id to
    // offer, hence 0.
    activities.actList[EXCHANGE]!.endTime = 1;
    expect([hub.idOf(SHOPS), hub.isOn(SHOPS)]).toEqual([EXCHANGE, false]);
    endActivity(player, EXCHANGE);
    await game.settle();
    expect([hub.idOf(SHOPS), activities.getState1(EXCHANGE)]).toEqual([0, true]);
  });

  test('events end at midnight, and packs that were paid for but not claimed arrive by mail', async () => {
    const { endTime = 0 } = activities.actList[PACKS] ?? {};
    // The server sends this end time in seconds, while `Date` takes ms.
    expect(new Date(endTime * 1000).getHours()).toBe(0);
    await game.nextDay(7);
    expect([hub.isOn({ kind: PACKS }), activities.getTime(PACKS) > 0]).toEqual([false, false]);
    const [, mails] = await game.ask<{ attach: string }[]>(RmList.WAR_EMAIL);
    const pack = ShopDefinition.instance.row(1804);
    // The pack is the one paid for in the first test of this group, which never claimed it.
    expect(mails.map(({ attach }) => attach)).toContain(pack.reward);
  });

  test('an event that starts again has forgotten the purchases of its last round, even before its page asks', async () => {
    const exchange = 2060;
    const shop = ShopData.instance;
    beginActivity(player, exchange);
    await game.settle();
    dispatch(new ShopInfoEvent(exchange));
    await game.settle();
    const goods = shop.goodsOf(exchange)[0]!;
    // Buying the full `buy_number` at once uses up the limit.
    shop.changeBuySingle(goods, goods.buy_number);
    expect(shop.left(goods)).toBe(0);
    endActivity(player, exchange);
    await game.settle();
    // Some shops stay open after their event, so purchases count until the event starts again.
    expect(shop.left(goods)).toBe(0);
    beginActivity(player, exchange);
    await game.settle();
    expect(shop.left(goods)).toBe(goods.buy_number);
  });

  test('the end time is understood in seconds and in ms', () => {
    const time = serverNow();
    activities.actList[1] = { endTime: Math.round(time / 1000) + 500 };
    activities.actList[2] = { endTime: time + 500_000 };
    // Rounding to whole seconds can shift the end by up to half a second, so a difference below 5
    // is accepted. The check in ms is exact, which works only while `serverNow` returns the same
    // value throughout the test.
    expect(activities.getLastTime(1) / 1000).toBeCloseTo(500, -1);
    expect(activities.getLastTime(2)).toBe(500_000);
  });

  test('each activity records a claim in its own way', () => {
    // Replaces the whole list, so activities begun by earlier tests are gone from the client
    // afterwards.
    activities.actList = {
      19: { endTime: 0, goodsMap: { 1900: 3 } },
      114: { endTime: 0, consumeMap: { 11400: { consume: 9 } } },
      127: { endTime: 0, goodsMap: { 12702: 2 } },
    };
    for (const [id, goods] of [
      [19, 1900],
      [114, 11400],
      [127, 12702],
      [99, 9900],
    ] as const)
      noteClaim(id, goods);
    // The card had 3 days claimed and becomes -4: one day more, negative because today is done.
    // The rebate counts its first claim. The VIP pack stays at 2, since its number counts
    // purchases. Activity 99 had no entry and gets one with the goods marked as taken.
    const { 19: cards, 114: rebate, 127: packs, 99: unknown } = activities.actList;
    expect([cards, rebate, packs, unknown]).toMatchObject([
      { goodsMap: { 1900: -4 } },
      { consumeMap: { 11400: { takeCnt: 1 } } },
      { goodsMap: { 12702: 2 } },
      { goodsMap: { 9900: 1 } },
    ]);
  });

  test('a new day counts once, whether the server or the clock reports it first', () => {
    const told = (openServerDay: number) => tell(new ActiveChangeEvent2([{ shopid: 48, openServerDay }]));
    const seen: number[] = [];
    const midnight = () => {
      activities.beginDay();
      seen.push(activities.mvcDay);
    };
    // After days 2 and 3 are told, `mvcDay` is 3 and `lastDay` at most 2, so the first midnight
    // adds nothing and only catches up. At the second both are 3, so the clock counts on to 4. Day
    // 5 is again told ahead of its midnight and stays 5.
    told(2);
    told(3);
    midnight();
    midnight();
    told(4);
    told(5);
    midnight();
    // An operator has restarted the opening days.
    told(1);
    // Being told day 1 also lowers `lastDay` from 5 to 1. The two are equal again, so midnight
    // counts on to 2; otherwise the day would stay at 1.
    midnight();
    expect(seen).toEqual([3, 4, 5, 2]);
  });

  test('the second day of a fund begins at midnight', () => {
    const bought = new Date(2030, 0, 1, 23, 59).getTime();
    activities.actList[13] = { endTime: 0, goodsMap: { 1301: 1 }, payTime: bought / 1000 };
    const waits = (time: number) => {
      ServerClock.instance.mvcTime = time;
      return [activities.fundDay(13), activities.setNote13()];
    };
    // One second after the purchase it is 23:59:01, still day 1, whose goods 1301 are claimed.
    // After 61 seconds it is 00:00:01, just over one day since the midnight before the purchase,
    // which rounds up to day 2 with its goods unclaimed.
    expect([waits(bought + 1000), waits(bought + 61_000)]).toEqual([
      [1, false],
      [2, true],
    ]);
  });

  test('the first day of a fund can be claimed at once, the second after midnight', async () => {
    beginActivity(player, 13);
    const [, order] = await game.ask<PayReply>(RmList.ACTIVITTY_PAY, { shopId: 13, goodsId: 1300 });
    pay(order.ext!);
    await game.settle();
    // `ask` returns whether the server accepted, then the reply. Asking directly tests the
    // server's own rule, not the client's checks.
    const claims = async (goodsId: number) =>
      (await game.ask(RmList.ACTIVE_DRAW, { shopId: 13, goodsId }))[0];
    expect([activities.fundDay(13), activities.setNote13()]).toEqual([1, true]);
    // Goods 1300 are the fund itself, and 1301 its first day. The second claim of 1301 fails as a
    // repeat, and 1302 because its day has not come.
    expect([await claims(1301), await claims(1301), await claims(1302)]).toEqual([true, false, false]);
    await game.nextDay();
    expect([await claims(1302), await claims(1303)]).toEqual([true, false]);
  });

  test("some activities are open in the server's first days without being registered", () => {
    const time = vi.spyOn(RoleData.instance, 'getMvcTime', 'get');
    const daysLeft = (open_day: number, run_day: number, day: number) => {
      ShopHallDefinition.instance.list[900] = Object.assign(new ShopHallVo(), { type: 2, open_day, run_day });
      // Sets the time to the middle of the given day, counted from 1: day 3 means 2.5 days have
      // passed.
      time.mockReturnValue((day - 0.5) * 86400);
      return activities.getTime(900) / 86400;
    };
    // An event that opens on day 3 for 2 days ends when 4 days have passed. On day 2 it is not
    // open yet, so 0; on day 3 there remain 4 - 2.5 = 1.5 days; on day 5 the result would be
    // negative and is cut to 0.
    expect([2, 3, 4, 5].map((day) => daysLeft(3, 2, day))).toEqual([0, 1.5, 0.5, 0]);
    expect([1, 2, 3].map((day) => daysLeft(1, 2, day))).toEqual([1.5, 0.5, 0]);
    time.mockRestore();
  });
});

describe('payments', () => {
  afterEach(() => {
    Channel.loginVars = {};
    page.pf = '20002';
  });

  const order = (channel: number, reply: PayReply = {}, vars: typeof Channel.loginVars = {}) => {
    // With `page.pf` cleared, the channel is named by `loginVars` alone.
    page.pf = undefined;
    Channel.loginVars = { pf: channel, sid: 7, ...vars };
    const goods = Object.assign(ShopDefinition.instance.getVo(1300), { rmb: 6, name: '礼包' });
    return orderOf(goods, { ext: 'no1', sign: 'sig', timestamp: 5, ...reply });
  };

  // Each row holds a channel, the expected order and changes to the reply. The price is 6, so 60
  // and 600 show channels that want it times 10 or 100, and 'no1_7' joins the order number with
  // server 7. An expected `undefined` means that no order is made, as for some values of `sign`.
  test.each<[number, object | string | undefined, PayReply?]>([
    [Channel.PF_COBB, { goodsId: 1300, money: 6, ext: 'no1_7', sign: 'sig' }],
    [Channel.PF_TARN, { object_name: '充值6元', game_payorder: 'no1', game_server: 7 }],
    [Channel.PF_FENN, { game_price: '6.00', subject: '礼包_6', stime: 5 }],
    [Channel.PF_MOTT, { pay_type: 'plume', out_order_no: 'no1_7', price: 6 }],
    [Channel.PF_LUSK, { order: 'no1_7', fee: 6 }],
    [Channel.PF_BRAE, { cost: 600, game_orderno: 'no1' }],
    [Channel.PF_PORTAL, { pid: 'p1300', txid: 'no1' }],
    [Channel.PF_PLUME, { money: 60 }, { sign: '-1' }],
    [Channel.PF_PLUME, undefined, { sign: 1 }],
    [Channel.PF_YARROW, { fee: 600, serverid: '7', check: 'sig' }],
    [Channel.PF_ORRIN, { mark: 'no1' }],
    [Channel.PF_VESK, { prepayId: 'sig', starCurrency: 60 }],
    [Channel.PF_VESK, undefined, { sign: -1 }],
    [Channel.PF_HOBBET, { cpOrderNo: 'no1', count: 1, quantifier: '个' }],
    [Channel.PF_QUILL, { ext: 'no1', amount: 6 }],
    [Channel.PF_CALDER, { orderId: 'no1', productId: undefined }],
    [Channel.PF_YN, undefined],
    [Channel.PF_WEND, { total_fee: 6, body: '礼包' }],
    [Channel.PF_JP, { itemid: 1300, chargecoin: 6 }],
    [Channel.PF_SORREL, { order: { amount: 6, timestamp: 5 }, checkin: { exts: 'sig' } }],
    [
      Channel.PF_SORREL1,
      { orderID: 'a', extension: '{"b":1}' },
      { sign: '{"orderID":"a","extension":{"b":1}}' },
    ],
    [Channel.PF_SORREL2, { any: 1 }, { sign: '{"any":1}' }],
    [Channel.PF_SORREL3, { customerId: 3, transAmount: 6 }, { sign: '{"customer_id":3,"trans_amount":6}' }],
    [Channel.PF_SORREL3, undefined, { sign: '' }],
    [Channel.PF_SORREL4, { price: 600, ext: 'no1' }],
    [Channel.PF_SORREL5, { tid: 'sig' }],
    [Channel.PF_SORREL6, { productAmount: 600, notiUrl: 'sig' }],
    [Channel.PF_SORREL7, { feeValue: 600, cpUserInfo: '7' }],
    [Channel.PF_SORREL8, { paySign: 'p', token: undefined }, { sign: '{"paySign":"p"}' }],
    [Channel.PF_SORREL9, 'sig'],
    [20002, { cpOrderId: 'no1', money: 6, productName: '礼包' }],
  ])('channel %i gets the order in its form', (channel, expected, reply) => {
    const made = order(channel, reply);
    // Objects may have more fields than the row lists, but a plain string or `undefined` must
    // match exactly.
    if (expected && typeof expected === 'object') expect(made).toMatchObject(expected);
    else expect(made).toBe(expected);
  });

  test('in a browser, products are looked up under the web platform', () => {
    // The same channel has no `productId` in the table above, where `isH5` is not set.
    page.isH5 = true;
    expect(order(Channel.PF_CALDER)).toMatchObject({ productId: 'com.example.fund' });
    page.isH5 = undefined;
  });

  test('an unreadable signature leads to an error message', async () => {
    const floated = vi.spyOn(ErrorCode, 'addCode').mockImplementation(() => {});
    // This channel reads `sign` as JSON, as its row above shows, so a signature that is not JSON
    // makes the order fail.
    page.pf = Channel.PF_SORREL2;
    vi.spyOn(console, 'error').mockImplementationOnce(() => {});
    tell(new ActivityPayEvent(13, 1300));
    await game.settle();
    await vi.waitFor(() => expect(floated).toHaveBeenCalledWith(0, '充值失败!'));
  });
});
