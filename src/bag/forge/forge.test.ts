/*
 * Plays through the three pages of the forge against a sandbox server and compares the server's
 * counts with what the client shows. One game, one player and one window serve all the tests, so
 * their order matters: the first leaves pieces in the fires that the second finishes, and the
 * second uses up the ingots that the last one counts from zero. Time is moved by hand, through
 * ServerClock for the forging and through the engine's clock for the interface.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { now } from '../../../sandbox/server/clock';
import { count, spend } from '../../../sandbox/server/goods';
import { type Player, players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { tap } from '../../../test/tap';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { FunDefinition } from '../../core/tables/FunVo';
import { ServerClock } from '../../core/time/serverNow';
import { MINUTE } from '../../core/time/units';
import { clock, type DisplayObject, Stage } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ShopUsePanel } from '../../shop/ShopUsePanel';
import { Alert1 } from '../../ui/dialogs/Alert1';
import { GetFromPanel } from '../../ui/popups/GetFromPanel';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { openWindow } from '../../ui/window/openWindow';
import { BagRender } from '../../ui/window/subTabs';
import { EquipData } from '../equipment/EquipData';
import { BagData } from '../inventory/BagData';
import type { BlueprintPage } from './BlueprintPage';
import { LianLuData } from './LianLuData';
import type { LianLuModule } from './LianLuModule';
import { LianLuPanel1 } from './LianLuPanel1';
import { LianLuPanel2 } from './LianLuPanel2';
import { LianLuPanel3 } from './LianLuPanel3';
import { LianLuRender2 } from './LianLuRender2';
import { LianLuRender3 } from './LianLuRender3';

/**
 * Table id of the material: one piece costs 10 of it, and melting gives it back.
 */
const INGOT = 210;
/** Table id of a blueprint for weapons, of stage 2. The veteran has hundreds of it. */
const SWORDS = 241;
/**
 * The blueprint that the exchange test gets for its copies of SWORDS.
 */
const HELMETS = 242;
const stage = new Stage();
let game: TestGame;
let player: Player;
let forge: LianLuModule;

/**
 * Looked up at each use, so that no test holds on to an instance from before the login.
 */
const data = () => LianLuData.instance;
/**
 * Opens a tab of the forge and returns its page. A reward popup left over from an earlier step is
 * closed first, and the clock runs for a second before the page is looked up among the window's
 * children.
 */
function pageOf<T>(type: new () => T, tab: number): T {
  ShowRwPanel.instance.close();
  openWindow(Constants.UI_ID_LIANLU, tab);
  clock.run(1000);
  return forge.children.find((child) => child instanceof type) as T;
}
/** Chooses a blueprint for weapons. The filter brings all of them into view. */
function choose(page: BlueprintPage, itemId: number) {
  tap(page.filters.cellsOf(BagRender)[1]);
  tap(page.list.cellsOf(LianLuRender2).find(({ vo }) => vo?.itemId === itemId));
}
/**
 * Sums up the four fires: false for an empty one, 'busy' while time is left, and 'done' once the
 * time left is zero or less.
 */
const states = () =>
  data().itemAllist.map(([, piece], i) => !!piece && (data().timelist[i]! > 0 ? 'busy' : 'done'));

// The tables and the stage have to be ready before the game starts, and the login has to come
// before the player can be looked up.
beforeAll(async () => {
  useTables();
  for (const fun of [31, 177]) FunDefinition.instance.list[fun]!.condition = '';
  Common.stage = stage;
  stage.addChild(Common.uiLayer);
  game = await TestGame.start();
  await game.login('veteran');
  player = players.of('veteran')[0]!;
  RoleData.instance.copper = count(player, 'copper');
  ServerClock.instance.mvcTime = now();
  forge = await game.open<LianLuModule>(Constants.UI_ID_LIANLU);
  await game.settle(1);
  ServerClock.instance.mvcTime = now() + 1000;
});
afterAll(() => game.stop());

// The veteran starts with a finished piece in place 0 and a busy one in place 1, so place 2 is the
// first empty fire.
test("a double tap forges only once; the piece is done by the server's clock and then lights the red dot", async () => {
  const page = pageOf(LianLuPanel1, 0);
  await game.settle(1);
  expect(states()).toEqual(['done', 'busy', false, false]);
  choose(page, SWORDS);
  // Counted on the server before the taps, so the test checks what was really paid.
  const held = [count(player, 'item', SWORDS), count(player, 'item', INGOT)];
  const fires = page.fires.cellsOf(LianLuRender3);
  // Both taps come before the game settles, so the second one meets a forge that has not yet heard
  // back about the first. Paying one blueprint and 10 ingots, not two and 20, shows that it was
  // ignored.
  tap(fires[2]);
  tap(fires[2]);
  await game.settle(1);
  expect([count(player, 'item', SWORDS), count(player, 'item', INGOT)]).toEqual([
    held[0]! - 1,
    held[1]! - 10,
  ]);
  expect(states()).toEqual(['done', 'busy', 'busy', false]);

  // Watches the red dots only while the time jumps, so that earlier changes do not count.
  const raised = vi.spyOn(HongDianData.instance, 'changeValue');
  // 21 minutes are enough for the new piece, while the older one in place 1 is still busy
  // afterwards.
  ServerClock.instance.mvcTime = now() + 21 * MINUTE;
  clock.run(2000);
  expect([states(), raised.mock.calls.length]).toEqual([['done', 'busy', 'done', false], 1]);
  raised.mockRestore();
  // Back to the present, which makes the piece in place 2 busy again for the next test.
  ServerClock.instance.mvcTime = now() + 1000;

  // Tapping a finished piece collects it: the place becomes empty and the player owns one more
  // piece of equipment.
  const pieces = EquipData.instance.equipList.length;
  tap(fires[0]);
  await game.settle(1);
  expect([states()[0], EquipData.instance.equipList.length]).toEqual([false, pieces + 1]);
});

