/*
 * Plays the ladder and the graded arena against the sandbox server, from taps on the real window
 * down to the gold in the player's account. The tests share one game, one player and one window,
 * and they run in order: attempts used and places won in one test are still gone or held in the
 * next. Scenes are switched by hand through `standOn`, and `clock.run` moves the engine's time
 * forward, so waiting for the end of a battle takes no real time.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { lineUpOf, saveLineUp } from '../../sandbox/server/battle/lineups';
import { count } from '../../sandbox/server/goods';
import { type Player, players } from '../../sandbox/server/Player';
import { TestGame } from '../../sandbox/server/testGame';
import { battleKind } from '../battle/BattleKindVo';
import { RankPage } from '../battle/result/RankPage';
import { WarData } from '../battle/WarData';
import { WarType } from '../battle/WarType';
import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { RmList } from '../core/net/RmList';
import { logParameter } from '../core/tables/logParameters';
import { clock, type DisplayObject, TouchInput } from '../engine';
import { waitsAt } from '../mainscreen/dots';
import { Alert } from '../ui/dialogs/Alert';
import { ShowRwPanel } from '../ui/popups/ShowRwPanel';
import { ErrorCode } from '../ui/text/ErrorCode';
import { ArenaData, type ArenaReply } from './ArenaData';
import { ArenaStepRefreshEvent, ArenaUpChangeEvent } from './ArenaEvents';
import type { ArenaModule } from './ArenaModule';
import { ArenaUpPanel } from './ArenaUpPanel';
import { ArenaStepPanel } from './graded/ArenaStepPanel';

let game: TestGame;
let player: Player;
let window: ArenaModule;
/**
 * Records the codes of messages shown to the player. `beforeEach` clears the calls, so a test sees
 * only its own.
 */
const says = vi.spyOn(ErrorCode, 'addCode');
const arena = () => ArenaData.instance;
/**
 * A function, because `window` is set in `beforeAll` and again by a later test.
 */
const slots = () => [window.role0, window.role1, window.role2, window.role3, window.role4];

async function tap(part: DisplayObject): Promise<void> {
  part.emit(new TouchInput('tap', part, 0, 0, 0));
  await game.settle();
}

/**
 * Waits until the window shows this number of attempts. The request is held back a little, to be sent together with
 * others.
 */
const hasTries = (left: string) =>
  vi.waitFor(async () => {
    await game.settle();
    expect(window.count.text).toBe(`今日次数 ${left}`);
  });

beforeAll(async () => {
  game = await TestGame.start();
  await game.enter('veteran');
  player = players.of('veteran')[0]!;
  // Gives the player a team for the ladder by copying the one saved for `TYPE1`.
  saveLineUp(player, WarType.TYPE6, lineUpOf(player, WarType.TYPE1));
  window = await game.open<ArenaModule>(Constants.UI_ID_ARENA);
  await game.settle();
});
beforeEach(() => says.mockClear());
/** Puts the player into a scene. */
const standOn = (scene: string) => Object.assign(Common.scene, { nowSceneId: scene });
afterAll(() => game.stop());

test('the player stands among four others, three of them better', async () => {
  const places = slots().map(({ lv }) => Number(lv.text));
  // The sign tells how each place compares with the player's 37: -1 is better, 1 is worse, and 0
  // is the player's own cell, which comes last.
  expect(places.map((place) => Math.sign(place - 37))).toEqual([-1, -1, -1, 1, 0]);
  expect(window.myRank.text).toBe('第37名');
  await hasTries('3/5');
  expect(slots().map(({ mc }) => mc.visible)).toEqual([true, true, true, true, false]);
});

test('the player can ask for other opponents every three seconds, and at once after reopening the window', async () => {
  const before = arena().update;
  await tap(window.refreshBtn);
  // One reply has come, the button is locked and the countdown is visible. The clock is not moved
  // on, so only `showPanel` can unlock the button below.
  expect([arena().update - before, window.refreshBtn.enabled, window.cdLb.visible]).toEqual([1, false, true]);
  window.showPanel();
  expect([window.refreshBtn.enabled, window.cdLb.visible]).toEqual([true, false]);
  await game.settle();
});

