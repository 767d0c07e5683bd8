/*
 * Checks the market games against a sandbox server: first the rules that need no server, then
 * rounds of woodcutting and work in the mine. The tests share one server, one login and the
 * singletons that hold the data, so state carries over and their order matters; the tests about
 * payment go on with the mine of the test before. `game.tell` sends an event and is awaited for
 * its outcome, `letPass` moves the sandbox's time, and `clock.run` moves the engine's. Where a
 * round would be a detour, a test writes its state straight into the data.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { letPass } from '../../../sandbox/server/clock';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { BossData } from '../../campaign/BossData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { rest, wake } from '../../core/mvc/life';
import { dispatch, MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { clock, Group } from '../../engine';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { MarketGame } from '../MarketGame';
import { caughtBy } from './lasso/ShiChangGame2P1';
import { bonusOf } from './lasso/tiers';
import { WF_LoopDefinition } from './lasso/WF_LoopDefinition';
import { ShiChangGame1P1 } from './lumbering/ShiChangGame1P1';
import { Dig, Lode, MineData } from './mine/MineData';
import { ShiChangGame3P1 } from './mine/ShiChangGame3P1';
import { ShiChangGame3Render1 } from './mine/ShiChangGame3Render1';
import { isPerfect, pointerAt, zoneFor } from './mine/swing';
import { ShiChangGameController } from './ShiChangGameController';
import { ShiChangGameData } from './ShiChangGameData';
import {
  ShiChangGame6900Event,
  ShiChangGame6901Event,
  ShiChangGame6902Event,
  ShiChangGame6903Event,
  ShiChangGame6910Event,
  ShiChangGame6921Event,
  ShiChangGame6922Event,
  ShiChangGame6923Event,
  ShiChangGame6924Event,
  ShiChangGame6925Event,
} from './ShiChangGameEvents';
import { ShiChangGameRankP } from './ShiChangGameRankP';

const data = () => ShiChangGameData.instance;
const mine = () => MineData.instance;
let game: TestGame;

/** Puts the player in front of a game. */
function come(to: MarketGame): void {
  // The data must know the game before a part attends to it. The empty group takes the place of a
  // screen on the stage.
  data().enter(to);
  data().attend(Common.stage.addChild(new Group()));
}

beforeAll(async () => {
  useTables();
  ShiChangGameController.listen();
  game = await TestGame.start();
  await game.enter('veteran');
});
afterAll(() => game.stop());

test("animals change with the score, and scores above the table's last band stay in that band", () => {
  const loops = WF_LoopDefinition.instance;
  // 15 is still in the first band and 16 opens the second. 5000 falls back on the third, like 41.
  expect([0, 15, 16, 41, 5000].map((score) => loops.getTypeByScore(score))).toEqual([1, 1, 2, 3, 3]);
  // The upper bound belongs to the animal: 0.5 still gives the first, 0.51 the second, and 1 the
  // third.
  expect([0, 0.5, 0.51, 0.8, 1].map((random) => loops.getVoByRandomNum(random, 0)?.animal)).toEqual([
    1, 1, 2, 2, 3,
  ]);
});

test('the loop catches the first animal below it, even at its edges, and catches in a row bring a bonus', () => {
  const at = (...places: number[]) => places.map((place) => ({ placeIn: () => place }));
  // Both places lie just outside the loop, one on either side, and -1 says that nothing is caught.
  expect(caughtBy(at(259.9, 380))).toBe(-1);
  // The result is an index. 100 is missed, so 379 at index 1 is caught, and 260 behind it no
  // longer counts.
  expect(caughtBy(at(100, 379, 260))).toBe(1);
  // No bonus for 3 in a row, 2 for the fourth, 14 for the nineteenth; from 20 on it stays at 20.
  expect([3, 4, 19, 20, 99].map(bonusOf)).toEqual([0, 2, 14, 20, 20]);
});

