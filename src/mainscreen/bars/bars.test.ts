import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { registerPanels } from '../../../test/registerPanels';
import { ActivityData } from '../../activity/ActivityData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { allFeatures, setFeatures } from '../../core/features';
import { ServerClock, serverNow } from '../../core/time/serverNow';
import { forgetAll } from '../../core/util/only';
import { clock, type DisplayObject, type Point, Stage } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { TimelimitHdData } from '../../shop/packs/TimelimitHdData';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { GuideManager } from '../../ui/managers/GuideManager';
import { Module } from '../../ui/window/Module';
import { TopUi1Module } from '../../ui/window/TopUi1Module';
import { QuickFightPanel } from '../idle/QuickFightPanel';
import { BottomUiModule } from './BottomUiModule';
import { type TopIcon, TopIconData, TopVo } from './TopIconData';
import { TopIconRender } from './TopIconRender';
import { TopIconRender1 } from './TopIconRender1';
import { TopUiModule } from './TopUiModule';

const profile = vi.fn();
/**
 * Receives both `addCode` and `addLanguage`, so a test sees a floating message whichever way it
 * was raised.
 */
const floated = vi.fn();
/** What the window and scene managers were asked to do. */
let asked: string[];
/**
 * Ids that `hasModule` reports as open. Tests fill it by hand, since `showUI` only records the
 * request.
 */
const open = new Set<string>();

const gold = { coding: 'gold', name: '元宝', goods_type: 1 };
const lordExp = { coding: 'lord_exp', name: '主公经验', goods_type: 1 };
/**
 * A feature whose condition the test player does not meet. Its note is the message that a tap on
 * it should float.
 */
const closed = (id: number) => ({ id, condition: '1_999', note: `${id} closed` });

/**
 * Fills the tables, with the given functions closed. `beforeEach` calls it with none, and a test
 * that needs closed features calls it again with their ids.
 */
function world(...closedFunctions: number[]) {
  useTables({
    function: closedFunctions.map(closed),
    goods: [gold, lordExp],
    lord: [
      { id: 1, level: 1, exp: 200, lord_exp_reward: '[lord_exp:0:100]' },
      { id: 2, level: 2, exp: 400, lord_exp_reward: '[lord_exp:0:100]' },
    ],
    client_language: [
      { id: 1000110, value: '万' },
      { id: 1000111, value: '亿' },
      { id: 1000150, value: '天' },
      { id: 1004325, value: '已结束' },
      { id: 1004312, value: '{1}天{2}小时' },
    ],
    shop_hall: [{ id: 280, s_type: 280 }],
    game_config: [
      { id: 103, value: 20 },
      { id: 104, value: 30 },
    ],
  });
}

beforeEach(() => {
  // Comes before the player's fields are set below, so that they land on the instance that the
  // test will use.
  forgetAll();
  vi.clearAllMocks();
  asked = [];
  open.clear();
  setFeatures([]);
  registerPanels({ GuideManager: { instance: GuideManager } });
  registerPanels({ SingleRoleModule: { instance: { show: profile } } });
  registerPanels({ ErrorCode: { instance: { addCode: floated, addLanguage: floated } } });
  Common.stage = new Stage();
  Common.scene = {
    ...Common.scene,
    nowSceneId: Constants.SCENE_ID_MAIN,
    showScene: (id) => asked.push(`scene ${id}`),
  };
  Common.ui = {
    ...Common.ui,
    // The tab travels in the static `Module.curIdx` and not as an argument, so it has to be noted
    // at the moment of the call.
    showUI: (id) => asked.push(`${id} on tab ${Module.curIdx}`),
    hideUI: (id) => asked.push(`close ${id}`),
    hideAll: () => asked.push('close all'),
    hasModule: (id) => open.has(id),
  };
  Object.assign(RoleData.instance, { level: 1, exp: 0, dungeonId: 1 });
  world();
});

/**
 * Touches the middle of the part through the stage instead of raising `tap` on it, so the test
 * also depends on where the part lies and on what ignores touches. The part must be on the stage,
 * as the cast assumes a point.
 */
