/*
 * Runs the client's campaign code against the sandbox server and compares what both hold after
 * each step. Events are dispatched as the screens would send them, the server's replies change the
 * client's BattleData, and the assertions read that data. The tests share one game, one player and
 * the client's singletons, so they depend on their order: the second builds on stronghold 102,
 * which the first cleared, and the fourth expects 103 still in ruins.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { BattleController, endBuilds } from '../../../src/campaign/BattleController';
import { BattleData } from '../../../src/campaign/BattleData';
import {
  BattleAddEvent,
  BattleDrawEvent,
  BattleEvent,
  BattleLbEvent1,
  BattleRewardEvent,
  BattleRewardEvent1,
  BattleUpCanelEvent,
  BattleUpEvent,
} from '../../../src/campaign/BattleEvents';
import { Hold } from '../../../src/campaign/HoldVo';
import { BattleHousePanel } from '../../../src/campaign/stronghold/BattleHousePanel';
import { BattleStrongHoldPanel } from '../../../src/campaign/stronghold/BattleStrongHoldPanel';
import type { StrongHoldRender } from '../../../src/campaign/stronghold/StrongHoldRender';
import { Common } from '../../../src/core/Common';
import { Constants } from '../../../src/core/Constants';
import type { MvcEvent } from '../../../src/core/mvc/MvcEvent';
import { dispatch } from '../../../src/core/mvc/MvcEventDispatcher';
import { RmList } from '../../../src/core/net/RmList';
import { usedPanel } from '../../../src/core/panels';
import { tuning } from '../../../src/core/tables/ConfigDefinition';
import { ServerClock } from '../../../src/core/time/serverNow';
import { clock } from '../../../src/engine';
import { RoleData } from '../../../src/heroes/RoleData';
import { TargetData } from '../../../src/tasks/TargetData';
import { ShowRwPanel } from '../../../src/ui/popups/ShowRwPanel';
import { ErrorCode } from '../../../src/ui/text/ErrorCode';
import { letPass, now } from '../clock';
import { command } from '../console';
import { count, gain } from '../goods';
import { type Player, players } from '../Player';
import { TestGame } from '../testGame';

let play: TestGame;
let player: Player;
const role = RoleData.instance;
const campaign = BattleData.instance;

/**
 * Dispatches the events in one go and then asks a plain question. Its reply serves as the sign
 * that the earlier requests have been answered too, so state may be read afterwards. With no
 * events it only waits.
 */
const tell = async (...events: MvcEvent[]) => {
  for (const event of events) dispatch(event);
  await play.ask(RmList.WAR_TIME);
};
const place = (battleId: number, chapterId = 1) => ({ chapterId, battleId });
/**
 * The exclamation mark hides a missing stronghold from the compiler, so a wrong id shows up as a
 * failure where the result is used.
 */
const hold = (id: number, chapter = 1) => campaign.getStrongHold(id, chapter)!;
const materials = () => [role.stones, role.woods, role.clothes];

beforeAll(async () => {
  play = await TestGame.start();
  BattleController.listen();
  await play.login();
  player = players.of('test')[0]!;
  command(player, 'stage|16');
  gain(player, '[stones:0:1]');
});
beforeEach(async () => {
  // letPass moves the server's time on, so the client's clock is set to it again before a test
  // compares end times.
  ServerClock.instance.mvcTime = now();
  await tell(new BattleEvent());
});
afterAll(() => play.stop());

