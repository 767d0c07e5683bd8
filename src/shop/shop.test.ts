/*
 * Checks purchase limits, prices, random offers and the quantity popup. Some tests go through the
 * sandbox server, others feed ShopData directly to reach states that are hard to get by playing.
 * ShopData and RoleData are singletons that keep their contents between tests, so a test sets the
 * values it relies on or compares with a count taken before.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { letPass } from '../../sandbox/server/clock';
import { count, gain } from '../../sandbox/server/goods';
import { type Player, players } from '../../sandbox/server/Player';
import { tellShop } from '../../sandbox/server/shop/shops';
import { TestGame } from '../../sandbox/server/testGame';
import { ActivityData } from '../activity/ActivityData';
import { Common } from '../core/Common';
import { TimeInfoEvent } from '../core/CoreEvents';
import type { MvcEvent } from '../core/mvc/MvcEvent';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { Group, List, Stage } from '../engine';
import { RoleData } from '../heroes/RoleData';
import { amountOf } from '../ui/cells/things';
import { ErrorCode } from '../ui/text/ErrorCode';
import { buyOne } from './buying';
import { goodsCame } from './goodsCame';
import { limitText, priceOf } from './prices';
import { ShopData } from './ShopData';
import { ShopDefinition, ShopVo } from './ShopDefinition';
import { ShopExchangeInfoEvent, ShopInfoEvent, ShopUpdateInfoEvent1 } from './ShopEvents';
import { ShopUsePanel } from './ShopUsePanel';
import { showGoods } from './showGoods';

let game: TestGame;
let player: Player;
const shop = ShopData.instance;
const role = RoleData.instance;
/**
 * Error messages are recorded instead of shown, so that a test can read their codes. Clearing the
 * mock before each test drops the calls but keeps this empty implementation.
 */
const floated = vi.spyOn(ErrorCode, 'addCode').mockImplementation(() => {});

/** Dispatches an event and waits until the server's reply has been handled. */
async function tell(event: MvcEvent): Promise<void> {
  dispatch(event);
  await game.settle(1);
}

beforeAll(async () => {
  game = await TestGame.start();
  await game.login('shopper');
  player = players.of('shopper')[0]!;
  gain(player, '[gold:0:1]');
  await game.settle(1);
});
afterAll(() => game.stop());
beforeEach(() => {
  // A new stage for each test, so that a popup left open by one is not on the stage of the next.
  Common.stage = new Stage();
  floated.mockClear();
});

test('purchases count against the limit of the goods until the next day', async () => {
  await tell(new ShopInfoEvent(1));
  const card = shop.goodsOf(1).find(({ id }) => id === 101)!;
  expect([shop.left(card), limitText(card)]).toEqual([10, '今日限购 0/10']);

  // The goods and the item they contain both have the id 101. The player may own some already, so
  // the difference is checked.
  const cards = count(player, 'item', 101);
  await tell(new ShopExchangeInfoEvent(1, 101, 4));
  expect([count(player, 'item', 101) - cards, shop.left(card)]).toEqual([4, 6]);
  // A copy of the record has the same count.
  expect(shop.bought(ShopDefinition.instance.getVo(101))).toBe(4);

  // Only 6 are left, so a request for 7 is refused as a whole and not cut down to 6.
  await tell(new ShopExchangeInfoEvent(1, 101, 7));
  expect([shop.left(card), count(player, 'item', 101) - cards]).toEqual([6, 4]);
  // The client asks for the time before and after the jump, so that it can notice the change of
  // day.
  await game.tell(new TimeInfoEvent());
  letPass({ days: 1 });
  await game.tell(new TimeInfoEvent());
  expect(shop.left(card)).toBe(10);
});

