/*
 * Drives the shop window on a stage against the sandbox server. One window is opened in
 * `beforeAll` and serves all tests; the later ones open it again on another tab or page and
 * compare its cells, dots and scrolling with the data. Changes to the shared tables, such as a
 * lock set in one test, stay in force for the next.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { gain } from '../../../sandbox/server/goods';
import { players } from '../../../sandbox/server/Player';
import { tellShop } from '../../../sandbox/server/shop/shops';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { FunDefinition } from '../../core/tables/FunVo';
import { Stage } from '../../engine';
import { openWindow } from '../../ui/window/openWindow';
import { BagRender } from '../../ui/window/subTabs';
import { TabRender } from '../../ui/window/TabRender';
import { GoodsCell } from '../GoodsCell';
import { ShopData } from '../ShopData';
import type { ShopModule } from './ShopModule';

const stage = new Stage();
let game: TestGame;
let shop: ShopModule;

beforeAll(async () => {
  useTables();
  for (const fun of [19, 199, 200, 201]) FunDefinition.instance.list[fun]!.condition = '';
  Common.stage = stage;
  stage.addChild(Common.uiLayer);
  game = await TestGame.start();
  await game.login('window');
  shop = await game.open<ShopModule>(Constants.UI_ID_SHOP);
  await game.settle(1);
});
afterAll(() => game.stop());

test('sold-out goods stay in their place and are marked', async () => {
  const player = players.of('window')[0]!;
  gain(player, '[copper:0:1]');
  const sold = () => shop.list.cellsOf(GoodsCell).filter((cell) => cell.out.visible).length;
  expect([shop.list.collection?.length, sold()]).toEqual([8, 0]);
  const cell = shop.list.cellsOf(GoodsCell)[0]!;
  // The purchase goes straight to the server, past the window, and `tellShop` then has the sandbox
  // report the shop to the client.
  await game.ask(RmList.WAR_SHOPEXCHANGE, { shopId: 2, goodsId: cell.vo!.id, num: 1 });
  tellShop(player, 2);
  await game.settle(1);
  expect([sold(), shop.list.cellsOf(GoodsCell)[0]!.out.visible]).toEqual([1, true]);
});

test('a tab opens its first unlocked shop, and new goods are marked until the player looks at them', async () => {
  // Locks the first shop of the tab, so the window must open the second, shop 125.
  FunDefinition.instance.list[199]!.condition = '1_99';
  openWindow(Constants.UI_ID_SHOP, 1);
  await game.settle(1);
  const sold = shop.list.cellsOf(GoodsCell).map((cell) => cell.vo?.shopId);
  expect([shop.page, new Set(sold)]).toEqual([1, new Set([125])]);

  const dots = () => [
    shop.tabList.cellsOf(TabRender).map((tab) => tab.dotted),
    shop.pages.cellsOf(BagRender).map((page) => page.pic1.visible),
  ];
  // Shop 8 is the third on the second tab, which gives the expected places of the two dots.
  ShopData.instance.noteShopId = 8;
  expect(dots()).toEqual([
    [false, true, false],
    [false, false, true],
  ]);
  // A point inside the third sub-tab, in coordinates of the stage, where the touches are sent.
  const { x, y } = shop.pages.cellsOf(BagRender)[2]!.toStage(50, 20);
  stage.touchBegin(1, x, y);
  stage.touchEnd(1, x, y);
  expect([ShopData.instance.noteShopId, shop.page]).toEqual([0, 2]);
  // The player now looks at shop 8, so the note is cleared as soon as it is set.
  ShopData.instance.noteShopId = 8;
  expect(dots().flat()).not.toContain(true);
});

test('the shop scrolls to the goods that the player was sent for, once they have arrived', async () => {
  ShopData.instance.sought = '铜钱';
  openWindow(Constants.UI_ID_SHOP, 0, 1);
  await game.settle(1);
  // Rows are 214 high, so a scroll to the third row gives 428, just above this limit.
  expect(shop.bar.scrollV).toBeGreaterThan(400);
  const cell = shop.list.cellsOf(GoodsCell).find(({ vo }) => vo?.reward.startsWith('[copper'))!;
  const { y } = cell.toStage(0, 0);
  const { y: top } = shop.bar.toStage(0, 0);
  expect(y >= top && y < top + shop.bar.height).toBe(true);
  // The first visit used up `sought`, so the same shop now opens at the top.
  openWindow(Constants.UI_ID_SHOP, 0, 1);
  expect(shop.bar.scrollV).toBe(0);
});
