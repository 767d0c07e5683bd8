/*
 * Plays the client's bag window against a server that runs in the same process. One player logs in
 * once and the tests share that session, so what one test leaves in the bag is there for the next,
 * and their order matters. Stock is added on the server with `gain`; then a test taps on the stage
 * or sends an event, waits until the server has answered, and reads the client's data.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { BagData, ChipKind } from '../../../src/bag/inventory/BagData';
import { BagUseEvent2 } from '../../../src/bag/inventory/BagEvents';
import type { BagModule } from '../../../src/bag/inventory/BagModule';
import { BagUseData } from '../../../src/bag/inventory/BagUseData';
import { ItemRender1 } from '../../../src/bag/inventory/ItemRender1';
import { PromptPanel } from '../../../src/bag/inventory/PromptPanel';
import { Common } from '../../../src/core/Common';
import { Constants } from '../../../src/core/Constants';
import { dispatch } from '../../../src/core/mvc/MvcEventDispatcher';
import { RmList } from '../../../src/core/net/RmList';
import { ItemDefinition } from '../../../src/core/tables/ItemDefinition';
import { clock, type DisplayObject } from '../../../src/engine';
import { RoleData } from '../../../src/heroes/RoleData';
import { ShowRwPanel } from '../../../src/ui/popups/ShowRwPanel';
import { VipData } from '../../../src/ui/tries/VipData';
import { BagRender } from '../../../src/ui/window/subTabs';
import { TabRender } from '../../../src/ui/window/TabRender';
import { gain } from '../goods';
import { type Player, players } from '../Player';
import { TestGame } from '../testGame';

const GOLD_BOX = 152;
const FOX = 30503;
const DEER = 30502;

let play: TestGame;
let player: Player;
const bag = () => BagData.instance;

/** Waits until the server has answered all earlier requests. */
const answered = () => play.ask(RmList.WAR_TIME);

/**
 * Touches the stage at the middle of the part: one of 100 by 40 is touched at its own point (50,
 * 20). Without a stage nothing happens.
 */
function tap(part: DisplayObject): void {
  const { x, y } = part.toStage(part.width / 2, part.height / 2);
  Common.stage.stage?.touchBegin(0, x, y);
  Common.stage.stage?.touchEnd(0, x, y);
}

const openBag = (tab: number) => play.open<BagModule>(Constants.UI_ID_BACKPACK, tab);

beforeAll(async () => {
  play = await TestGame.start();
  await play.login();
  await answered();
  player = players.of('test')[0]!;
  // From this stage on the player can have pets.
  RoleData.instance.dungeonId = 60;
});

afterAll(() => play.stop());

test('a tap on a new item takes away its mark, and using it gives what it holds', async () => {
  gain(player, `[item:${GOLD_BOX}:2]`);
  await answered();
  const window = await openBag(0);
  const first = () => window.list.cellsOf(ItemRender1)[0]!;
  const shown = () => [
    first().vo?.itemId,
    first().pic3.visible,
    window.tabList.cellsOf(TabRender)[0]?.dotted,
  ];
  expect(shown()).toEqual([GOLD_BOX, true, true]);
  tap(first());
  await answered();
  expect(shown()).toEqual([GOLD_BOX, false, false]);

  clock.run(1000);
  tap(PromptPanel.instance.btn1);
  await answered();
  expect(bag().getCount(GOLD_BOX)).toBe(0);
  expect(ShowRwPanel.instance.reward).toMatchObject([{ coding: 'gold', num: 200 }]);
  clock.run(1000);
  tap(ShowRwPanel.instance);
  clock.run(1000);
});

test('all complete fragments are composed, one stack after the other', async () => {
  const window = await openBag(2);
  expect(window.pages.cellsOf(BagRender).map((page) => page.pic1.visible)).toEqual([true, false]);
  // The new counts arrive late.
  const push = vi.spyOn(player, 'push').mockImplementation(() => {});
  tap(window.btn);
  // Meanwhile the window ignores other taps.
  tap(window.pages.cellsOf(BagRender)[1]!);
  // `chipBol` is set while composing runs, and the page is still 0 although the second one was
  // tapped.
  expect([bag().chipBol, window.page]).toEqual([true, 0]);
  // Each round lets an answer in and moves the clock on by 200, so that the next stack can follow.
  for (let stacks = 0; stacks < 3; stacks++) {
    await answered();
    clock.run(200);
  }
  // The calls are copied first, because `mockRestore` also clears what the spy recorded.
  const news = [...push.mock.calls];
  push.mockRestore();
  for (const [command, data] of news) player.push(command, data);
  await answered();
  // The 5 that remain are too few for another pet, as the next check shows.
  expect([bag().getDebrisCount(FOX), bag().getDebrisCount(DEER)]).toEqual([5, 0]);
  expect([bag().chipBol, bag().canCompose(ChipKind.pet)]).toEqual([false, false]);
});

test('a refusal ends the composing, and the window can be used again', async () => {
  // The test before left none of these, so the 40 expected below are exactly the ones given here.
  gain(player, `[chip:${DEER}:40]`);
  await answered();
  const window = await openBag(2);
  play.server.fail('WAR_BAGUSE', 100117);
  tap(window.btn);
  await answered();
  expect([bag().chipBol, bag().getDebrisCount(DEER)]).toEqual([false, 40]);
});

test('composing also ends when an answer is empty', async () => {
  const window = await openBag(2);
  // The 40 fragments from the test before are still there, because that request was refused.
  play.server.next('WAR_BAGUSE', () => ({}));
  tap(window.btn);
  await answered();
  clock.run(200);
  expect(bag().chipBol).toBe(false);
});

test('an item that gives another attempt adds one, and screens that show attempts are redrawn', async () => {
  const attempts = VipData.instance;
  attempts.timesList[12] = [0, 0];
  // The 12 is the key in `timesList` whose entry the item raises. The row stays changed for later
  // tests.
  Object.assign(ItemDefinition.instance.row(GOLD_BOX), { remind: '1;12' });
  const before = attempts.update;
  play.server.next('WAR_BAGUSE', () => '');
  BagUseData.instance.use(bag().getItem1(GOLD_BOX), 3);
  await answered();
  expect([attempts.timesList[12], attempts.update]).toEqual([[0, 1], before + 1]);
});

test('the reward of two boxes with the same hero shows two copies', async () => {
  gain(player, '[item:154:2]');
  // Emptied so that the reward of an earlier test cannot pass for this one.
  ShowRwPanel.instance.reward = [];
  dispatch(new BagUseEvent2(154, 0, 2));
  await answered();
  // Both copies belong in one entry with `num` 2; two entries would fail, as the lengths must
  // match.
  expect(ShowRwPanel.instance.reward).toMatchObject([{ heroId: 204, num: 2 }]);
});