test('a stroke is perfect when the whole pointer lies in the zone, and zones get narrower', () => {
  // A full swing takes 2500: out to 350 at half time, and back to 0.
  expect([0, 625, 1250, 1875, 2500].map(pointerAt)).toEqual([0, 175, 350, 175, 0]);
  const zone = { x: 100, width: 50 };
  // The zone reaches from 100 to 150. A pointer at 140 fails although its place is inside, because
  // its own width counts as well.
  expect([100, 101, 139, 140].map((x) => isPerfect(x, zone))).toEqual([false, true, true, false]);
  // A random number close to 1 pushes the zone far to the right, where it could most easily run
  // past the end of the bar at 350.
  const [first, last] = [zoneFor(0, 0.999), zoneFor(2, 0.999)];
  expect(first.width).toBeGreaterThan(last.width);
  expect(last.x + last.width).toBeLessThanOrEqual(350);
});

test('messages about another game change nothing, but its rewards still show', async () => {
  come(MarketGame.lasso);
  await game.tell(new ShiChangGame6900Event());
  // An end of woodcutting, while the player is at the lasso.
  const end = new ShiChangGame6903Event({ bestScore: 9, curScore: 9, rewards: '[item:1404:1]' });
  MvcEventDispatcher.dispatch(Constants.UI_ID_SHICHANG, end);
  expect([data().rankLists.length, data().update3]).toEqual([0, 0]);
  // Counting also empties the queue, so a later call finds just what has come since.
  const won = () => ShowRwPanel.instance.reward.splice(0).length;
  expect(won()).toBe(1);
  // Nor are the rewards lost when the player goes home from a window above the game.
  const lobby = ShiChangGameRankP.instance;
  lobby.show(MarketGame.woodcutting);
  // The lobby now rests as if below another window. The rewards wait in `untold` until it is
  // removed.
  rest(lobby);
  MvcEventDispatcher.dispatch(Constants.UI_ID_SHICHANG, end);
  expect(won()).toBe(0);
  lobby.detach();
  expect(won()).toBe(1);
  come(MarketGame.lasso);
  await game.tell(new ShiChangGame6910Event());
  expect(data().rankLists.length).toBeGreaterThan(1);
});

test('the stroke that ends the game still adds its points on the field', () => {
  come(MarketGame.woodcutting);
  // The field opens with 3 points and no trunk. Raising `update1` is what makes it look again, so
  // the new score and `isHit` must be in place before.
  Object.assign(data(), { treeList: [], cutNodes: 0, curScore: 3, isHit: false });
  const field = ShiChangGame1P1.instance;
  field.show();
  Object.assign(data(), { curScore: 7, isHit: true });
  data().update1++;
  expect(field.num0.text).toBe('7');
  field.close();
});

test('a round counts down and runs until its time is up, then the player gets a button to leave', () => {
  come(MarketGame.woodcutting);
  const field = ShiChangGame1P1.instance;
  // `begins` is in ms from now, and the round ends 29.9 s later. With 2900 the countdown shows 3
  // and the time 30, both rounded up; with -30000 the round has been over for 100 ms.
  const at = (begins: number) => {
    Object.assign(data(), {
      begins: Date.now() + begins,
      ends: Date.now() + begins + 29_900,
      gameOver: false,
    });
    // The field stays open between the calls, so the later ones test how it passes from one phase
    // to the next.
    if (!field.isOpen) field.show();
    clock.run(20);
    return [field.num2.text, field.num1.text];
  };
  const before = at(2900);
  expect([before, at(-10), at(-30_000)]).toEqual([
    ['3', '30'],
    [lang(1009015), '30'],
    [lang(1009014), '0'],
  ]);
  // The button does not come with the end itself, but within the second after it.
  expect(field.backBtn.visible).toBe(false);
  clock.run(1000);
  expect(field.backBtn.visible).toBe(true);
  field.close();
});

