/*
 * Plays the world boss against a sandbox server: the page, the ranking in battle, the limits on
 * inspirations and fights, and the announcement. All tests share one game, player and page, and
 * the data singletons keep their state between them, so the order counts. The boss called in the
 * second test is still needed by the fights later on, and the page is taken off the screen before
 * requests are counted.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { lineUpOf, saveLineUp } from '../../../sandbox/server/battle/lineups';
import { moveTo } from '../../../sandbox/server/clock';
import { command } from '../../../sandbox/server/console';
import { count, spend } from '../../../sandbox/server/goods';
import { type Player, players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { WarPanel } from '../../battle/hud/WarPanel';
import { WarData } from '../../battle/WarData';
import { WarInfoEvent } from '../../battle/WarEvents';
import { WarType } from '../../battle/WarType';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { Fun } from '../../core/tables/Fun';
import { FunDefinition } from '../../core/tables/FunVo';
import { type DisplayObject, TouchInput } from '../../engine';
import { HongDianData } from '../../mainscreen/HongDianData';
import { GetGameTishiPanel } from '../../ui/prompts/GetGameTishiPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import type { Module } from '../../ui/window/Module';
import { BossData } from '../BossData';
import { BossPaiHInfoEvent } from '../BossEvents';
import { announceBoss } from './announceBoss';
import { BossdmgRender, BossHarmrankRender } from './BossdmgRender';
import { BossharmrankPanle } from './BossharmrankPanle';
import { BossWordPanle } from './BossWordPanle';
import { bossWindows } from './bossWindows';
import { rewardsOf } from './prizes';

let game: TestGame;
let player: Player;
let page: BossWordPanle;
/**
 * Without a replacement the spy still calls the real method, so messages are recorded and shown as
 * usual.
 */
const says = vi.spyOn(ErrorCode, 'addCode');

/** Taps a part. Returns the codes of the messages with which the player was refused. */
async function tap(part: DisplayObject): Promise<unknown[]> {
  // Forgets the codes of earlier taps, so that the result belongs to this one. The game settles
  // before the codes are read, because a refusal may come with the server's answer.
  says.mockClear();
  part.emit(new TouchInput('tap', part, 0, 0, 0));
  await game.settle();
  return says.mock.calls.map(([code]) => code);
}

beforeAll(async () => {
  useTables();
  FunDefinition.instance.list[Fun.worldBoss]!.condition = '';
  // Nine o'clock is before the first window at 12:00, so the boss is absent until a command calls
  // it.
  moveTo(1, '9:00');
  game = await TestGame.start();
  await game.login('veteran');
  player = players.of('veteran')[0]!;
  await game.settle();
  const window = await game.open<Module>(Constants.UI_ID_BOSS, 2);
  const shown = () => window.children.find((part): part is BossWordPanle => part instanceof BossWordPanle);
  // The page may join the window later than the window opens, so the search is repeated until it
  // succeeds.
  await vi.waitFor(() => expect(shown()).toBeTruthy());
  page = shown()!;
  await game.settle();
});

afterAll(() => game.stop());

test('the boss has its daily times, and rewards for places and for everybody', () => {
  expect(bossWindows()).toEqual([
    ['12:00', '12:30'],
    ['20:00', '20:30'],
  ]);
  const { bands, forAll, chance } = rewardsOf(1);
  // The six bands are for places alone, as `prizesIn` takes out the row for everybody. The 20 is
  // the chance of the random reward in percent.
  expect([bands.length, chance]).toEqual([6, 20]);
  expect(forAll).toMatch(/\[item:321:1\],gl$/);
});

test('a boss that is not there cannot be fought, and heroes can be inspired five times while there is gold', async () => {
  expect([page.group.visible, page.asleep.visible]).toEqual([false, true]);
  expect(await tap(page.btn)).toEqual([100102]);

  command(player, 'boss');
  await game.settle();
  expect([page.group.visible, page.asleep.visible, page.lb.text]).toEqual([true, false, '100%']);
  for (let i = 0; i < 4; i++) expect(await tap(page.btn0)).toEqual([]);
  // After four inspirations the page shows the gain so far and the price of the fifth.
  expect([page.addatt.text, page.goldnum.text]).toEqual(['攻击+40%', '100']);

  const gold = count(player, 'gold');
  // Leaves 1 gold against a price of 100, so the next tap must bring one message and change
  // neither the attack nor the gold.
  spend(player, `[gold:0:${gold - 1}]`);
  expect(await tap(page.btn0)).toHaveLength(1);
  expect([page.addatt.text, count(player, 'gold')]).toEqual(['攻击+40%', 1]);
  command(player, 'addItem|[gold:0:100]');
  await tap(page.btn0);
  expect([page.addatt.text, page.goldnum.visible]).toEqual(['攻击+50%', false]);
  // Five are reached, so the page refuses the sixth by itself with its own code.
  expect(await tap(page.btn0)).toEqual([100103]);
});

