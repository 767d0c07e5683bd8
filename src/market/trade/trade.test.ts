/*
 * Plays the market through its real panels against a sandbox server: a test emits taps, waits with
 * settle, and compares what a panel shows with the player's data. beforeAll loads the tables
 * before the game starts, then enters as one player who serves every test. The player, the panels
 * and the market data are shared, so goods sold in one test are gone in the next. Amounts are
 * therefore compared with values read just before, and market data that a test swaps is put back.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { command } from '../../../sandbox/server/console';
import { OtherPlayer } from '../../../sandbox/server/otherPlayer';
import { players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { BagData, type HeldItem } from '../../bag/inventory/BagData';
import { Constants } from '../../core/Constants';
import { clock, type DisplayObject } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ShopData } from '../../shop/ShopData';
import { ShiChangController } from '../ShiChangController';
import { ShiChangData } from '../ShiChangData';
import { ShiChangDefinition } from '../ShiChangDefinition';
import { ShiChangShopPanel } from './selling/ShiChangShopPanel';
import { ShiChangShopPanel1 } from './selling/ShiChangShopPanel1';
import { ShiChangShopUsePanel } from './selling/ShiChangShopUsePanel';
import { ShiChangShopUsePanel1 } from './selling/ShiChangShopUsePanel1';
import { exchangesOf, riseOf } from './selling/wares';
import { roomAt, stacksOf } from './warehouse/stacks';
import { gainText } from './workshops/gains';
import { ShiChangPanel } from './workshops/ShiChangPanel';
import { ShiChangRender1 } from './workshops/ShiChangRender1';

let game: TestGame;
const market = () => ShiChangData.instance;
const role = () => RoleData.instance;
const veteran = () => players.of('veteran')[0]!;

beforeAll(async () => {
  useTables();
  ShiChangController.listen();
  game = await TestGame.start();
  await game.enter('veteran');
  await game.open(Constants.UI_ID_SHICHANG);
  await game.settle();
});
afterAll(() => game.stop());

/** Waits for the name of a stall's owner, and for the goods that show after it. */
const arrive = async () => {
  await game.settle();
  // Moves the game's clock on, so that what waits on a timer can happen; the second settle lets
  // its results arrive.
  clock.run(300);
  await game.settle();
};
const tap = async (part: DisplayObject) => {
  part.emit('tap');
  await game.settle();
};

test('a workshop makes a product; a player with too little material pays nothing', async () => {
  const workshop = ShiChangPanel.instance;
  workshop.show(102);
  // Looks the cell up anew on each call, because showing another workshop can change the cells.
  const recipe = () => workshop.list.cellsOf(ShiChangRender1)[0]!;
  await tap(recipe().btn);
  const { btn, btn1, work } = recipe();
  expect([btn.visible, btn1.visible, work.source]).toEqual([false, false, 'muchangzhizuo']);

  workshop.show(105);
  // Takes away the whole stock of item 1405, so that the next tap is made with none left. The
  // button must stay visible and the material unchanged.
  command(veteran(), `spend|[item:1405:${BagData.instance.getCount(1405)}]`);
  await game.settle();
  const before = role().market_material;
  await tap(recipe().btn);
  expect([role().market_material, recipe().btn.visible]).toEqual([before, true]);
  workshop.close();
});

test('a workshop that the server has not told of yet shows nothing of the last one', () => {
  const workshop = ShiChangPanel.instance;
  workshop.show(102);
  const known = market().marketList;
  // The empty list stands for a server that has not answered. The old one is put back below, since
  // later tests use the same data.
  market().marketList = {};
  // No await may come between this and the check, or an answer could fill the panel first.
  workshop.show(103);
  const { list, next, num2 } = workshop;
  expect([list.cellsOf(ShiChangRender1), next.visible, num2.visible]).toEqual([[], false, false]);
  market().marketList = known;
  workshop.close();
});

// The pattern for level 7 wants a non-digit before 18%, so that 118% would not pass.
test('the next level of a workshop brings a new product, and later a better chance than the level before', () => {
  const row = (level: number) => ShiChangDefinition.instance.getVo1(101, level)!;
  expect(gainText(row(3))).toContain('牛皮靴');
  // Levels 1, 4 and 7 bring the same product.
  expect(gainText(row(7))).toMatch(/\D18%$/);
});

test('the warehouse counts stacks', () => {
  // Only the fields given here matter to the count, hence the cast. With 10 to a stack, 25 makes
  // 10, 10 and 5, and 20 leaves no empty third stack. Goods with fold 1 stay in one stack, even 90
  // of them.
  const stacks = (num: number) => stacksOf({ fold: 2, fold2: 10, num } as HeldItem).map((stack) => stack.num);
  expect([stacks(25), stacks(20), stacksOf({ fold: 1, num: 90 } as HeldItem)]).toEqual([
    [10, 10, 5],
    [10, 10],
    [{ fold: 1, num: 90 }],
  ]);
  expect(roomAt(3) - roomAt(2)).toBe(20);
});