function tap(part: DisplayObject) {
  const { x, y } = part.toStage(part.width / 2, part.height / 2) as Point;
  const stage = Common.stage as Stage;
  stage.touchBegin(0, x, y);
  stage.touchEnd(0, x, y);
}

describe('the rows of icons', () => {
  const pack: TopIcon = {
    ...{ at: 'main', id: 3, order: 4, picture: '', window: Constants.UI_ID_LIMITHUODONG },
    isThere: () => TimelimitHdData.instance.getBolAll(),
    // `getLastEndtime` gives the time left, while `until` must return a moment, hence the sum.
    until: () => serverNow() + TimelimitHdData.instance.getLastEndtime(),
  };
  const gifts: TopIcon = { at: 'main', id: 9, picture: '', window: Constants.UI_ID_WELFARE, gate: 55 };
  // Makes an icon of the city's row. `more` is spread last and so overrides the defaults.
  const icon = (id: number, more = {}): TopIcon => ({
    ...{ at: 'city', id, name: `icon ${id}`, picture: '', window: Constants.UI_ID_RANK },
    ...more,
  });
  // Reduces the city's row and then the main screen's row to pairs of id and status.
  const rows = () => {
    const icons = TopIconData.instance;
    return [icons.list, icons.list3].map((row) => row.map(({ id, status }) => [id, status]));
  };

  test('hold the icons that are there and open, each in its place and with its red dot', () => {
    let waits = false;
    const gone = icon(4, { isThere: () => false });
    const last = icon(1, { order: 9, waits: () => waits });
    // Icon 1 is registered first but comes last because of its order of 9. Icon 4 drops out
    // through `isThere` and icon 7 through gate 49, which the next line closes. Gate 55 stays
    // open, so `gifts` remains.
    setFeatures([{ icons: [last, gifts, icon(5), gone] }, { icons: [icon(2), icon(7, { gate: 49 })] }]);
    world(49);
    const icons = TopIconData.instance;
    icons.refresh('city');
    icons.refresh('main');
    expect(rows()).toEqual([
      [
        [2, 0],
        [5, 0],
        [1, 0],
      ],
      [[9, 0]],
    ]);
    // The rule is asked only during a refresh, so the dot needs another one to appear.
    waits = true;
    icons.refresh('city');
    expect(rows()[0]).toContainEqual([1, 1]);
    // Two features that use the same number in one row are an error, not a silent replacement.
    setFeatures([{ icons: [last] }, { icons: [icon(1)] }]);
    expect(() => icons.refresh('city')).toThrow(/number 1/);
  });

  test('distinguish an icon that comes or goes from a red dot that changes', () => {
    const icons = TopIconData.instance;
    const { list3 } = icons;
    const counts = () => [icons.listUpdate3, icons.listUpdate4, list3.length];
    // Removing an icon that is not there must not count as a change.
    icons.addIcon3(1, -1);
    expect(counts()).toEqual([0, 0, 0]);
    icons.addIcon3(1);
    // The icon is already in the row, so this changes only its dot: `listUpdate4` rises and
    // `listUpdate3` does not.
    icons.addIcon3(1, 1);
    expect([...counts(), list3[0]?.status]).toEqual([1, 1, 1, 1]);
    icons.addIcon3(1, -1);
    // The removal raises `listUpdate3` to 2, and the row is still the same array, emptied in
    // place.
    expect([...counts(), icons.list3 === list3]).toEqual([2, 1, 0, true]);
  });

  test('lead to their windows if these are open to the player', () => {
    const opened = vi.fn();
    const ways = [icon(1, { gate: 49 }), icon(2, { tab: () => 2 }), icon(3, { open: opened })];
    setFeatures([...allFeatures(), { icons: ways }]);
    world(49);
    const icons = TopIconData.instance;
    const tapOn = (id?: number) => icons.onTap(id ? new TopVo(id, 0, 0) : undefined);
    tapOn(1);
    expect([asked, floated.mock.calls]).toEqual([[], [['49 closed']]]);
    // Icon 2 opens its window on tab 2, and icon 3 runs its own `open` instead. Number 4 belongs
    // to no icon and `undefined` to no record, and both taps must pass without effect.
    for (const id of [2, 3, 4, undefined]) tapOn(id);
    expect([asked, opened.mock.calls.length]).toEqual([['223 on tab 2'], 1]);
  });

  // Exactly one day still shows as a clock. 90,001 seconds are 86,400 + 3,600 + 1, so they show as
  // one day and one hour, and the odd second is dropped.
  test.each([
    [86_400, '01天00:00:00'],
    [90_001, '1天1小时'],
    [0, ''],
  ])('show %i remaining seconds as "%s"', (seconds, text) => {
    // The end equals the time left only because the server's time is 0 in this test.
    setFeatures([{ icons: [icon(5, { until: () => seconds * 1000 })] }]);
    const cell = new TopIconRender();
    cell.data = new TopVo(5, 0, 0);
    expect([cell.btn.label, cell.time.text, cell.time.visible]).toEqual(['icon 5', text, seconds > 0]);
  });

  test('an offer that ends disappears, unless another one goes on', () => {
    setFeatures([{ icons: [pack] }]);
    const time = ServerClock.instance;
    const { actList } = ActivityData.instance;
    const icons = TopIconData.instance;
    // The server's time is in milliseconds and `endTime` in seconds: 1002 - 1000 leaves the two
    // seconds checked below.
    time.mvcTime = 1000_000;
    actList[280] = { endTime: 1002 };
    icons.refresh('main');
    const cell = Common.stage.addChild(new TopIconRender1());
    // Does the work of the list on the main screen, which hands the cell its record again. With an
    // empty row the record is `undefined`, and the cell clears itself.
    const draw = () => {
      cell.data = icons.list3[0];
    };
    draw();
    icons.on('valueChange', draw);
    expect(cell.tpTime.text).toBe('00:02');
    time.mvcTime += 2000;
    // The first offer is over at 1002 and the next ends at 1062, so the countdown's end must
    // refresh the row and find 60 seconds more.
    actList[280] = { endTime: 1062 };
    clock.run(1000);
    expect([cell.tpTime.text, icons.list3.length]).toEqual(['01:00', 1]);
    // Now nothing follows, so the same step has to empty the row and hide the time.
    time.mvcTime += 60_000;
    clock.run(1000);
    expect([cell.tpTimeGrp.visible, icons.list3.length]).toEqual([false, 0]);
  });
});