test('a taken stronghold is cleared and built on, and fills the chest', async () => {
  // The server calls a stronghold ruins once the player is past its last stage. That holds for 101
  // and 103, while 104 still has a stage to win.
  expect([101, 103, 104].map((id) => hold(id).status)).toEqual([Hold.ruins, Hold.ruins, Hold.enemy]);
  // Building on ruins that have not been cleared is refused, so no end time appears.
  await tell(new BattleUpEvent(place(101)));
  expect(hold(101).upTime).toBe(0);

  // The reply changes the chapter that was asked about, even if another one shows by then.
  campaign.nowId = 2;
  await tell(new BattleRewardEvent({ ...place(101), x: 0, y: 0 }));
  expect(hold(101)).toMatchObject({ status: Hold.held, level: 0, consume: '[stones:0:50];[woods:0:50]' });

  // Read after the clearing, whose award would otherwise blur the comparison with the cost of 50
  // stones and 50 woods.
  const before = materials();
  await tell(new BattleUpEvent(place(101)));
  expect(materials()).toEqual([before[0]! - 50, before[1]! - 50, before[2]]);
  // upTime is the end of the build in whole seconds, while now() counts milliseconds, hence the
  // factor.
  expect(hold(101).upTime * 1000).toBeGreaterThan(now() + 58_000);
  await tell(new BattleUpCanelEvent(place(101)));
  // Calling a build off gives back its whole cost.
  expect([materials(), hold(101).upTime]).toEqual([before, 0]);

  await tell(new BattleUpEvent(place(101)));
  await tell(new BattleRewardEvent({ ...place(102), x: 0, y: 0 }));
  await tell(new BattleUpEvent(place(102)));
  // At first only one build can go on at a time.
  expect([hold(102).upTime, campaign.getJianzhLv()]).toEqual([0, false]);

  // The build has ended on the server by now. The client goes by its own clock, which must be
  // moved by hand before endBuilds can find the build finished.
  letPass({ minutes: 2 });
  ServerClock.instance.mvcTime = now();
  endBuilds();
  // Checked before any reply can arrive, so this is the client's own result. After the next wait
  // the level must still be 1, which shows that the server's answer doesn't count the same build
  // twice.
  expect(hold(101)).toMatchObject({ level: 1, status: Hold.reward, upTime: 0 });
  await tell();
  expect([hold(101).level, campaign.getJianzhLv(), campaign.citys[1]?.award]).toEqual([
    1,
    true,
    { 10: '[stones:0:20]' },
  ]);
  await tell(new BattleRewardEvent1(place(101)), new BattleRewardEvent1(place(101)));
  expect(hold(101).status).toBe(Hold.held);
  // As if the reply had been lost with the connection. A second claim is refused, and the client then shows the true
  // state.
  hold(101).status = Hold.reward;
  await tell(new BattleRewardEvent1(place(101)));
  await tell();
  expect(hold(101).status).toBe(Hold.held);

  letPass({ minutes: 60 });
  const [, { award }] = await play.ask<{ award: string }>(RmList.QUICK_REWARDALL);
  // Twenty stones in 10 minutes make 120 in the hour. The last digit is left open for what was
  // produced between the end of the build and the claim.
  expect(award).toMatch(/\[stones:0:12\d\]/);
});

test('a build ends at once: free when little time is left, else for items and gold', async () => {
  // 102 was cleared in the first test and is still at level 0, because its build was refused
  // there.
  await tell(new BattleUpEvent(place(102)));
  const gold = count(player, 'gold');
  await tell(new BattleAddEvent(place(102)));
  expect([hold(102).level, count(player, 'gold')]).toEqual([1, gold]);

  gain(player, '[stones:0:2000];[woods:0:2000];[clothes:0:2000]');
  // The two events go one after the other, since ending a build is refused while none is running.
  // Both rounds together lead from level 1 to 3.
  for (const end of [new BattleUpEvent(place(102)), new BattleAddEvent(place(102))]) await tell(end);
  for (const end of [new BattleUpEvent(place(102)), new BattleAddEvent(place(102))]) await tell(end);
  expect(hold(102).level).toBe(3);
  expect(count(player, 'gold')).toBeLessThan(gold);
});

test('development is rewarded once, and gift packs can be bought until none is left', async () => {
  // This id names a chapter reward, not stronghold 101. Development is still too low for it, so
  // the claim is refused.
  await tell(new BattleDrawEvent({ id: 101 }));
  expect(campaign.award).toEqual([]);
  await tell(new BattleUpEvent(place(101)));
  await tell(new BattleAddEvent(place(101)));
  await tell(new BattleUpEvent(place(101)));
  await tell(new BattleAddEvent(place(101)));
  expect(campaign.getNote1(1)).toBe(true);
  // Read only after the builds, because ending them at once may cost gold.
  const { gold } = role;
  await tell(new BattleDrawEvent({ id: 101 }));
  expect([campaign.award, role.gold - gold]).toEqual([[101], 20]);

  // A copy, because the client's list shrinks with each purchase. The loop sends one request more
  // than there are prices, and the exact sum below shows that the extra one cost nothing.
  const prices = [...campaign.packs.prices];
  for (const _ of [...prices, 0]) await tell(new BattleLbEvent1());
  expect([role.gold, campaign.packs.prices]).toEqual([
    gold + 20 - prices.reduce((sum, price) => sum + price, 0),
    [],
  ]);
});