test("the trunk stays the same as the server's, stroke by stroke and after a refusal", async () => {
  vi.spyOn(ErrorCode, 'addCode').mockImplementation(() => {});
  come(MarketGame.woodcutting);
  // Leftovers of an earlier round, which the start has to clear.
  Object.assign(data(), { curScore: 40, rewards: '[item:1404:1]' });
  await game.tell(new ShiChangGame6901Event());
  // During the countdown the game is running but not yet being played.
  expect([data().curScore, data().rewards, data().isPlaying, data().isRunning]).toEqual([0, '', false, true]);

  // This stroke comes too early, so the game goes on from where the server is.
  data().cutNodes++;
  // `cutNodes` was raised before the server had agreed, and the refusal must take it from 1 back
  // to 0.
  await game.tell(new ShiChangGame6902Event({ id: 0 }));
  await game.settle();
  expect(data().cutNodes).toBe(0);

  // 4.2 seconds, enough for the server to accept strokes.
  letPass({ minutes: 0.07 });
  // Earlier ends may have raised `update3`, so the test counts from here.
  const { update3 } = data();
  while (!data().gameOver) {
    const next = data().treeList[data().cutNodes + 1]!.node;
    // The lumberjack dodges ten times, and then no longer.
    const side = data().cutNodes < 10 ? Number(next < 0) : Number(next > 0);
    // Asked before `cutNodes` goes up, since the judgement is about the piece that comes next.
    const isDeadly = data().isDeadly(side ? 1 : -1);
    data().cutNodes++;
    await game.tell(new ShiChangGame6902Event({ id: side }));
    expect(data().gameOver).toBe(isDeadly);
  }
  // Ten strokes were survived, and the deadly one counts too.
  expect(data().cutNodes).toBeGreaterThan(10);
  await game.settle();
  expect([data().update3 - update3, data().isRunning]).toEqual([1, false]);
});

test('the final result stays, even if answers to earlier strokes come after it', async () => {
  come(MarketGame.woodcutting);
  await game.tell(new ShiChangGame6901Event());
  letPass({ minutes: 0.07 });
  const side = Number(data().treeList[1]!.node < 0);
  // Not awaited yet, so that the end below overtakes the answer to this stroke.
  const stroke = game.tell(new ShiChangGame6902Event({ id: side }));
  const end = { bestScore: 90, curScore: 77, rewards: '[item:1404:5]' };
  MvcEventDispatcher.dispatch(Constants.UI_ID_SHICHANG, new ShiChangGame6903Event(end));
  await stroke;
  expect(data()).toMatchObject({ ...end, gameOver: true, isHit: false });
});

test('energy comes back point by point from the first look on', async () => {
  come(MarketGame.mining);
  await game.tell(new ShiChangGame6921Event());
  expect(mine().power).toEqual({ energy: 100, next: 0 });
  await game.tell(new ShiChangGame6922Event({ pos: 1 }));
  expect(mine().minerals[0]!.type).not.toBe(Lode.unknown);
  // The look has cost 10, and the next point is due in 3 minutes. Ten minutes therefore bring 3
  // points, which makes 93.
  expect(mine().power).toEqual({ energy: 90, next: serverNow() + 180_000 });
  letPass({ minutes: 10 });
  await game.settle();
  expect(mine().power.energy).toBe(93);
  await game.nextDay();
  expect(mine().power).toEqual({ energy: 100, next: 0 });
});