test('finishing asks before it spends anything, and forging without material opens the shop', async () => {
  const page = pageOf(LianLuPanel1, 0);
  await game.settle(1);
  // The places 1 and 2 are still busy here, so there is something to finish. The dialog has to be
  // confirmed before the pieces are done.
  tap(page.btn0);
  expect(Alert1.instance.isOpen).toBe(true);
  Alert1.instance.sureBtn.emit('tap');
  await game.settle(1);
  expect(states().includes('busy')).toBe(false);

  // With no busy piece left, the same button answers with a message instead of the dialog.
  const told = vi.spyOn(ErrorCode, 'addCode');
  tap(page.btn0);
  expect(told).toHaveBeenCalledWith(100267);
  // Takes away all the ingots, however many the veteran has at this point.
  spend(player, `[item:${INGOT}:${count(player, 'item', INGOT)}]`);
  await game.settle(1);
  const before = states();
  tap(page.btn1);
  // The shop panel may open some time after the tap, so the test polls for it.
  await vi.waitFor(() => expect(ShopUsePanel.instance.isOpen).toBe(true));
  ShopUsePanel.instance.back();
  await game.settle(1);
  // Leaving the shop without buying must not have started a piece.
  expect(states()).toEqual(before);
});

test('an exchange needs copies, a fee and a choice, and a message says what is missing', async () => {
  // The test before leaves its spy on addCode in place, so the calls recorded there have to be
  // cleared first.
  const told = vi.spyOn(ErrorCode, 'addCode').mockClear();
  const page = pageOf(LianLuPanel2, 1);
  // Reads the server's counts of both blueprints, in the order weapons, helmets.
  const held = () => [SWORDS, HELMETS].map((id) => count(player, 'item', id));
  tap(page.btn);
  expect(GetFromPanel.instance.isOpen).toBe(true);
  GetFromPanel.instance.back();
  choose(page, SWORDS);
  tap(page.btn);
  // The tap without a blueprint and the tap without a target lead to exactly these two messages,
  // in this order.
  expect(told.mock.calls.flat()).toEqual([100197, 100240]);
  const [swords = 0, helmets = 0] = held();
  tap(page.targets.cells[0] as DisplayObject);
  tap(page.btn);
  await game.settle(1);
  // Three copies are paid for one helmet blueprint, and the chosen target is back at 0, so a
  // further exchange needs a new choice.
  expect([held(), data().XuanHuanId]).toEqual([[swords - 3, helmets + 1], 0]);
});

test('melting starts with the highest number, which stays between one and the copies left', async () => {
  const page = pageOf(LianLuPanel3, 2);
  // Keeps a finger on a button for five seconds of engine time, long enough for its repeated steps
  // to reach the end of the range.
  const hold = (part: DisplayObject) => {
    const { x, y } = part.toStage(20, 20);
    stage.touchBegin(1, x, y);
    clock.run(5000);
    stage.touchEnd(1, x, y);
  };
  choose(page, SWORDS);
  // The veteran has hundreds of copies, so here the limit is 99 and not the number held.
  expect(page.num.text).toBe('99');
  hold(page.btn0);
  expect(page.num.text).toBe('99');
  hold(page.btn1);
  expect(page.num.text).toBe('1');
  // Spends all but five copies, which makes the number held the limit from here on.
  spend(player, `[item:${SWORDS}:${count(player, 'item', SWORDS) - 5}]`);
  await game.settle(1);
  hold(page.btn0);
  expect(page.num.text).toBe('5');
  tap(page.btn);
  await game.settle(1);
  // All five copies are gone on the server and in the client's bag. The ingots had been used up
  // before, so the 20 come from this melting, 4 for each copy.
  expect([
    count(player, 'item', SWORDS),
    BagData.instance.getCount(SWORDS),
    count(player, 'item', INGOT),
  ]).toEqual([0, 0, 20]);
  // The last copy is gone, so the choice must not stay on that blueprint.
  expect(data().dZaoXuanVo?.itemId).not.toBe(SWORDS);
});