test('a chapter shows the state of its strongholds, and a tap takes the next step there', async () => {
  command(player, 'stage|16');
  campaign.toId = 1;
  await play.open(Constants.UI_ID_BATTLE);
  await tell();
  const chapter = BattleStrongHoldPanel.instance;
  // Hidden renders may remain in the group, so only a visible one counts as the stronghold's cell.
  const cell = (id: number) =>
    (chapter.group1.children as StrongHoldRender[]).find(({ vo, visible }) => visible && vo?.id === id)!;
  const tapped = async (id: number) => {
    // The last rewards lie above the chapter and would catch the tap.
    ShowRwPanel.instance.back();
    clock.run(1000);
    // Touches are given in stage coordinates, so a point inside the cell is converted first.
    const { x, y } = cell(id).toStage(75, 110);
    Common.stage.stage?.touchBegin(0, x, y);
    Common.stage.stage?.touchEnd(0, x, y);
    await play.ask(RmList.WAR_TIME);
  };
  expect([101, 103, 104, 105].map((id) => cell(id).house.source)).toEqual([
    'build_stones',
    'feixu',
    'stronghold4',
    'stronghold5',
  ]);

  // The first tap clears the ruins and leaves an empty plot. Only the second finds something to
  // build on and opens the panel.
  await tapped(103);
  expect([cell(103).house.source, hold(103).status]).toEqual(['kongdi', Hold.held]);
  await tapped(103);
  expect(BattleHousePanel.instance.isOpen).toBe(true);
  BattleHousePanel.instance.close();

  // Only the stronghold that is attacked now leads to a battle, and only at a high enough level.
  const message = vi.spyOn(ErrorCode.instance, 'addLanguage');
  // Both sides get the low level here. Later only the client's is raised, which is enough for the
  // battle panel to open.
  player.level = role.level = 1;
  await tapped(105);
  await tapped(104);
  // Two messages: one for 105, whose turn has not come, and one for 104 because of the level.
  expect([message.mock.calls.length, !!usedPanel('BattleGksPanel')?.parent]).toEqual([2, false]);
  role.level = 60;
  await tapped(104);
  expect(usedPanel('BattleGksPanel')?.parent).toBeTruthy();

  // A chapter with fewer strongholds shows none of the previous chapter's.
  campaign.addNullCity(1).strongholds.length = 2;
  // Shortening the array in place is not a change the chapter would notice, so the counter is
  // raised to make it draw again.
  campaign.update++;
  expect((chapter.group1.children as StrongHoldRender[]).filter(({ visible }) => visible)).toHaveLength(2);

  // The map opens instead of the chapter, to show the lord's march to the next one.
  TargetData.instance.areaChange = true;
  await play.open(Constants.UI_ID_BATTLE);
  expect([chapter.parent, campaign.nowId]).toEqual([null, role.nowChapterId]);
});

test("another player on the same phone sees nothing of the previous player's strongholds", async () => {
  const own = [campaign.getziyuanMaxNum(), campaign.getNote1(1), campaign.isKnown];
  campaign.renew();
  // Without strongholds the storage limit falls back to the basic tuning value. The server still
  // knows the player's own, so one new request restores the earlier values.
  expect([campaign.getziyuanMaxNum(), campaign.getNote1(1), campaign.isKnown]).toEqual([
    tuning(441),
    false,
    false,
  ]);
  await tell(new BattleEvent());
  expect([campaign.getziyuanMaxNum(), campaign.getNote1(1), campaign.isKnown]).toEqual(own);
});