test('an ore is paid for only once, even if the connection breaks between its strokes', async () => {
  const left = () => BossData.instance.getWanjNum(107);
  // A new mine, with the richest ores in its first squares.
  const chance = vi.spyOn(Math, 'random').mockReturnValue(0.999);
  await game.tell(new ShiChangGame6924Event());
  chance.mockRestore();
  await game.tell(new ShiChangGame6922Event({ pos: 1 }));
  const ore = mine().minerals[0]!;
  expect([ore.type, mine().isPaid(ore)]).toEqual([Lode.rich, false]);
  await game.tell(new ShiChangGame6925Event(ore));
  await game.settle();
  // Read after the payment has settled, so any further charge would show as a difference.
  const after = left();
  await game.tell(new ShiChangGame6923Event({ pos: ore.pos, pef: 1 }));
  expect([mine().isPaid(ore), mine().strokesOf(ore.pos)]).toEqual([true, 1]);

  // The connection broke, and the player logs in again. Only what the phone has noted is left.
  await game.enter('veteran');
  come(MarketGame.mining);
  await game.tell(new ShiChangGame6921Event());
  expect(mine().isPaid(ore)).toBe(true);
  // Paying again for the same ore must neither cost anything nor reset the stroke already made.
  await game.tell(new ShiChangGame6925Event(ore));
  await game.settle();
  expect([left(), mine().strokesOf(ore.pos)]).toEqual([after, 1]);
  // The type of an ore is also the number of strokes it takes. One was made before the break, so
  // the loop starts at 1.
  for (let i = 1; i < ore.type; i++) await game.tell(new ShiChangGame6923Event({ pos: ore.pos, pef: 0 }));
  expect(mine().kVo).toMatchObject({ pos: ore.pos, state: Dig.done });
  // Once the ore is done, the note of its payment goes too.
  expect(mine().isPaid(ore)).toBe(false);
});

test('an ore whose payment was never answered is not sold again; after a refusal it counts as not paid', async () => {
  // Looks into squares from the first on until one holds an ore that is ready to be struck.
  for (let pos = 1; !mine().minerals.some(({ state }) => state === Dig.ready); pos++)
    await game.tell(new ShiChangGame6922Event({ pos }));
  const ore = mine().minerals.find(({ state }) => state === Dig.ready)!;
  game.server.fail('SCGAME_6925', 1352);
  await game.tell(new ShiChangGame6925Event(ore));
  expect(mine().isPaid(ore)).toBe(false);

  game.server.dropAt('SCGAME_6925');
  // No answer will come, so the test waits until the service has given up on the request.
  dispatch(new ShiChangGame6925Event(ore));
  await vi.waitFor(() => expect(Common.service.isWaiting(RmList.SCGAME_6925)).toBe(false));
  await game.connect();
  await game.enter('veteran');
  come(MarketGame.mining);
  await game.tell(new ShiChangGame6921Event());
  // Without an answer the ore counts as paid, since the server may already have taken the attempt.
  expect(mine().isPaid(ore)).toBe(true);
});

test('a mine in which nothing is left gives way to the next one, once the player has seen the last square', async () => {
  come(MarketGame.mining);
  const popup = ShiChangGame3P1.instance;
  popup.show();
  const next = mine().minerals.map((one) => ({ ...one, type: Lode.unknown }));
  // The answer shows the last square as empty and already brings the next mine along.
  game.server.next('SCGAME_6922', () => ({
    curMineral: { ...next[0], type: Lode.none, state: Dig.done },
    minerals: next,
  }));
  await game.tell(new ShiChangGame6922Event({ pos: next[0]!.pos }));
  // The old mine stays until its last square has been shown; after 2 seconds the new one has taken
  // over.
  expect(mine().isUntouched).toBe(false);
  clock.run(2000);
  expect([mine().isUntouched, mine().isEmpty]).toEqual([true, false]);
  popup.close();
});

test('squares that are opened below another window all show what they hold when the player is back', async () => {
  come(MarketGame.mining);
  const popup = ShiChangGame3P1.instance;
  popup.show();
  await game.tell(new ShiChangGame6921Event());
  rest(popup);
  const rocks = mine().minerals.filter(({ type }) => type === Lode.unknown);
  // Two squares, because showing just the latest one on return would leave the other closed.
  for (const { pos } of rocks.slice(0, 2)) await game.tell(new ShiChangGame6922Event({ pos }));
  wake(popup);
  clock.run(2000);
  expect(popup.list.cellsOf(ShiChangGame3Render1).map(({ vo }) => vo)).toEqual(mine().minerals);
  popup.close();
});
