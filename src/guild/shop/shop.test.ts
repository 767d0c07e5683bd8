/*
 * Tests the guild's shop in two ways: the order of the goods as a plain function, and the window
 * against the sandbox server. The window tests use one game and one window, which are opened once
 * before the tests. The steps of the last test build on each other, since purchases and the
 * guild's level stay changed on the server.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { guildOf } from '../../../sandbox/server/guild/guild';
import { players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { FunDefinition } from '../../core/tables/FunVo';
import { ShopExchangeInfoEvent } from '../../shop/ShopEvents';
import { CountryEvent } from '../CountryEvents';
import type { CountryShopModule } from './CountryShopModule';
import { CountryShopRender } from './CountryShopRender';
import { GUILD_SHOP, inGuildOrder } from './goods';

test('goods that the guild can buy come before locked ones', () => {
  const goods = [
    { id: 1, group: 12, sort: 9 },
    { id: 2, group: 0, sort: 0 },
    { id: 3, group: 8, sort: 0 },
    { id: 4, group: 2, sort: 3 },
    { id: 5, group: 0, sort: 5 },
    { id: 6, group: 1, sort: 0 },
  ];
  const order = (level: number) => inGuildOrder(goods as never, level).map(({ id }) => id);
  // At level 2, groups 12 and 8 are locked. The others go by `sort` (5, 3, 0, 0), and the tie
  // between 2 and 6 goes by id. Goods 1 come last in spite of the highest `sort`. At level 10,
  // group 8 is open too, so 3 goes between 2 and 6.
  expect([order(2), order(10)]).toEqual([
    [5, 4, 2, 6, 3, 1],
    [5, 4, 2, 3, 6, 1],
  ]);
});

let game: TestGame;
let shop: CountryShopModule;
const cells = () => shop.list.cellsOf(CountryShopRender);
/**
 * An id that the list doesn't show gives undefined here in spite of the `!`, and the test then
 * fails when it reads the cell.
 */
const cellOf = (id: number) => cells().find(({ vo }) => vo?.id === id)!;

beforeAll(async () => {
  useTables();
  for (const fun of [90, 91]) FunDefinition.instance.list[fun]!.condition = '';
  game = await TestGame.start();
  await game.login('veteran');
  await game.tell(new CountryEvent());
  shop = await game.open<CountryShopModule>(Constants.UI_ID_COUNTRY_SHOP);
  await game.settle();
});
afterAll(() => game.stop());

test('limited goods sell out, and the server refuses to sell locked ones', async () => {
  const [limited, locked] = [3103, 3112];
  // A function, so that the cell is looked up again after each event.
  const shown = () => {
    const { num, btn } = cellOf(limited);
    return [num.text, btn.label, btn.enabled];
  };
  expect(shown()).toEqual([expect.stringContaining('0/3'), '购买', true]);
  // Buys all 3 at once, which uses up the limit in `0/3`.
  await game.tell(new ShopExchangeInfoEvent(GUILD_SHOP, limited, 3));
  expect(shown()).toEqual([expect.stringContaining('3/3'), '已售罄', false]);
  const buyLocked = () => game.ask(RmList.WAR_SHOPEXCHANGE, { shopId: GUILD_SHOP, goodsId: locked, num: 1 });
  expect([cellOf(locked).padlock.visible, (await buyLocked())[0]]).toEqual([true, false]);
  // The goods are for sale as soon as the guild has grown.
  guildOf(players.of('veteran')[0]!)!.level = 8;
  // The level was changed on the server only. This event brings it to the client, where the lock
  // opens because the group of these goods is not above 8.
  await game.tell(new CountryEvent());
  expect(cellOf(locked).padlock.visible).toBe(false);
});
