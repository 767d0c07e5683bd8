/*
 * Plays the mines and the board of destiny against a sandbox server, with one game and one player
 * for the whole run. Most steps send an event, wait for the game and then read YewaiData or
 * DestinyData. Both are shared by the tests, so state carries over from one test to the next, and
 * several tests set the fields they depend on first. Time is moved by hand, through letPass for
 * the server and clock.run for the animations.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { letPass } from '../../../sandbox/server/clock';
import { gain } from '../../../sandbox/server/goods';
import { neighbours } from '../../../sandbox/server/neighbours';
import { players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { Constants } from '../../core/Constants';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { serverNow } from '../../core/time/serverNow';
import { clock } from '../../engine';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { WanjNumBuyEvent } from '../../ui/tries/triesEvents';
import type { Module } from '../../ui/window/Module';
import { DestinyData } from './DestinyData';
import {
  DestinyDrawEvent,
  DestinyRandomEvent,
  DestinyResultEvent,
  DestinySelectEvent,
  YewaiDestinyEvent,
} from './DestinyEvents';
import { MORE_TRIES } from './moreTries';
import { YeiwaiDestinyPanel } from './YeiwaiDestinyPanel';
import { YewaiController } from './YewaiController';
import { YewaiData, type YewaiDiggingsInfo } from './YewaiData';
import { PlaceKind, YewaiDestinyDefinition } from './YewaiDestinyDefinition';
import {
  YewaiEvent,
  YewaiHuanEvent,
  YewaiKantanEvent,
  YewaiLingquEvent,
  YewaiLueduoEvent,
  YewaiPickEvent,
  YewaiSuduEvent,
  YewaiTuiSEvent,
} from './YewaiEvents';

const mines = YewaiData.instance;
const board = DestinyData.instance;
/**
 * Assigned in beforeAll, so it can be used only inside tests and hooks.
 */
let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
  await game.enter('veteran');
  YewaiController.listen();
});
afterAll(() => game.stop());
// Replaces the display of error codes with an empty function, so refused requests do not reach the
// real one.
beforeEach(() => void vi.spyOn(ErrorCode, 'addCode').mockImplementation(() => {}));

/**
 * The player as the server keeps them, for changing goods directly and for reading the pid.
 */
const me = () => players.of('veteran')[0]!;

/** Ends the figure's walk, and throws the next die. */
async function throwDie(die: DestinySelectEvent | DestinyRandomEvent): Promise<void> {
  // A throw is ignored while addStep is not 0, and no panel walks the figure here.
  board.addStep = 0;
  await game.tell(die);
}

test('a mine is found, dug faster, finished and collected', async () => {
  await game.tell(new YewaiEvent());
  // Without a mine and without a find, setNote asks for attention. It stops once the player digs.
  expect([mines.myKuang, mines.findNum, mines.setNote()]).toEqual([undefined, 0, true]);
  await game.tell(new YewaiKantanEvent({ card: 2 }));
  expect(mines.findNum).toBeGreaterThan(0);
  const found = mines.findNum;
  // Type 0 digs the mine just found, which uses up findNum.
  await game.tell(new YewaiPickEvent({ type: 0 }));
  expect([mines.myKuang?.id, mines.findNum, mines.setNote()]).toEqual([found, 0, false]);
  // The times are in ms: nearly ten minutes are left here, and about five after the speed-up.
  expect(mines.endTime - serverNow()).toBeGreaterThan(590_000);
  await game.tell(new YewaiSuduEvent());
  expect(mines.endTime - serverNow()).toBeLessThan(301_000);
  letPass({ minutes: 1 });
  await game.settle();
  expect(mines.whyNotFaster()).toBe(1555);
  // Together with the minute before, six minutes have passed, more than the five that were left.
  letPass({ minutes: 5 });
  await game.tell(new YewaiEvent());
  expect(mines.reward).not.toBe('');
  await game.tell(new YewaiLingquEvent());
  // Asks again, so that the empty mine is confirmed by the server and not only by the local data.
  await game.tell(new YewaiEvent());
  expect([mines.myKuang, mines.reward]).toEqual([undefined, '']);
});