describe('the top bar', () => {
  const shown = () => Common.stage.addChild(new TopUiModule());

  test('shows the player’s progress, and what an hour of idling brings with the player’s cards', () => {
    const role = RoleData.instance;
    const bar = shown();
    // The rates are set before `exp`, because it is the change of `exp` that redraws the text.
    Object.assign(QuickFightPanel, { rate0: 0.5, rate1: 0.25 });
    role.exp = 100;
    // 100 of 200 points fill half of the 108 pixels. The income is 100 a minute, so 6000 an hour,
    // times 1 + 0.75.
    expect([bar.hp.width, bar.num.text]).toEqual([54, 'EXP+10500/h']);
    role.exp = 900;
    role.power = 1_234_567;
    // 900 points exceed the 200 needed, and the bar stops at its full width. The power has a `d`
    // between its groups of three digits.
    expect([bar.hp.width, bar.zdl.text]).toEqual([108, '1d234d567']);
    ActivityData.instance.actList = { 19: { endTime: 9e9, goodsMap: { 1900: 1 } } };
    QuickFightPanel.setRate();
    // 9000 is 6000 times 1.5, so the rates that `setRate` finds add up to 0.5.
    expect(bar.num.text).toBe('EXP+9000/h');
    // The rates are static and would carry over into later tests.
    Object.assign(QuickFightPanel, { rate0: 0, rate1: 0 });
  });

  // Below 100,000 the amount stands in full. 123,456 keeps one decimal of its 万, and 123,456,789
  // loses the 6789 below one 万. In 100,005,000 the rest is less than one 万, so only the 亿 remains.
  test.each([
    [99_999, '99999'],
    [123_456, '12.3万'],
    [123_456_789, '1亿2345万'],
    [100_005_000, '1亿'],
  ])('writes %i as %s', (amount, text) => {
    const bar = shown();
    RoleData.instance.gold = amount;
    expect(bar.gold.text).toBe(text);
  });

  test('opens the player’s own profile, but not during a battle', () => {
    RoleData.instance.pid = '77';
    const bar = shown();
    // The battle starts after the bar was made, which shows that the scene is looked up at the
    // tap.
    Common.scene = { ...Common.scene, nowSceneId: Constants.SCENE_ID_WAR };
    tap(bar.pic);
    expect(profile).not.toHaveBeenCalled();
    Common.scene = { ...Common.scene, nowSceneId: Constants.SCENE_ID_MAIN };
    tap(bar.pic);
    expect(profile).toHaveBeenCalledOnce();
    // The player's own `pid` is a string, but the profile expects a number.
    expect(SingleRoleData.instance).toMatchObject({ anNiu: 1, pid: 77 });
  });
});

