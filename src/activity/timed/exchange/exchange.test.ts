/*
 * Runs the event pages against a sandbox server and checks the cells on the client as well as the
 * goods on the server. The tests share one game, one player and one stage, so what a test gains,
 * spends or ends is still there for the next. Each opens its page with `show` and lets the game
 * settle after a step that needs a reply.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { beginActivity, endActivity } from '../../../../sandbox/server/activities';
import { letPass } from '../../../../sandbox/server/clock';
import { count, gain } from '../../../../sandbox/server/goods';
import { type Player, players } from '../../../../sandbox/server/Player';
import { TestGame } from '../../../../sandbox/server/testGame';
import { useTables } from '../../../../sandbox/tables/useTables';
import { Common } from '../../../core/Common';
import { Stage, TouchInput } from '../../../engine';
import { RoleData } from '../../../heroes/RoleData';
import type { UIComponent } from '../../../ui/managers/UIComponent';
import { ShowRwPanel } from '../../../ui/popups/ShowRwPanel';
import type { OfferPage } from '../../offers/OfferPage';
import { TimeHd5Render } from '../../offers/TimeHd5Render';
import { TimeHd9Render } from '../../offers/TimeHd9Render';
import { TimeHdController } from '../../TimeHdController';
import { timedEvents } from '../events';
import type { TimeHd7 } from './TimeHd7';

const stage = new Stage();
let game: TestGame;
let player: Player;

/**
 * The page joins the stage before `create` is called, the order in which its parts are ready when
 * it first draws.
 */
async function show<P extends UIComponent>(tab: number): Promise<P> {
  const event = timedEvents.find((one) => one.tab === tab)!;
  const Page = await event.page();
  const page = new Page(event) as P;
  stage.addChild(page);
  page.create();
  await game.settle(3);
  return page;
}

beforeAll(async () => {
  useTables();
  Common.stage = stage;
  stage.addChild(Common.uiLayer);
  game = await TestGame.start();
  await game.login('exchange');
  player = players.of('exchange')[0]!;
  TimeHdController.listen();
  for (const id of [2055, 2090, 2136, 2137]) beginActivity(player, id);
  await game.settle(3);
});
afterAll(() => game.stop());

test('similar events keep their own goods, whichever shop replies last', async () => {
  const page = await show<OfferPage>(5);
  // Begins an event again while the page is open, so that its data arrive after the page's own.
  // The eight cells must remain.
  beginActivity(player, 2137);
  await game.settle(3);
  const cells = page.list.cellsOf(TimeHd5Render);
  expect([cells.length, cells[0]!.lb.text]).toEqual([8, '求贤令']);
  RoleData.instance.copper = count(player, 'copper');
  page.list.emit(new TouchInput('tap', cells[1]!.btn, 0, 0, 0));
  await game.settle(3);
  expect(ShowRwPanel.instance.reward.map(({ name }) => name)).toEqual(['高级兵书']);
  stage.removeChild(page);
});

test('goods that cost several things can be bought only with all of them, and all are taken', async () => {
  const page = await show<OfferPage>(28);
  // A function, so that each check looks up the cell anew after the list may have been redrawn.
  const cell = () => page.list.cellsOf(TimeHd9Render)[2]!;
  expect([cell().lb.visible, cell().btn.visible]).toEqual([true, false]);
  // Supplies the item that was lacking; until now the offer waits and shows no button.
  gain(player, '[item:102:5]');
  const gold = count(player, 'gold');
  RoleData.instance.gold = gold;
  page.create();
  await game.settle(3);
  page.list.emit(new TouchInput('tap', cell().btn, 0, 0, 0));
  await game.settle(3);
  // The server must have handed over one item 154 and taken the 500 gold along with the items.
  expect([count(player, 'item', 154), count(player, 'gold')]).toEqual([1, gold - 500]);
  expect(cell().img.visible).toBe(true);
  stage.removeChild(page);
});

test('after a refused wish the player can wish again', async () => {
  gain(player, '[hd_xuyuan:0:6]');
  await game.settle(3);
  const page = await show<TimeHd7>(14);
  // Ends the event on the server only, so the tap passes the checks of the page and the wish is
  // refused there. All 6 tokens must be left.
  endActivity(player, 2055);
  page.btn.emit('tap');
  await game.settle(3);
  expect(RoleData.instance.hd_xuyuan).toBe(6);
  beginActivity(player, 2055);
  page.allBtn.emit('tap');
  // The second tap falls within the first wish and must be dropped: 6 tokens less one wish for 5
  // leave 1.
  page.allBtn.emit('tap');
  await game.settle(3);
  expect(RoleData.instance.hd_xuyuan).toBe(1);
  letPass({ days: 8 });
  await game.settle(3);
  expect(page.time.text).toContain('已结束');
});