test('a mine can be plundered while it runs, a few times in all, and only with plunders left', async () => {
  // Builds a mine that can be plundered and runs for 99 more seconds. endSec is in seconds, while
  // serverNow gives ms.
  const mine = (more: Partial<YewaiDiggingsInfo>): YewaiDiggingsInfo => ({
    ...{ roleBaseInfoDto: { pid: 5 }, type: 1, endSec: serverNow() / 1000 + 99, recPlunderNum: 0 },
    ...more,
  });
  // Each case changes one property of the valid mine, so the expected code can come only from that
  // property.
  const cases: [Partial<YewaiDiggingsInfo>, error: number][] = [
    [{}, 0],
    [{ type: 4 }, 3006],
    [{ recPlunderNum: 3 }, 3009],
    [{ endSec: serverNow() / 1000 - 5 }, 3010],
  ];
  for (const [more, error] of cases) expect(mines.whyNotPlunder(mine(more))).toBe(error);

  const before = mines.plunderNum;
  const canRob = () => mines.kuamgList.find((one) => mines.whyNotPlunder(one) === 0);
  // The mines on offer may all be out of reach, so new ones are requested up to nine times until
  // one can be plundered.
  for (let i = 0; i < 9 && !canRob(); i++) await game.tell(new YewaiHuanEvent());
  const target = canRob()!;
  const { pid } = target.roleBaseInfoDto;
  // The number is read before the plunder, because the same target object is expected to count one
  // more afterwards.
  const robbed = target.recPlunderNum;
  await game.tell(new YewaiLueduoEvent({ pid }));
  expect([mines.plunderNum, target.recPlunderNum]).toEqual([before - 1, robbed + 1]);
  // A new reply from the server must give the same number of plunders as the local count.
  await game.tell(new YewaiEvent());
  expect(mines.plunderNum).toBe(before - 1);
  // With no plunders left, whyNotPlunder refuses the mine. whyNobodyPlunders still gives 0, since
  // it does not look at the player's own tries.
  mines.plunderNum = 0;
  expect([mines.whyNotPlunder(mine({})), mines.whyNobodyPlunders(mine({}))]).toEqual([3007, 0]);
});

test('a push leaves out the player’s own mine, mines without an owner and finished ones', () => {
  const endSec = serverNow() / 1000 + 99;
  // In order: the player's own mine, two neighbours with a mine without an owner between them, and
  // a finished one at index 4. Only the pids 1_000_009 and 5 may remain.
  const others = [{ pid: me().pid }, { pid: 1_000_009 }, undefined, { pid: 5 }, { pid: 6 }].map(
    (roleBaseInfoDto, i) => ({ roleBaseInfoDto, type: 1, endSec: i === 4 ? 1 : endSec, recPlunderNum: 0 }),
  );
  dispatch(new YewaiTuiSEvent(others as YewaiDiggingsInfo[]));
  expect(mines.kuamgList.map((one) => one.roleBaseInfoDto.pid)).toEqual([1_000_009, 5]);
  // A push without data empties the list.
  dispatch(new YewaiTuiSEvent());
  expect(mines.kuamgList).toEqual([]);
});

test('the owner of a mine is shown with their current portrait', async () => {
  const { pid, pictureId } = neighbours[3]!;
  const endSec = serverNow() / 1000 + 99;
  const roleBaseInfoDto = { pid, nickname: 'A', roleid: 0 };
  // Forgets the stored profile, so the portrait has to be loaded anew. The pushed owner has no
  // pictureId that could be used instead.
  delete SingleRoleData.instance.singlist[pid];
  dispatch(new YewaiTuiSEvent([{ roleBaseInfoDto, type: 1, endSec, recPlunderNum: 0 }]));
  await game.settle();
  // Makes sure that the comparison below is not between two missing portraits.
  expect(pictureId).toBeGreaterThan(0);
  expect(SingleRoleData.instance.getsingle(pid).pictureId).toBe(pictureId);
});

