/*
 * Plays the pages of the hub against the sandbox server, from starting an activity to the last
 * claim. One game and one player serve all the tests, so purchases, level and activities carry
 * over from one test to the next. Changes made on the server reach the client's data only after a
 * settle, a request or a new day, which is why each check follows one of these.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { beginActivity } from '../../../sandbox/server/activities';
import { gain, spend } from '../../../sandbox/server/goods';
import { type Player, players } from '../../../sandbox/server/Player';
import { pay } from '../../../sandbox/server/shop/payments';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { ActivityData } from '../../activity/ActivityData';
import { ActivityDrawEvent } from '../../activity/ActivityEvents';
import type { HuoDong8 } from '../../activity/offers/HuoDong8';
import { HuoDong8Render } from '../../activity/offers/HuoDong8Render';
import { Can } from '../../activity/offers/Offer';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { FunDefinition } from '../../core/tables/FunVo';
import { clock, Stage } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ShopData } from '../../shop/ShopData';
import { ShopDefinition } from '../../shop/ShopDefinition';
import { Alert } from '../../ui/dialogs/Alert';
import { waysOf } from '../../ui/popups/GetFromPanel';
import { isListed, pagesOf } from '../../ui/window/HubPageVo';
import { HuoDongData } from '../HuoDongData';
import { levelGift } from './levelGift';
import { buyWithTokens } from './tokens';

/**
 * Ids of activities, except PACK, which is the id of the goods that open fund 72.
 */
const FUND = 72;
const PACK = 22501;
const GIFTS = 32;
const TOKENS = 17;
const TOKEN_PACKS = 18;

const stage = new Stage();
let game: TestGame;
let player: Player;

const pageAt = (window: string, tab: number) => pagesOf(window).find((page) => page.tab === tab)!;
/**
 * A purchase takes two steps: the request returns the order's ext, and pay then settles that order
 * on the server.
 */
const buy = async (shopId: number, goodsId: number) =>
  pay((await game.value<{ ext: string }>('ACTIVITTY_PAY', { shopId, goodsId })).ext);

beforeAll(async () => {
  useTables();
  // Clears every condition, so that the gates of the pages don't depend on the player's progress.
  for (const fun of Object.values(FunDefinition.instance.list)) fun!.condition = '';
  Common.stage = stage;
  stage.addChild(Common.uiLayer);
  game = await TestGame.start();
  await game.login('hub');
  player = players.of('hub')[0]!;
});
afterAll(() => game.stop());

test('a fund is listed from its purchase to its last claim, and a new day can be claimed after midnight', async () => {
  const event = pageAt(Constants.UI_ID_HUODONG, 6);
  beginActivity(player, FUND);
  await game.settle();
  // The activity runs, but an unpaid fund is neither listed nor dotted.
  expect([isListed(event), event.dot?.()]).toEqual([false, false]);
  await buy(FUND, PACK);
  await game.settle();
  const page = new (await event.page())(event) as HuoDong8;
  stage.addChild(page);
  // The server may list future days as paid for.
  ActivityData.instance.actList[FUND]!.goodsMap = { 72003: 0 };
  // Holds one entry for each day whose claim button is visible, so its length is the number of
  // days that can be claimed.
  const due = () =>
    page.children.flatMap((day) => (day instanceof HuoDong8Render ? [day.btn0.visible] : [])).filter(Boolean);
  // After the purchase the buy button is disabled, and the future day in goodsMap doesn't count as
  // due.
  expect([isListed(event), page.btn.enabled, due().length]).toEqual([true, false, 1]);
  // The first day is the one due, so tapping it claims today's reward.
  page.children.find((day) => day instanceof HuoDong8Render)?.emit('tap');
  await game.settle();
  expect([isListed(event), event.dot?.(), due().length]).toEqual([true, false, 0]);
  await game.nextDay();
  // Midnight alone makes the next day claimable, without another purchase.
  expect([event.dot?.(), ActivityData.instance.setNote13(FUND), due().length]).toEqual([true, true, 1]);
  // Moves on five more days, so that all rewards can be claimed in the loop.
  await game.nextDay(5);
  for (const { id } of ShopDefinition.instance.getShopBuyType(FUND)) {
    await game.tell(new ActivityDrawEvent(FUND, id));
    clock.run(100);
  }
  expect([isListed(event), event.dot?.()]).toEqual([false, false]);
});

test('the level gifts list those the player has reached, and the next one', async () => {
  const event = pageAt(Constants.UI_ID_HUODONG, 5);
  // These three are for levels 10, 20 and 30.
  const [first, second, third] = ShopDefinition.instance.getShopBuyType(GIFTS);
  const levels = () => HuoDongData.instance.getRoleLw().map(({ group }) => group);
  beginActivity(player, GIFTS);
  await game.settle();
  // Lies between the second and the third gift, so 20 is open and 30 is the next one, with a note.
  RoleData.instance.level = 25;
  expect(levels()).toEqual([10, 20, 30]);
  expect([levelGift(second!).note, levelGift(third!).note]).toEqual([undefined, '30级开放']);
  await buy(GIFTS, first!.id);
  await game.settle();
  // Paid but not yet claimed, which both lists the page and lights its dot.
  expect([isListed(event), event.dot?.()]).toEqual([true, true]);
  await game.tell(new ActivityDrawEvent(GIFTS, first!.id));
  // The claimed gift leaves the list. The gift for 20 is still for sale, but that alone doesn't
  // keep the page.
  expect([levels(), isListed(event)]).toEqual([[20, 30], false]);
  // Marks every gift as claimed. The list then holds all eight again instead of running empty.
  ActivityData.instance.actList[GIFTS]!.goodsMap = Object.fromEntries(
    ShopDefinition.instance.getShopBuyType(GIFTS).map(({ id }) => [id, 1]),
  );
  expect(levels()).toHaveLength(8);
  // A claimed gift is not for sale again, even if it has no limit.
  expect(levelGift({ ...second!, buy_type: 0 }).can).toBe(Can.soldOut);
});

test('tokens can be spent, and a player with too few is offered packs that contain some', async () => {
  const event = pageAt(Constants.UI_ID_ACTIVITY, 0);
  const goods = ShopDefinition.instance.row(1705);
  // The two places where tokens come from: packs and the shop.
  const ways = () => waysOf('73,1;19,0').length;
  beginActivity(player, TOKENS);
  gain(player, '[ploy_res:17:500]');
  // Only the shop counts as a way until the activity with the token packs runs.
  expect(ways()).toBe(1);
  beginActivity(player, TOKEN_PACKS);
  // Makes the client learn of the activity just begun.
  await game.ask(RmList.WAR_TIME);
  expect(ways()).toBe(2);
  expect([ShopData.instance.value, isListed(event)]).toEqual([500, true]);
  buyWithTokens(goods);
  await game.settle();
  // The goods cost 60 tokens, so 440 of the 500 remain.
  expect(ShopData.instance.value).toBe(440);
  spend(player, '[ploy_res:17:440]');
  await game.settle();
  // The activity still runs, but without tokens the page is no longer kept.
  expect(isListed(event)).toBe(false);
  // Closes earlier dialogs, so the text checked below can only come from this purchase.
  while (Alert.instance.isOpen) Alert.instance.close();
  buyWithTokens(goods);
  await game.settle();
  // The token packs are on sale, so the player gets the question instead of an attempt to buy.
  expect(Alert.instance.txt.text).toContain('活动代币不足');
});