describe('the bottom bar', () => {
  test('opens a window on its first tab, and closes it again', () => {
    const bar = Common.stage.addChild(new BottomUiModule());
    tap(bar.bagBtn);
    // Marks the window as open, so that the second tap takes the way that closes it.
    open.add(Constants.UI_ID_BACKPACK);
    tap(bar.bagBtn);
    expect(asked).toEqual(['close all', '205 on tab 0', 'close 205']);
  });

  test('says nothing about the heroes before the first stage, and says why other windows are closed', () => {
    world(8, 2);
    const bar = Common.stage.addChild(new BottomUiModule());
    RoleData.instance.dungeonId = 0;
    tap(bar.roleBtn);
    expect(floated).not.toHaveBeenCalled();
    // The heroes' button stayed silent, so the one message below must come from this tap.
    tap(bar.targetBtn);
    expect([asked, floated.mock.calls]).toEqual([[], [['2 closed']]]);
  });

  test('leads from the main screen to the city, and back', () => {
    const bar = Common.stage.addChild(new BottomUiModule());
    // `create` sets the two buttons by the current scene, so it is called again after the scene
    // has changed.
    bar.create();
    expect([bar.fireBtn.visible, bar.mainBtn.visible]).toEqual([true, false]);
    tap(bar.fireBtn);
    Common.scene = { ...Common.scene, nowSceneId: Constants.SCENE_ID_HOME };
    bar.create();
    expect([bar.fireBtn.visible, bar.mainBtn.visible]).toEqual([false, true]);
    RoleData.instance.autoFight = true;
    tap(bar.mainBtn);
    // The way to the city asks only for the scene, while the way back closes the windows first and
    // also ends `autoFight`.
    expect(asked).toEqual(['scene 5', 'close all', 'scene 2']);
    expect(RoleData.instance.autoFight).toBe(false);
  });
});

describe('the head of a window', () => {
  // A window that can refuse to close: the back button asks `leaves` first.
  class Window extends Module {
    busy = false;
    override leaves(): boolean {
      return !this.busy;
    }
  }

  function opened(): Window {
    return Common.stage.addChild(new Window());
  }

  test('closes the window unless that is busy, and runs the callback once', () => {
    const window = opened();
    const then = vi.fn();
    window.topUi.callBack = then;
    window.busy = true;
    tap(window.topUi.backBtn);
    // A refusal keeps the window on the stage and must not use up the callback.
    expect([window.stage !== null, then.mock.calls.length]).toEqual([true, 0]);

    window.busy = false;
    tap(window.topUi.backBtn);
    clock.run(500);
    expect([window.parent === null, then.mock.calls.length]).toEqual([true, 1]);
    // Another tap on the closed window's button must not run the callback again.
    tap(window.topUi.backBtn);
    expect(then).toHaveBeenCalledOnce();
  });

  test('leads to the main screen with the other button', () => {
    const window = opened();
    tap(window.topUi.mainBtn);
    expect(asked).toEqual(['close all', 'scene 2']);
  });

  test('closes only the panel that made it', () => {
    const window = opened();
    const panel = window.addChild(new TopUi1Module());
    // A second head serves as the panel here, since the test needs only a component between the
    // window and `own`.
    const own = new TopUi1Module();
    panel.addChild(own);
    tap(own.backBtn);
    expect([panel.parent === null, window.parent === Common.stage]).toEqual([true, true]);
  });
});
