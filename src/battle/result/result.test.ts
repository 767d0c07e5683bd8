/*
 * Checks the popup that ends a battle and the helpers behind it: prizes, experience, rank and
 * point texts, team scores, the series of server matches and the loading gate. Most data sits in
 * shared singletons, so each test fills them itself after the common reset, and the order matters:
 * heroes first, then `begin`, then the changes that the battle brings. `shown` builds a popup on a
 * stage of its own, and `clock.run` moves time forward for countdowns and clips. Exits from a
 * battle don't happen; their `way` is collected in `ways`.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { EquipData } from '../../bag/equipment/EquipData';
import { standingOf } from '../../contest/peak/FristZhdDefinition';
import { CountryWarData } from '../../contest/serverwar/CountryWarData';
import { LoadingData } from '../../core/boot/LoadingData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { setFeatures } from '../../core/features';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { forgetAll } from '../../core/util/only';
import { clock, Stage } from '../../engine';
import { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { RoleData } from '../../heroes/RoleData';
import { UpDefinition } from '../../heroes/UpDefinition';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { feature } from '../feature';
import type { FighterVo } from '../report/WarReportVo';
import { WarData } from '../WarData';
import { WarExitEvent } from '../WarEvents';
import { WarType } from '../WarType';
import { CountryWarResult } from './CountryWarResult';
import { LoadWarPop } from './LoadWarPop';
import { ownHeroes, type Prize, prizesOf } from './prizes';
import { RankPage, rankText } from './RankPage';
import type { ResultPage } from './ResultPage';
import { scoreOf } from './TeamsPage';
import { WarResult } from './WarResult';
import { isHeld, progressOf } from './WarRewardUnit';

/**
 * Both battle types registered below hold this same object, so a test can switch the series on or
 * off with `on` after the features have been set.
 */
const repeat = { on: false };
let ways: unknown[] = [];

beforeEach(() => {
  forgetAll();
  useTables();
  // Has to come before the spy on `dispatch` below, which it would otherwise remove again.
  vi.restoreAllMocks();
  repeat.on = false;
  setFeatures([{ ...feature, battles: { [WarType.TYPE1]: { repeat }, [WarType.TYPE101]: { repeat } } }]);
  ways = [];
  // The replacement passes nothing on, so no listener hears an event during these tests. `ways`
  // keeps the order and the number of exits, which lets a test notice a second one.
  vi.spyOn(MvcEventDispatcher, 'dispatch').mockImplementation((_, event) => {
    if (event instanceof WarExitEvent) ways.push(event.way);
  });
});

/** Shows the result of a battle on the screen. */
function shown(type: WarType, won: boolean, rewards = '', resultPage?: new () => ResultPage): WarResult {
  const war = WarData.instance;
  war.begin(type, { title: '虎牢关' });
  war.resultPage = resultPage;
  // The outcome is stored twice, in opposite senses: a victory is `warResult` true but `result` 0,
  // a defeat is false and 1.
  Object.assign(war, { warResult: won, resultData: { type: 3, result: won ? 0 : 1, rewards } });
  const stage = new Stage(640, 1136);
  Common.stage = stage;
  const popup = new WarResult();
  // Code that closes the popup through `Common.popUp` reaches this very instance. The other
  // members of `Common.popUp` are kept.
  Common.popUp = { ...Common.popUp, hidePopUp: () => popup.hide() };
  stage.addChild(popup);
  popup.create();
  return popup;
}