test('the die leads round the board, and an event left open waits there', async () => {
  await game.tell(new YewaiDestinyEvent());
  expect([board.standsOn, board.hasDesnityBox()]).toEqual([92, true]);
  const thrown = board.destinyTimes;
  // From 92 to 98, where there is something to take.
  await game.tell(new DestinySelectEvent({ idx: 6 }));
  // nowIdx jumps to the target at once, 92 + 6 = 98, while standsOn stays at 92 until the steps
  // are walked.
  expect([board.nowIdx, board.standsOn, board.destinyTimes]).toEqual([98, 92, thrown + 1]);
  board.addStep = 0;
  expect(board.land()).toBe('take');
  await game.tell(new DestinyResultEvent());
  expect([board.posStatus, board.land()]).toEqual([1, undefined]);
  // The first die leads past the end of the board. There is no second one, so nothing more happens.
  gain(me(), '[item:11904:1]');
  // 98 + 4 = 102 goes past the end and becomes place 2.
  await throwDie(new DestinySelectEvent({ idx: 4 }));
  await throwDie(new DestinySelectEvent({ idx: 4 }));
  expect(board.nowIdx).toBe(2);
  await throwDie(new DestinyRandomEvent());
  expect(board.isRandom && board.addStep >= 1 && board.addStep <= 6).toBe(true);
  await game.tell(new DestinyDrawEvent({ id: 2 }));
  expect(board.takedBox).toContain(2);
});

test('no second die is thrown before the figure has arrived', async () => {
  board.addStep = 0;
  const thrown = board.destinyTimes;
  // Two dice are at hand, so a lack of dice cannot be what stops the later throws.
  gain(me(), '[item:11901:2]');
  // Sent without waiting, so the random throw meets an open request. The last throw comes after
  // the reply and meets the step that is still to be walked.
  dispatch(new DestinySelectEvent({ idx: 1 }));
  await game.tell(new DestinyRandomEvent());
  await game.tell(new DestinySelectEvent({ idx: 1 }));
  expect([board.addStep, board.destinyTimes]).toEqual([1, thrown + 1]);
});

test('a player who leaves during a throw finds the figure on its new place', async () => {
  const { UI_ID_YEWAI: FIELD } = Constants;
  const window = await game.open<Module>(FIELD, 3);
  // The page is imported on demand, so the test has to wait until it appears among the children.
  const shows = () => window.children.some((part) => part instanceof YeiwaiDestinyPanel);
  await vi.waitUntil(shows);
  await game.open(FIELD, 0);
  await vi.waitUntil(() => !shows());
  // The throw happens while the board is not on screen, so no figure walks it. Opening the tab
  // must place the figure at the target with no steps left.
  board.go(3, true);
  await game.open(FIELD, 3);
  await vi.waitUntil(shows);
  expect([board.addStep, board.standsOn]).toEqual([0, board.nowIdx]);
  // The player taps the tab while the figure is walking.
  board.go(4, false);
  clock.run(1000);
  // One of the four steps is done, so the tap on the tab comes in the middle of the walk.
  expect(board.addStep).toBe(3);
  window.onList();
  clock.run(2000);
  expect([board.addStep, board.standsOn]).toEqual([0, board.nowIdx]);
});

test('the keeper of a box stays until the box is opened', () => {
  const box = YewaiDestinyDefinition.instance.by('type', PlaceKind.box)[0]!;
  Object.assign(board, { nowIdx: box.id, addStep: 0, posStatus: 0 });
  expect([board.land(), board.isLeft]).toEqual(['box', true]);
});

test('a refused battle starts again only when the player wants it', () => {
  // From place 3, seven steps lead to the battle on place 10.
  Object.assign(board, { nowIdx: 3, addStep: 0, posStatus: 0 });
  board.go(7, false);
  board.addStep = 0;
  expect([board.nowIdx, board.land()]).toEqual([10, 'battle']);
  // After fight the same battle does not start by itself, even when posStatus is back at 0. Only
  // retry releases it.
  board.fight();
  expect(board.land()).toBeUndefined();
  // When the player is back on the board, the server says that nobody has fought.
  board.posStatus = 0;
  expect(board.land()).toBeUndefined();
  board.retry();
  expect(board.land()).toBe('battle');
});

test('bought tries add throws and plunders', async () => {
  await game.tell(new YewaiEvent());
  const before = mines.plunderNum;
  const throwsMade = () => board.destinyTimes;
  // Starts below any real count, so the loop runs at least once. It ends when a throw no longer
  // raises destinyTimes, which means that the throws are used up.
  let made = -1;
  while (made < throwsMade()) {
    made = throwsMade();
    await throwDie(new DestinyRandomEvent());
  }
  await game.tell(new WanjNumBuyEvent(MORE_TRIES, 2));
  // Buying sends a further request for the mines, which has to finish before plunderNum is read.
  await game.settle();
  expect(mines.plunderNum).toBe(before + 2);
  await throwDie(new DestinyRandomEvent());
  expect(throwsMade()).toBe(made + 1);
});