test('the supply shop pays what it has promised, for one kind of goods and for all', async () => {
  const [shop, one, all] = [
    ShiChangShopPanel.instance,
    ShiChangShopUsePanel1.instance,
    ShiChangShopUsePanel.instance,
  ];
  shop.show();
  await arrive();
  const goods = ShopData.instance.goodsOf(251).filter(({ group }) => group === 1);
  one.show(goods[0]!);
  for (const _ of [1, 2]) one.plusBtn.emit('tap');
  const before = role().market_ticket;
  await tap(one.btn);
  expect(role().market_ticket - before).toBe(9);

  all.show(goods);
  const promised = Number(all.num.text);
  // The failure applies to one request: the first tap leaves the panel open, and the second goes
  // through and closes it.
  game.server.fail('SHICHANG_SHOPALL', 100141);
  await tap(all.btn);
  expect(all.isOpen).toBe(true);
  await tap(all.btn);
  expect(all.isOpen).toBe(false);
  // before was read ahead of the first sale, so its 9 tickets are taken off to leave what the
  // second sale brought.
  expect([promised > 500, role().market_ticket - before - 9]).toEqual([true, promised]);
  expect(goods.some((each) => exchangesOf(each) > 0)).toBe(false);
  shop.close();
});

test('a stall shows nothing of the last one, and each sale reaches its owner', async () => {
  command(veteran(), 'addItem|[item:1411:30];[item:1412:30];[item:1433:30];[item:1483:30]');
  const stall = ShiChangShopPanel1.instance;
  // Zero selects the player's own stall, as the last check of this test confirms.
  market().wanjiaPid = 0;
  stall.show(market().myShopId);
  await arrive();
  expect(stall.list.collection!.length).toBeGreaterThan(0);

  // Another player sells there while the stall is open.
  const sales = stall.lb14.text;
  const visitor = await OtherPlayer.join(game, 'visitor');
  const [ware] = ShopData.instance.goodsOf(market().myShopId);
  // Gives the visitor exactly the price of one exchange.
  command(visitor.player, `addItem|${ware!.price}`);
  const trade = { shopId: market().myShopId, goodsId: ware!.id, num: 1, targetPid: veteran().pid };
  await visitor.value('WAR_SHOPEXCHANGE', trade);
  await arrive();
  expect(stall.lb14.text).not.toBe(sales);

  const owner = players.find((one) => one !== veteran() && one.pid % 9 === 0)!;
  market().wanjiaPid = owner.pid;
  stall.show(252);
  // Checked before anything is awaited: the goods of the last stall must vanish at once, not when
  // the new ones arrive.
  expect([stall.list.collection!.length, stall.own.visible]).toEqual([0, false]);
  await arrive();
  const goods = ShopData.instance.goodsOf(252);
  expect(stall.list.collection!.length).toBe(7);

  const sold = () => market().shopList!.saleNum;
  const before = role().market_ticket;
  ShiChangShopUsePanel1.instance.show(goods[0]!, owner.pid, market().shopList);
  // Read before the tap, so that the payment is compared with what the player was shown.
  const promised = Number(ShiChangShopUsePanel1.instance.lb4.text);
  await tap(ShiChangShopUsePanel1.instance.btn);
  expect([sold(), role().market_ticket - before]).toEqual([1, promised]);
  // Goes back to the own stall, because a later test reads shopList as well.
  market().wanjiaPid = 0;
  expect(market().shopList!.id).toBe(market().myShopId);
});

test('a stall takes no more of a special offer than its limit, and no more than the player has', () => {
  // Takes the first and the seventh of the goods. The copy of the first costs 4 of item 1411, and
  // a remainder is dropped: 30 held would make 7 exchanges.
  const [plain, , , , , , offer] = ShopData.instance.goodsOf(252);
  expect(exchangesOf(offer!)).toBe(3);
  expect(exchangesOf({ ...plain!, price: '[item:1411:4]' })).toBe(
    Math.floor(BagData.instance.getCount(1411) / 4),
  );
});

test('a price of the day is shown as its rise or fall against the usual one', () => {
  // The usual price is 10, so 12 gives 120 - 100 = 20 percent. The id must match the key in the
  // map, and random must be 0, because a special offer ignores the price of the day.
  const goods = { ...ShopData.instance.goodsOf(252)[0]!, id: 1, reward: '[market_ticket:0:10]', random: 0 };
  const rises = [12, 9, 10, 11].map((changePer) =>
    riseOf(goods, { ...market().shopList!, marketGoodsInfoMap: { 1: { changePer } } }),
  );
  expect(rises).toEqual([20, -10, 0, 10]);
});