describe('the result of a battle', () => {
  test('closes by itself and only once, sooner in a series of battles', () => {
    for (const [on, seconds] of [
      [false, 10],
      [true, 5],
    ] as const) {
      // Both rounds run within one test, so `beforeEach` doesn't empty the list between them.
      ways = [];
      repeat.on = on;
      const popup = shown(WarType.TYPE1, true, '[copper:0:5]');
      // Stops inside the last second. After 10,900 ms, or 5,900 in a series, the countdown already
      // reads 0 but the battle has not been left.
      clock.run(seconds * 1000 + 900);
      expect([on, ways, popup.cdLb.text]).toEqual([on, [], '0']);
      // Far longer than another full countdown, so a timer that kept running would add a second
      // `next`.
      clock.run(20_000);
      expect([on, ways, WarData.instance.isShowResult]).toEqual([on, ['next'], false]);
    }
  });

  test('leads all players of a room to its next battle, and keeps them in the room after a defeat', () => {
    const leave = vi.fn();
    // `next` returns just the seconds it is given, so the text '5' below shows which number the
    // popup passed to the room.
    const room = () => ({ exit: 1001833, leave, next: (seconds: number) => `${seconds}` });
    setFeatures([{ ...feature, battles: { [WarType.TYPE28]: { room } } }]);
    const popup = shown(WarType.TYPE28, true, '[copper:0:5]');
    expect([popup.exitBtn.label, popup.cdLb0.text]).toEqual(['离开房间', '5']);
    popup.hide();
    const lost = shown(WarType.TYPE28, false);
    lost.leaves();
    // Leaving after the defeat sends `exit` without calling the room's `leave`. The single entry
    // also shows that hiding the first popup sent no exit.
    expect([lost.exitBtn.label, leave.mock.calls, ways]).toEqual(['确定', [], ['exit']]);
  });

  test('stays open with its advice after a defeat without prizes', () => {
    const popup = shown(WarType.TYPE1, false);
    // Six times the usual 10 seconds, so a countdown that had started would have ended by now.
    clock.run(60_000);
    expect(ways).toEqual([]);
    expect([popup.group.visible, popup.nextBtn0.visible, popup.nextBtn.visible]).toEqual([true, true, false]);
    expect([popup.switchGroup.visible, popup.cdLb.visible]).toEqual([false, false]);
  });

  test('teaches the player to dress a hero only when there is something better to wear', () => {
    const teach = vi.spyOn(tutorial, 'did');
    RoleData.instance.heroList.push(Object.assign(new HeroVo(), { id: 1 }));
    vi.spyOn(RoleAllData.instance, 'setNote2').mockReturnValue(true);
    const better = vi.spyOn(EquipData.instance, 'getBetterEquips').mockReturnValue([]);
    const lessons = () => {
      shown(WarType.TYPE1, false);
      clock.run(5000);
      // The spy is not cleared between the two defeats, so this is a running total: 0 after the
      // first, and 1 once better equipment exists.
      return teach.mock.calls.filter(([deed]) => deed === 'advice.gear').length;
    };
    const before = lessons();
    better.mockReturnValue([7]);
    expect([before, lessons()]).toEqual([0, 1]);
  });

  test('shows nothing of the result before it', () => {
    const popup = shown(WarType.TYPE6, true, '', RankPage);
    expect([popup.groupType1.visible, popup.btnGroup.visible]).toEqual([false, false]);
    const war = WarData.instance;
    // The same popup is then created again for a battle without a result page. Whatever `RankPage`
    // had hidden must come back.
    war.begin(WarType.TYPE101, {});
    war.warResult = true;
    popup.create();
    expect([popup.groupType1.visible, popup.btnGroup.visible, popup.nextBtn.visible]).toEqual([
      true,
      true,
      false,
    ]);
    // The skin starts this group invisible, so `create` must have switched it on. TYPE101 is one
    // of the types registered with `repeat`.
    expect(popup.switchGroup.visible).toBe(true);
  });

  test('opens chests one after the other', () => {
    // Of the two entries before `#`, the experience is dropped and the copper stays. The two after
    // it are chests, which makes 3 prizes, 2 of them closed.
    const popup = shown(WarType.TYPE101, true, '[lord_exp:0:9];[copper:0:5]#[gold:0:1];[gold:0:2],gl');
    // Reads the prizes in the list afresh at each call. It sees a chest open because `openBox`
    // changes the prize object itself.
    const closed = () => ((popup.list.collection?.source ?? []) as Prize[]).filter((one) => one.isBox);
    expect([popup.list.collection?.length, closed().length]).toEqual([3, 2]);
    clock.run(5000);
    expect(closed()).toEqual([]);
  });
});

test('experience is not a prize', () => {
  // Without a `#` the whole string counts as open prizes, the part in which `prizesOf` filters out
  // experience.
  const names = prizesOf('[lord_exp:0:9];[hero_exp:0:9];[copper:0:5]').map(({ thing }) => thing.pic);
  expect(names).toEqual(['copper']);
});

test("only the player's own heroes count as having fought, each of them once", () => {
  // The sum keeps the ids of the two heroes 101 apart: 101 + 1 = 102 and 101 + 30 = 131.
  const hero = (heroId: number, level: number) =>
    Object.assign(new HeroVo(), { id: heroId + level, heroId, level });
  Object.assign(RoleData.instance, {
    pid: 7,
    heroList: [hero(101, 1), hero(101, 30), hero(102, 5), hero(103, 5)],
  });
  const one = (heroId: number, more = {}) => ({ heroId, type: 1, camp: 0, ...more }) as FighterVo;
  const field = [
    one(101),
    one(101),
    one(102, { camp: 1 }),
    one(103, { playerPid: 8 }),
    one(102, { type: 0 }),
  ];
  // The two fighters 101 merge into one, and the hero with level 30 wins over the one with level
  // 1. The others fail on camp 1, on player 8 instead of 7, and on type 0.
  expect(ownHeroes(field).map(({ level }) => level)).toEqual([30]);
});

test("a hero who reaches the player's level in the battle has learnt from it; one who had reached it before has not", () => {
  const [learner, master] = [9, 10].map((level, i) => Object.assign(new HeroVo(), { id: 5 + i, level }));
  Object.assign(RoleData.instance, { level: 10, heroList: [learner, master] });
  // `begin` must run between filling `heroList` and raising the level, because `isHeld` compares
  // with the levels from before the battle.
  WarData.instance.begin(WarType.TYPE1, {});
  learner!.level = 10;
  // The player's level is 10. The learner had 9, and 10 <= 9 is false; the master had 10, and 10
  // <= 10 is true.
  expect([learner!, master!].map(isHeld)).toEqual([false, true]);
  // The player has reached a new level in the same battle.
  RoleData.instance.level = 11;
  // Now 11 <= 10 is false, so the master could learn after all.
  expect(isHeld(master!)).toBe(false);
});

