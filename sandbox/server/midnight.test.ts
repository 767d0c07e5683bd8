import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { Constants } from '../../src/core/Constants';
import { TimeInfoEvent } from '../../src/core/CoreEvents';
import { ShopDefinition } from '../../src/core/tables/ShopDefinition';
import { RecruitShopPanel } from '../../src/heroes/recruit/RecruitShopPanel';
import { ShopData } from '../../src/shop/ShopData';
import { ShopExchangeInfoEvent } from '../../src/shop/ShopEvents';
import type { ShopModule } from '../../src/shop/window/ShopModule';
import { tap } from '../../test/tap';
import { letPass } from './clock';
import { TestGame } from './testGame';

let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
  await game.enter('veteran');
});
afterAll(() => game.stop());

test('midnight comes to an open shop: its limits are new, and the player stays where he was', async () => {
  const window = await game.open<ShopModule>(Constants.UI_ID_SHOP);
  tap(window.pages.cells[1]!);
  await game.settle(1);
  const { shopId, id } = ShopData.instance.goodsOf(1).find(({ buy_type }) => buy_type === 1)!;
  const goods = ShopDefinition.instance.list[id]!;
  const most = ShopData.instance.left(goods);
  await game.tell(new ShopExchangeInfoEvent(shopId, id, 1));
  expect(ShopData.instance.left(goods)).toBe(most - 1);
  RecruitShopPanel.instance.show(8);
  await game.settle(1);
  window.bar.scrollV = 40;

  letPass({ days: 1 });
  await game.tell(new TimeInfoEvent());
  await vi.waitFor(async () => {
    await game.settle(1);
    expect(ShopData.instance.left(goods)).toBe(most);
  });
  expect([window.tab, window.page, window.bar.scrollV]).toEqual([0, 1, 40]);
});