test('beating a better player is announced once, with its reward', async () => {
  // One player in ten does not fight.
  const weakest = slots()
    .slice(0, 3)
    .filter(({ vo }) => !vo?.lable)
    .at(-1)!;
  // Kept for the rest of the test, as the cell may get another opponent later.
  const { pid, rank } = weakest.vo!;
  await tap(weakest);
  await vi.waitFor(() => expect(Common.ui.hasModule(Constants.UI_ID_FORMATION)).toBe(true));
  const { enemy } = battleKind(WarType.TYPE6).preview!();
  expect(enemy && 'rival' in enemy && [enemy.rival.name, enemy.heroes.filter(Boolean).length]).toEqual([
    weakest.vo!.name,
    5,
  ]);

  // Other opponents may be offered while the player prepares the fight.
  const isOffered = async () =>
    ((await game.ask(RmList.ARENA_INFO))[1] as ArenaReply).gladiators!.some((one) => one.pid === pid);
  // Asks until the server offers a list without this opponent. The fight below must still be
  // accepted for somebody who is no longer on offer.
  while (await isOffered());

  const gold = count(player, 'gold');
  standOn(Constants.SCENE_ID_WAR);
  expect(battleKind(WarType.TYPE6).start!()).toEqual([RmList.ARENA_CHALLEGE, { rank, pid }]);
  await game.ask(RmList.ARENA_CHALLEGE, { rank, pid });
  await game.ask(RmList.WAR_ZHANBAOEND);
  await game.settle();
  const rise = arena().zhlDate;
  // `hrank` is the best place before the fight, the 37 of the first test.
  expect(rise).toMatchObject({ curRank: rank, hrank: 37 });
  expect(count(player, 'gold') - gold).toBe(rise!.gold);

  const show = vi.spyOn(ArenaUpPanel.prototype, 'show');
  WarData.instance.begin(WarType.TYPE6, { mode: rank });
  // Two result pages open for one rise, yet the popup may be shown once only.
  for (const page of [new RankPage(), new RankPage()]) page.show();
  clock.run(1300);
  await vi.waitFor(() => expect(show).toHaveBeenCalledTimes(1));
  expect([ArenaUpPanel.instance.now.text, ArenaUpPanel.instance.last.text]).toEqual([
    '第37名',
    `第${rank}名`,
  ]);

  // The news may also come after the result has opened.
  const page = Common.stage.addChild(new RankPage());
  // Here the result page is already on the stage when the news arrives, the reverse of the order
  // above.
  dispatch(new ArenaUpChangeEvent({ curRank: 9, hrank: 10, gold: 5 }));
  clock.run(1300);
  await vi.waitFor(() => expect(show).toHaveBeenCalledTimes(2));
  page.detach();
  show.mockRestore();
});

test('a player who leaves the fight early is told about the rise later', async () => {
  const show = vi.spyOn(ArenaUpPanel.prototype, 'show');
  standOn(Constants.SCENE_ID_WAR);
  dispatch(new ArenaUpChangeEvent({ curRank: 9, hrank: 10, gold: 5 }));
  clock.run(3000);
  await game.settle();
  standOn(Constants.SCENE_ID_MAIN);
  // Too short for the popup to appear, so the news is still waiting when the next battle begins.
  // It must then wait for that battle as well, which is why `ArenaUpChangeCommand` hands
  // `afterBattle` on to `tellRise`.
  clock.run(600);
  // The player begins another fight at once.
  standOn(Constants.SCENE_ID_WAR);
  clock.run(3000);
  await game.settle();
  expect(show).not.toHaveBeenCalled();
  standOn(Constants.SCENE_ID_MAIN);
  clock.run(3000);
  await vi.waitFor(() => expect(show).toHaveBeenCalledTimes(1));
  show.mockRestore();
});