test('purchases count by day, in total, by week and by month, and are still known after the shop is requested again', async () => {
  // Takes one row for each kind of limit, without a VIP requirement, and gives the player its
  // price so that the purchase can't fail for lack of money.
  const sold = [1, 2, 3, 4].map((period) => {
    const row = ShopDefinition.instance.getShopBuyType(6).find((one) => one.buy_type === period && !one.vip)!;
    gain(player, row.price);
    return row;
  });
  for (const { id } of sold) await tell(new ShopExchangeInfoEvent(6, id, 1));
  // A reply without counts clears what the client knew. The counts that come back below are
  // therefore the server's own.
  shop.setShop({ shopId: 6 }, sold);
  const bought = () => sold.map((row) => shop.bought(row));
  expect(bought()).toEqual([0, 0, 0, 0]);
  await tell(new ShopInfoEvent(6));
  expect(bought()).toEqual([1, 1, 1, 1]);
});

test('each item of a random offer can be bought once, and refreshes cost gold after the free ones', async () => {
  await tell(new ShopInfoEvent(2));
  const [first] = shop.goodsOf(2);
  expect([shop.goodsOf(2).length, shop.left(first!)]).toEqual([8, 1]);
  await tell(new ShopExchangeInfoEvent(2, first!.id, 1));
  expect(shop.left(first!)).toBe(0);

  const { gold } = role;
  // Three refreshes are free and leave the gold as it was; the fourth costs 10. A refresh also
  // draws new goods, so the first place can be bought from again.
  for (const _ of [1, 2, 3]) await tell(new ShopUpdateInfoEvent1(2));
  expect([role.gold, shop.replyOf(2)!.resetNum, shop.left(shop.goodsOf(2)[0]!)]).toEqual([gold, 3, 1]);
  await tell(new ShopUpdateInfoEvent1(2));
  expect(role.gold).toBe(gold - 10);
});

test('the note about an empty shop appears only after the shop has replied', () => {
  const none = new Group();
  // Both calls share one `none`. That works because showGoods hides it first, so the result for
  // 998 does not carry over to 999, which has no reply.
  const isEmpty = (shopId: number) => {
    showGoods(new List(), shopId, none);
    return none.visible;
  };
  shop.setShop({ shopId: 998 }, []);
  expect([isEmpty(998), isEmpty(999)]).toEqual([true, false]);
});

test('goods that belong to another shop can be bought once in a random offer', () => {
  // Goods without a limit of their own, so the limit of one found below can come only from the
  // random offer.
  const other = ShopDefinition.instance.rows.find(({ shopId, buy_type }) => shopId === 1 && !buy_type)!;
  const offered = Object.assign(ShopDefinition.instance.getVo(other.id), { shopId: 2 });
  shop.setShop({ shopId: 2, goodsInfo: [other.id] }, [offered]);
  goodsCame(new ShopExchangeInfoEvent(2, other.id, 1), {});
  expect(shop.left(offered)).toBe(0);
});

test('in a newly drawn offer, no item counts as bought', () => {
  const daily = goods({ shopId: 5, buy_type: 1, buy_number: 2 });
  // Goods 7 were bought twice with a limit of 2, so none are left. The next reply brings a list of
  // drawn goods and no counts, which makes both available again.
  shop.setShop({ shopId: 5, limitDailyReset: { 7: 2 } }, [daily]);
  expect(shop.left(daily)).toBe(0);
  shop.setShop({ shopId: 5, goodsInfo: [7] }, [daily]);
  expect(shop.left(daily)).toBe(2);
});

test('a shop is marked when the server sends its new goods', async () => {
  tellShop(player, 1);
  await game.settle(1);
  expect(shop.noteShopId).toBe(1);
});

test('a monthly card raises a limit only once, however often the record is read', () => {
  // With the card running, the limit of goods 101 is 12 instead of 10. Three reads must give 12
  // each time, not 12, 14, 16, and without the card it is 10 again, so the raise must not be
  // stored in the shared row.
  ActivityData.instance.actList[19] = { endTime: 0, goodsMap: { 1901: 0 } };
  const limits = [1, 2, 3].map(() => ShopDefinition.instance.getVo(101).buy_number);
  ActivityData.instance.actList = {};
  expect([limits, ShopDefinition.instance.getVo(101).buy_number]).toEqual([[12, 12, 12], 10]);
});

/**
 * Makes a record for tests: goods 7 of shop 1 for 30 gold, unless `fields` says otherwise. Tests
 * further up can use it too, because their callbacks run after the whole module has loaded.
 */