// Each row has the hero's state before the battle, then the expected bar as points of experience
// before and after. Afterwards the hero has level 10 and 80 points in every row. A new level
// starts the bar at 0, since the 90 points belonged to level 9.
test.each([
  ['who stays at the same level', { level: 10, exp: 20 }, [20, 80, false]],
  ['who has reached a new level', { level: 9, exp: 90 }, [0, 80, true]],
  ['who gets no experience', { level: 10, exp: 80 }, [80, 80, false]],
] as const)('the experience bar of a hero %s', (_what, then, [before, now, isNew]) => {
  const hero = Object.assign(new HeroVo(), { id: 5, level: then.level, quality: 3, heroExp: then.exp });
  Object.assign(RoleData.instance, { heroList: [hero] });
  WarData.instance.begin(WarType.TYPE1, {});
  Object.assign(hero, { level: 10, heroExp: 80 });
  // `progressOf` divides by the need of the current level, so the expected shares use the row for
  // level 10 and not the one for `then.level`.
  const { exp } = UpDefinition.instance.row(10, 3);
  expect(progressOf(hero)).toEqual({ before: before / exp, now: now / exp, isNew });
});

// The share in the first two rows equals (1010 - 999) / (1199 - 999) = 11 / 200. An unchanged
// score has no brackets, and a score without an upper limit fills the bar.
test.each([
  [980, 1010, '1010(+30)/1199', 11 / 200],
  [1010, 1010, '1010/1199', 11 / 200],
  [40, 0, '0(-40)/999', 0],
  [2300, 2310, '2310(+10)', 1],
])('points of the peak contest go from %i to %i', (before, now, text, part) => {
  expect(standingOf(before, now)).toEqual({ text, part });
});

test('the arena shows only ranks that exist', () => {
  expect([rankText(false, 2500, 9), rankText(false, 12, 9)]).toEqual([
    expect.stringContaining('2000+'),
    expect.stringContaining('12'),
  ]);
});

test('the score of three teams has the points, then the winner of each fight', () => {
  // The first number is the points. In the rest, 0 stands for a fight won and 1 for a fight lost.
  expect(scoreOf('2;0;1;0')).toEqual({ points: 2, won: [true, false, true] });
});

test('matches between servers follow one another, and the last one leads back to the war', () => {
  const war = CountryWarData.instance;
  war.fightTeamGroup = Array.from({ length: 7 }, (_, i) => ({
    ...{ idx: i + 1, winPid: 1, reportId: 10 + i, runTime: 0 },
  }));
  // Five fights are listed, with the chosen one in the middle where possible. Fight 3 gives 1 to
  // 5; fight 6 would need 4 to 8, so the window stops at 3 to 7.
  const seen = [1, 3, 6, 7].map((idx) => {
    war.set5Report(idx, 0);
    return war.report5.map((fight) => fight.idx).join('');
  });
  expect(seen).toEqual(['12345', '12345', '34567', '34567']);

  const scene = vi.fn();
  Common.scene = { ...Common.scene, nowSceneId: Constants.SCENE_ID_WAR, showLastScene: scene };
  Common.ui = { ...Common.ui, showUI: vi.fn() };
  // Report 15 belongs to fight 6, as the ids start at 10 for fight 1. One more fight is left after
  // it.
  war.set5Report(6, 15);
  const popup = new CountryWarResult();
  Common.popUp = { ...Common.popUp, hidePopUp: () => popup.hide() };
  // The first result moves on to fight 7 and stays on the stage. The second finds no further
  // fight, shows the last scene once and goes.
  for (const [fight, left] of [
    [7, 0],
    [7, 1],
  ] as const) {
    Common.stage = new Stage(640, 1136);
    Common.stage.addChild(popup);
    popup.create();
    clock.run(3900);
    expect(popup.parent).toBe(Common.stage);
    clock.run(10_000);
    // The result covers the field until the next fight has loaded.
    expect([war.midIdx, scene.mock.calls.length, !popup.parent]).toEqual([fight, left, !!left]);
  }
});

test('the gate stays shut until everything behind it has loaded, and opens once', () => {
  Common.stage = new Stage(640, 1136);
  const gate = new LoadWarPop();
  const hidden = vi.fn(() => gate.hide());
  Common.popUp = { ...Common.popUp, hidePopUp: hidden };
  // The same gate is used twice, so the second round fails if the first leaves its loading count
  // or its panels as they were at the end.
  for (const times of [1, 2]) {
    Common.stage.addChild(gate);
    gate.create();
    clock.run(5000);
    // After 5 seconds without progress both panels are still in their shut positions, and only the
    // earlier rounds have hidden the gate.
    expect([gate.bg0.x, gate.bg1.x, hidden.mock.calls.length]).toEqual([0, 320, times - 1]);
    LoadingData.getInstance().update++;
    LoadingData.getInstance().update++;
    clock.run(5000);
    // Two updates in a row still lead to just one more call of `hidePopUp`.
    expect([gate.parent, hidden.mock.calls.length]).toEqual([null, times]);
  }
});