test('a worse opponent can be beaten without a fight, until the attempts are used up', async () => {
  window = await game.open<ArenaModule>(Constants.UI_ID_ARENA);
  await game.settle();
  const behind = slots()[3]!;
  // The player began with 3 of 5 attempts and the fight in the earlier test took one. The two
  // rewards taken here leave 1 and then 0.
  for (const left of ['1/5', '0/5']) {
    await tap(behind);
    // The first tap only asks. The reward comes after the player has confirmed.
    expect(ShowRwPanel.instance.isOpen).toBe(false);
    await tap(Alert.instance.sureBtn);
    expect(ShowRwPanel.instance.isOpen).toBe(true);
    ShowRwPanel.instance.back();
    await hasTries(left);
  }
  await tap(behind);
  await tap(slots()[0]!);
  // Both taps are refused with the same code, for the worse opponent and for the first in the
  // list, because `challenge` checks the attempts before it compares the places.
  expect(says.mock.calls.map(([code]) => code)).toEqual([100125, 100125]);
  expect(waitsAt('pvp.arena')).toBe(false);
});

test('places beyond the last one have no number, and slots without an opponent are empty', () => {
  const own = { pid: player.pid, name: player.name, fighting: 0 };
  // 2001 and 2400 both lie beyond `LAST_PLACE`, which is 2000. With a single opponent in the list,
  // only `role0` and the player's own `role4` stay visible.
  arena().setArena({ curRank: 2001, gladiators: [{ ...own, pid: 7, rank: 2400 }] });
  expect([window.myRank.text, window.role4.lv.text, window.role0.lv.text]).toEqual([
    '2000+',
    '2000+',
    '2000+',
  ]);
  expect(slots().map(({ visible }) => visible)).toEqual([true, false, false, false, true]);
});

test('the log shows grades by name, and an unknown grade as the highest', () => {
  // Grade 24 is the highest. 0 and 99 have no row, so `ArenaStepDefinition.row` falls back to the
  // first of `grades`, which is the same one.
  expect(['1', '24', '0', '99'].map((id) => logParameter('12', id, {}))).toEqual([
    '青铜四',
    '王者',
    '王者',
    '王者',
  ]);
});

test('a higher grade is celebrated, but not the first one that the server sends, nor a lower one', () => {
  const standing = (gradingId: number) => ({ gradingId, star: 1, starScore: 0, zone: 1, zoneRange: '0;9' });
  arena().gradingId = 0;
  const rises = (grade: number) => {
    // `setStep` only ever turns `hasRisen` on, so it is reset before each step to show what that
    // step does.
    arena().hasRisen = false;
    arena().setStep(standing(grade));
    return arena().hasRisen;
  };
  // From 0 to 7 is the first grade sent and does not count. 7 to 8 is a rise, 8 to 8 and 8 to 6
  // are not, and 6 to 7 is one again, although the player has held 7 before.
  expect([7, 8, 8, 6, 7].map(rises)).toEqual([false, true, false, false, true]);
});

test('an opponent in the graded arena can be fought once, and other opponents cost gold', async () => {
  const panel = new ArenaStepPanel();
  Common.uiLayer.addChild(panel);
  panel.create();
  await game.settle();
  const { gradingId, star, starScore, challenges } = arena();
  expect([gradingId, star, starScore, challenges.length]).toEqual([11, 3, 250, 3]);
  const pid = challenges[0]!.pid;
  expect((await game.ask(RmList.ARENA_STEP_CHALLEGE, { pid }))[0]).toBe(true);
  await game.ask(RmList.WAR_ZHANBAOEND);
  // Creating the panel again brings the standing after the fight. The score has moved away from
  // 250, and the opponent who was fought is marked while the next one is not.
  panel.create();
  await game.settle();
  expect([arena().starScore === 250, panel.role0.state.visible, panel.role1.state.visible]).toEqual([
    false,
    true,
    false,
  ]);
  // The server refuses a second fight against the same opponent.
  expect((await game.ask(RmList.ARENA_STEP_CHALLEGE, { pid }))[0]).toBe(false);

  const gold = count(player, 'gold');
  await game.tell(new ArenaStepRefreshEvent());
  // The refresh costs 20 gold, and the first cell has lost its mark.
  expect([gold - count(player, 'gold'), panel.role0.state.visible]).toEqual([20, false]);
});