const goods = (fields: Partial<ShopVo>) =>
  Object.assign(new ShopVo(), { id: 7, shopId: 1, reward: '[item:101:1]', price: '[gold:0:30]' }, fields);

test('prices with a discount are rounded up', () => {
  const price = (price: string, discount: number) => amountOf(priceOf({ price, discount })!);
  // Half of 15 is 7.5 and becomes 8. A discount of 0 means that there is none, so 100 stays 100
  // and does not become free.
  expect([price('[gold:0:15]', 50), price('[gold:0:100]', 0)]).toEqual([8, 100]);
  expect(priceOf(goods({ price: '' }))).toBeUndefined();
});

test("buying a single item shows the reason when the player can't buy it", () => {
  // Counts the requests and keeps them from the server. It has to be restored at the end, or later
  // requests would go nowhere.
  const bought = vi.spyOn(Common.service, 'request').mockImplementation(() => 0);
  const tried = (fields: Partial<ShopVo>) => {
    floated.mockClear();
    bought.mockClear();
    buyOne(goods(fields));
    return [bought.mock.calls.length, floated.mock.calls[0]?.[0]];
  };
  // One gold short of 30 and one copper short of 31, but exactly enough for the 30 copper below. A
  // VIP level that is too low also stops the purchase, but without a code from `addCode`.
  Object.assign(role, { gold: 29, copper: 30, vip: 0 });
  expect([tried({}), tried({ price: '[copper:0:31]' }), tried({ vip: 5 })]).toEqual([
    [0, 1352],
    [0, 100124],
    [0, undefined],
  ]);
  expect(tried({ price: '[copper:0:30]' })).toEqual([1, undefined]);
  bought.mockRestore();
});

test('the quantity is limited by what the player may buy and can afford', () => {
  const popup = ShopUsePanel.instance;
  const chosen = () => Number(popup.numLb.text);
  // Sends what a touch on the button would send, and returns the quantity chosen afterwards.
  const press = (button: 'btn0' | 'btn1' | 'btn2' | 'btn4', times = 1) => {
    for (let i = 0; i < times; i++) {
      popup[button].emit('begin');
      popup[button].emit('tap');
    }
    return chosen();
  };
  Object.assign(role, { gold: 250, vip: 5 });
  popup.show(goods({ vip: 6 }));
  expect(popup.isOpen).toBe(false);
  popup.show(goods({ id: 101 }));
  // 250 gold pays for 8 at 30 each, which is 240; a ninth would need 270.
  expect([press('btn1'), popup.lb4.text, press('btn2')]).toEqual([8, '240', 1]);
  expect(floated).not.toHaveBeenCalled();
  popup.show(goods({ buy_type: 1, buy_number: 2 }));
  // Four presses each way stop at the limit of 2 and at the minimum of 1.
  expect([press('btn0', 4), press('btn4', 4)]).toEqual([2, 1]);

  const daily = goods({ buy_type: 1, buy_number: 2 });
  shop.changeBuySingle(daily, 1);
  popup.show(daily);
  expect(press('btn0', 4)).toBe(1);
  // The limit resets at midnight while the popup is open.
  shop.setShop({ shopId: daily.shopId }, [daily]);
  // Raising `update` announces the change to the open popup, which then has to allow 2 again
  // instead of 1.
  shop.update++;
  expect(press('btn0', 4)).toBe(2);

  role.gold = 0;
  popup.show(goods({}));
  // Without gold the quantity stays at 1, and the press gives the general code for too little
  // money. The code for gold appears only on the attempt to buy.
  expect([press('btn0'), floated.mock.calls]).toEqual([1, [[13610]]]);
  // This error code leads to where gold is sold.
  popup.useBag();
  expect(floated).toHaveBeenLastCalledWith(1352);

  // More were bought than the limit allows, 3 of 2. The quantity must still show 1, not zero or
  // less, and the button is disabled.
  shop.setShop({ shopId: 1, limitNeverReset: { 7: 3 } }, [goods({ buy_type: 2, buy_number: 2 })]);
  popup.show(goods({ buy_type: 2, buy_number: 2 }));
  expect([popup.btn.enabled, chosen()]).toEqual([false, 1]);
});
