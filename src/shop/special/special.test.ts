import { afterAll, beforeAll, expect, test } from 'vitest';
import { letPass, moveTo, now } from '../../../sandbox/server/clock';
import { count, gain } from '../../../sandbox/server/goods';
import { type Player, players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { ActivityData } from '../../activity/ActivityData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { Fun } from '../../core/tables/Fun';
import { FunDefinition } from '../../core/tables/FunVo';
import { Stage } from '../../engine';
import { HubTabRender } from '../../ui/window/HubModule';
import { openWindow } from '../../ui/window/openWindow';
import { ShopData } from '../ShopData';
import { ShopDefinition } from '../ShopDefinition';
import { ShopExchangeInfoEvent, ShopInfoEvent } from '../ShopEvents';
import { ShenMiShopData } from './ShenMiShopData';
import type { ShenMiShopModule } from './ShenMiShopModule';

const stage = new Stage();
const shops = ShenMiShopData.instance;
let game: TestGame;
let player: Player;
let hub: ShenMiShopModule;

const names = () => hub.strip.list.cellsOf(HubTabRender).map((cell) => cell.nameLb.text);

beforeAll(async () => {
  useTables();
  for (const fun of [Fun.rareGoods, Fun.dragonShop, Fun.dragonRecruiting])
    FunDefinition.instance.list[fun]!.condition = '';
  Common.stage = stage;
  stage.addChild(Common.uiLayer);
  game = await TestGame.start();
  moveTo(1, '12:00');
  await game.login('special');
  player = players.of('special')[0]!;
  await game.settle();
  hub = await game.open<ShenMiShopModule>(Constants.UI_ID_SHENMISHOP, 7);
  await game.settle();
});
afterAll(() => game.stop());

test("the first opening lists all tabs, even those that depend on the server's reply", () => {
  expect(names()).toEqual(['龙币招募', '龙币商店', '神兵', '名将', '军需', '珍品', '龙币']);
});

test('limited-time goods disappear when their time is over', async () => {
  openWindow(Constants.UI_ID_SHENMISHOP, 10);
  await game.settle();
  const ids = () => shops.getList().map(({ id }) => id);
  expect(ids()).toEqual([6301, 6302, 6303, 6304, 6305, 6306]);
  const timed = ShopDefinition.instance.row(6304);
  gain(player, timed.price);
  await game.tell(new ShopExchangeInfoEvent(63, timed.id, 1));
  expect(ShopData.instance.left(timed)).toBe(0);
  moveTo(5, '0:01');
  // A new login does not bring the goods back, but a new week does, and then they can be bought again.
  await game.login('special');
  await game.settle();
  expect(ids()).toEqual([6301, 6302, 6303, 6305, 6306]);
  // The player may have had the confirmation open when the time ran out.
  const late = { shopId: 63, goodsId: timed.id, num: 1, targetPid: 0 };
  expect(await game.ask(RmList.WAR_SHOPEXCHANGE, late)).toEqual([false, { errorCode: 109001 }]);

  ActivityData.instance.actList[63]!.swid = [6304];
  expect(shops.getBol()).toBe(false);
  delete ActivityData.instance.actList[63]!.swid;
  expect(shops.getBol()).toBe(false);

  moveTo(1, '0:01');
  await game.settle();
  expect(ids()).toContain(6304);
  await game.tell(new ShopInfoEvent(63));
  expect(ShopData.instance.left(timed)).toBe(1);
});

test('ten recruits for dragon coins count towards the featured hero', async () => {
  gain(player, '[dragon_coin:0:1000]');
  const [, heroIds] = await game.ask<number[]>(RmList.WAR_SHOPROLEREWARD, { clientParam: 10 });
  expect([heroIds.length, count(player, 'dragon_coin')]).toEqual([10, 100]);
  expect((await game.ask(RmList.WAR_SHOPROLEREWARD, { clientParam: 10 }))[0]).toBe(false);
  openWindow(Constants.UI_ID_SHENMISHOP, 11);
  await game.settle();
  expect([shops.roleNum, shops.heroId > 0, shops.changeTime > now()]).toEqual([10, true, true]);
});

test('the featured hero joins after the number of recruits that the page shows, even if that is fewer than for the last hero', async () => {
  const goal = async (recruits: number) => {
    for (;;) {
      const { id, num } = await game.value<{ id: number; num: number }>('WAR_SHOPROLECHAX');
      const { condition, reward } = ShopDefinition.instance.row(id);
      if (condition === recruits) return { left: recruits - (num % recruits), reward };
      letPass({ days: 2 });
    }
  };
  const recruit = (clientParam: number) => game.value<number[]>('WAR_SHOPROLEREWARD', { clientParam });
  gain(player, '[dragon_coin:0:10000]');
  await goal(60);
  for (let i = 0; i < 3; i++) await recruit(10);
  const { left, reward } = await goal(20);
  let last: number[] = [];
  for (let i = 0; i < left; i++) last = await recruit(1);
  expect(reward).toContain(`hero:${last[0]}:`);
});

test('when a season of recruiting for dragon coins is over, the next one begins', async () => {
  await game.nextDay(15);
  expect(shops.getBol1()).toBe(true);
});

test("the activity's counts for coin packs replace only those that it contains", async () => {
  const counts = () => [2501, 2502].map((id) => ShopData.instance.bought(ShopDefinition.instance.row(id)));
  ShopData.instance.setCounts({ 2501: 1, 2502: 3 });
  player.push(4302, [{ shopId: 25, endTime: now() + 1000, goodsMap: { 2501: 2 } }]);
  await game.settle();
  expect(counts()).toEqual([2, 3]);
});