test("a ranking that arrives as the fight begins shows on the battle's screen", async () => {
  const row = (name: string) => ({ rank: 1, pid: 7, name, dmg: 900 });
  // Keeps requests from the server, so that the rankings in this test are just the two given here.
  const request = vi.spyOn(Common.service, 'request').mockReturnValue(undefined);
  BossData.instance.bossList = [row('甲')];
  WarData.instance.begin(WarType.TYPE4, {});
  dispatch(new WarInfoEvent());
  // Comes before the battle's panel exists. It must replace the ranking of the last fight and
  // still be there when the panel is drawn; the two differ in the name alone.
  dispatch(new BossPaiHInfoEvent([row('乙')]));
  const field = Common.stage.addChild(new WarPanel());
  field.begin();
  const names = () => BossharmrankPanle.instance.list.cellsOf(BossHarmrankRender).map(({ vo }) => vo?.name);
  // The ranking's panel is loaded by a dynamic import, so its rows appear some time after `begin`.
  await vi.waitFor(() => expect(names()).toEqual(['乙']));
  field.detach();
  WarData.instance.stop();
  request.mockRestore();
});

test("the player's own row shows only once in the ranking, and the line-up stays closed without attempts", async () => {
  saveLineUp(player, WarType.TYPE4, lineUpOf(player, WarType.TYPE1));
  // Uses up the three fights by asking the server directly. The page learns nothing of this, which
  // is why `create` is called afterwards to request the counter.
  for (let i = 0; i < 3; i++) {
    expect((await game.ask(RmList.WAR_WORLDBOSS))[0]).toBe(true);
    await game.ask(RmList.WAR_ZHANBAOEND);
  }
  page.create();
  // The counter is requested after the answer about the boss has come, so settling and checking
  // are repeated until the label is right.
  await vi.waitFor(async () => {
    await game.settle();
    expect(page.num.text).toBe('今日次数：0/3');
  });
  // The player's place is not fixed: the longer this test takes, the more damage the others have done.
  const places = page.list.cellsOf(BossdmgRender).map(({ vo }) => vo?.pid);
  // The player is among the rows of the list here, so `group1` must not show the same place again.
  expect(places.filter((pid) => pid === player.pid)).toHaveLength(1);
  expect(page.group1.visible).toBe(false);
  expect(await tap(page.btn1)).toEqual([1801]);
  expect(Common.ui.hasModule(Constants.UI_ID_FORMATION)).toBe(false);
});

test('several messages about the boss lead to a single request, and its announcement to another', async () => {
  const request = vi.spyOn(Common.service, 'request');
  // Off the screen, the page's poll cannot add requests to the count.
  page.detach();
  for (const order of ['boss|0', 'boss', 'boss|0', 'boss']) command(player, order);
  await game.settle();
  const asked = request.mock.calls.filter(([{ command }]) => command === RmList.WAR_WORLDSTARTBOSS);
  // One request follows the icon messages after 100 ms and one follows the announcement after 300
  // ms. Each newer call cancels the one that is still waiting.
  expect(asked).toHaveLength(2);
});

test('a boss that comes during a battle is announced once, after the battle', () => {
  const boss = BossData.instance;
  boss.bossBol = true;
  // Makes the boss count as present whatever the clock says.
  vi.spyOn(boss, 'setNote1').mockReturnValue(true);
  const notice = vi.spyOn(GetGameTishiPanel.instance, 'show');
  // Returns how often the notice was called during `tell`, and whether the announcement is still
  // due.
  const isTold = (scene: string, tell: () => void) => {
    Object.assign(Common.scene, { nowSceneId: scene });
    notice.mockClear();
    tell();
    return [notice.mock.calls.length, boss.bossBol];
  };
  // The controller binds `iconUpdate` to `announceBoss`, so raising it runs the announcement
  // indirectly.
  const change = () => HongDianData.instance.iconUpdate++;
  isTold(Constants.SCENE_ID_WAR, change);
  // In battle the notice is called but does not show, so the flag is checked and not the number of
  // calls.
  expect(boss.bossBol).toBe(true);
  expect(isTold(Constants.SCENE_ID_MAIN, announceBoss)).toEqual([1, false]);
  expect(isTold(Constants.SCENE_ID_MAIN, change)).toEqual([0, false]);
});
