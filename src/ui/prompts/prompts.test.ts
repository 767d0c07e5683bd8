/*
 * Drives the prompts as a player would see them: each test raises one through a panel's
 * `instance`, moves the engine's `clock` by hand, then reads positions, texts and visibility
 * straight from the panel. Waiting, expiry and the search for a free place thus run without real
 * delays. The stage, the scene id, `Common.ui` and the server's time are shared state, which the
 * tests replace to simulate crowded screens, battles, open windows and a phone that slept. The
 * first cases cover the corner notices, the later ones the power banner and the list of opened
 * functions.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { WarExitEvent } from '../../battle/WarEvents';
import { BossData } from '../../campaign/BossData';
import { Common } from '../../core/Common';
import { setFeatures } from '../../core/features';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { FunDefinition, type FunVo } from '../../core/tables/FunVo';
import { ServerClock, serverNow } from '../../core/time/serverNow';
import { HOUR } from '../../core/time/units';
import { forgetAll } from '../../core/util/only';
import { clock, Group, Label, Rect, Scroller, Stage } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { GuideData, GuideHook } from '../../mainscreen/guide/GuideData';
import { GuideDefinition } from '../../mainscreen/guide/GuideDefinition';
import { GoldAlertPanel } from '../dialogs/GoldAlertPanel';
import { UIComponent } from '../managers/UIComponent';
import { Popup } from '../popups/Popup';
import { Module } from '../window/Module';
import { FunOpenPanel1, OpenNotice } from './FunOpenPanel1';
import { GetGameTishiPanel } from './GetGameTishiPanel';
import { GetGameTishiPanel1 } from './GetGameTishiPanel1';
import { type Notice, noticeOf } from './notices';
import { PowerChange, PowerChange1 } from './PowerChange';
import { SLIP } from './skins';

// Panels live as shared instances and read `Common`, so the reset comes before each test, or a
// queued notice could leak into the next. Scene '2' stands for anywhere outside battle; the tests
// switch to '3' for a battle. `Common.ui` is not reset here.
beforeEach(() => {
  forgetAll();
  localStorage.clear();
  useTables();
  Common.stage = new Stage();
  Common.scene = { ...Common.scene, nowSceneId: '2' };
});

/**
 * Shows the name alone, so a test can tell notices apart without knowing the text tables.
 */
const named = ({ name }: Notice) => name;

describe('notices in the corner', () => {
  // Types 0, 7 and 8 lead to windows, with type 0 asking for tab 2 and the others for tab 0. Type
  // 11 has a face and no icon.
  beforeEach(() =>
    setFeatures([
      {
        notices: {
          0: noticeOf('topBtn_2', 1001830, '207', 2),
          7: noticeOf('topBtn_h_4', 1005901, '259'),
          8: noticeOf('topBtn_d_8', 1007752, '212'),
          11: { text: named, face: () => ({ sex: 1, lv: 42, titleId: 0 }) },
        },
        invitations: { 0: { text: named } },
      },
    ]),
  );

  // Timeline: type 8 shows at 0 s, type 7 queues at 9 s and takes over by 11 s, and at 21 s both
  // are done. Had the repeated calls been queued, something would still show at 21 s.
  test('wait for their turn, ten seconds each', () => {
    const prompt = GetGameTishiPanel.instance;
    prompt.show(1, 8);
    clock.run(9_000);
    prompt.show(1, 7);
    const first = prompt.nameLb.text;
    // A notice that shows or waits already is not queued again.
    prompt.show(1, 8);
    prompt.show(1, 7);
    clock.run(2_000);
    expect(prompt.parent).toBe(Common.stage);
    expect(prompt.nameLb.text).not.toBe(first);
    clock.run(10_000);
    expect(prompt.parent).toBeNull();
  });

  test('are dropped if the phone has slept for hours since they came', () => {
    const prompt = GetGameTishiPanel.instance;
    prompt.show(1, 8);
    prompt.show(1, 7);
    clock.run(1_000);
    expect(prompt.parent).toBe(Common.stage);
    // Only the server's time jumps; the engine's clock moves on by a single second. So the ten
    // seconds of a notice cannot be what removes it, and the waiting one must go too, or it would
    // take the free place.
    ServerClock.instance.mvcTime = serverNow() + 3 * HOUR;
    clock.run(1_000);
    expect(prompt.parent).toBeNull();
  });

  test('are dropped in battle, and if no feature knows their type', () => {
    const prompt = GetGameTishiPanel.instance;
    prompt.show(1, 99);
    // A negative first argument is refused although type 8 is known. The single check at the end
    // covers all three calls, since any notice that got through would still be on the stage.
    prompt.show(-1, 8);
    Common.scene = { ...Common.scene, nowSceneId: '3' };
    prompt.show(1, 8);
    expect(prompt.parent).toBeNull();
  });

  test('do not show if the player is already where they lead', () => {
    const prompt = GetGameTishiPanel.instance;
    const { ui } = Common;
    let tab = 2;
    // Reads `tab` at each call, so assigning the variable later moves the player without another
    // fake.
    Common.ui = { ...ui, shows: (id, on) => id === '207' && on === tab };
    prompt.show(0, 0);
    expect([prompt.parent, BossData.instance.bossBol]).toEqual([null, false]);
    // The same window on another tab does not count as being there, so the notice shows.
    tab = 1;
    prompt.show(0, 0);
    expect(prompt.parent).toBe(Common.stage);
    // The player has gone there on their own.
    tab = 2;
    clock.run(1100);
    expect(prompt.parent).toBeNull();
    // Put back by hand, because `beforeEach` leaves `Common.ui` as it is.
    Common.ui = ui;
  });

  test('cover nothing that can be tapped, even on a screen that opens later', () => {
    const { stage } = Common;
    // A full-screen part that listens for taps. It must not count as an obstacle, or no notice
    // could ever find a place over it.
    const page = Object.assign(new Rect(640, 1136), { name: 'page' });
    const button = (y: number) => Object.assign(new Rect(120, 60), { x: 500, y }).on('tap', () => {});
    stage.addChild(page.on('tap', () => {}));
    const prompt = GetGameTishiPanel.instance;
    prompt.show(0, 7);
    expect([prompt.x, prompt.y]).toEqual([300, 796]);
    const slider = Object.assign(new Rect(400, 30), { x: 200, y: 880 }).on('begin', () => {});
    // Index 1 puts it above the page but below the notice.
    stage.addChildAt(slider, 1);
    clock.run(1_100);
    expect(prompt.y + prompt.height).toBeLessThanOrEqual(880);
    expect(prompt.y).toBeGreaterThan(600);
    // On a crowded map the notice is a slip.
    const crowd = [70, 200, 300, 400, 500, 600, 700, 800, 900].map(button);
    // The gaps between these buttons are at most 70 high, too low for the sheet's 188. The slip
    // covers y 8 to 60 and so just clears the first button at 70.
    for (const one of crowd) stage.addChildAt(one, 1);
    clock.run(1_000);
    expect([prompt.visible, prompt.slip.visible, prompt.y]).toEqual([true, true, 8]);
    // If no place is free the notice waits for one, however long that takes.
    crowd.push(...[0, 130, 250, 350, 450, 550, 650, 750, 850, 950].map(button));
    // Now no gap above y 1010 is higher than 10, so even the slip's 52 does not fit. The space
    // further down does not help, as the search only goes up.
    for (const one of crowd) stage.addChildAt(one, 1);
    clock.run(60_000);
    // Sixty seconds is far beyond the ten a notice gets, so time spent hidden must not use up its
    // turn.
    expect([prompt.parent, prompt.visible]).toEqual([stage, false]);
    for (const one of crowd) stage.removeChild(one);
    clock.run(1_000);
    expect([prompt.visible, prompt.sheet.visible]).toEqual([true, true]);
  });

  test('find the free strip of a low main screen, between its events and the chest', () => {
    const { stage, stageHeight } = Common;
    Common.stageHeight = 960;
    const [above, below] = [500, 600];
    // Blocks the right side in rows of 50 except from 500 to 600. That strip is too low for the
    // sheet (188) but holds the slip (52).
    for (let y = 0; y < 960; y += 50)
      if (y < above || y >= below)
        stage.addChild(Object.assign(new Rect(340, 50), { x: 300, y }).on('tap', () => {}));
    const prompt = GetGameTishiPanel.instance;
    prompt.show(0, 7);
    // No clock runs before this, so `show` itself has to choose the place. Restoring the height
    // ahead of the checks keeps a failure from affecting later tests.
    Common.stageHeight = stageHeight;
    expect([prompt.visible, prompt.slip.visible]).toEqual([true, true]);
    // The slip fits with its y from 500 to 548, which puts its middle between 526 and 574. Any
    // fitting place is therefore within 24 of the strip's middle at 550.
    expect(Math.abs(prompt.y + SLIP.height / 2 - (above + below) / 2)).toBeLessThan(30);
  });

  test('cover no text in a window, but ignore what has scrolled out of sight', () => {
    const window = new UIComponent();
    const rows = new Group();
    const bar = Object.assign(new Scroller(), { x: 300, y: 400, width: 340, height: 736, viewport: rows });
    window.addChild(bar);
    Common.stage.addChildAt(window, 0);
    const row = (y: number) => rows.addChild(Object.assign(new Label('月卡特权'), { y }));
    // The scroller shows y 400 to 1136 of the stage, so this row at 400 + 1000 lies below its edge
    // and must not push the notice away.
    row(1_000);
    const prompt = GetGameTishiPanel.instance;
    prompt.show(0, 7);
    expect(prompt.y).toBe(796);
    // This row is at 400 + 500 = 900 on the stage, inside the usual 796 to 984 of the sheet.
    row(500);
    clock.run(1_000);
    expect(prompt.y + prompt.height).toBeLessThanOrEqual(900);
  });

  test('shrink to a slip above the title of a page with a head, and a tap on it leads to the same place', () => {
    const showUI = vi.fn();
    // Passes on just the id, so the expected calls need not list further arguments.
    Common.ui = { ...Common.ui, showUI: (id) => showUI(id) };
    const prompt = GetGameTishiPanel.instance;
    prompt.show(0, 7);
    const page = new (class extends UIComponent {
      override get hasHead() {
        return true;
      }
    })();
    Common.stage.addChildAt(page, 0);
    clock.run(1_000);
    expect([prompt.visible, prompt.sheet.visible, prompt.y + prompt.height < 130]).toEqual([
      true,
      false,
      true,
    ]);
    page.hide();
    clock.run(1_000);
    expect([prompt.sheet.visible, prompt.slip.visible, prompt.y]).toEqual([true, false, 796]);
    // `emit` runs the listener directly, so the slip answers although it is hidden at this moment.
    prompt.slip.emit('tap');
    expect([showUI.mock.calls, prompt.parent]).toEqual([[['259']], null]);
  });

  test('make way for a popup as soon as it has grown into its place', () => {
    const prompt = GetGameTishiPanel.instance;
    prompt.show(0, 7);
    const popup = new (class extends Popup {
      show = () => this.open();
    })();
    popup.addChild(new Rect(640, 1136));
    // Lies across the slip's usual place (y 8 to 60), so shrinking to a slip there is no way out.
    popup.addChild(Object.assign(new Rect(60, 130), { x: 560 })).on('tap', () => {});
    clock.run(130);
    popup.show();
    // Only 530 ms have passed since the notice appeared, less than the second that other tests
    // allow for a new check. The popup's opening has to trigger this one.
    clock.run(400);
    expect(prompt.visible).toBe(false);
    popup.close();
    clock.run(1_500);
    expect(prompt.visible).toBe(true);
  });

  test('never cover one another, and come back to their usual place', () => {
    const [first, second] = [GetGameTishiPanel.instance, GetGameTishiPanel1.instance];
    first.show(0, 7);
    second.show(1, 0, 5, 'A');
    // Both want y 796. The first holds it, so the second, 234 high, has to start at 562 or above.
    expect(second.y + second.height).toBeLessThanOrEqual(first.y);
    first.closeBtn.emit('tap');
    clock.run(1_000);
    expect([first.parent, second.y]).toEqual([null, 796]);
  });

  test('wait during a step of the tutorial, a question or a duel', () => {
    const duel = new (class extends UIComponent {
      override get isUrgent() {
        return true;
      }
    })();
    const prompt = GetGameTishiPanel.instance;
    prompt.show(0, 7);
    // One notice goes through all three interruptions. Each lasts 20 s, twice its turn, yet it
    // stays queued; it is in view for only about 4.5 s in total, so it must still be there at the
    // end.
    for (const [begin, end] of [
      [() => (GuideData.instance.isTrue = true), () => (GuideData.instance.isTrue = false)],
      [() => GoldAlertPanel.instance.show(5, () => {}), () => GoldAlertPanel.instance.close()],
      [() => Common.stage.addChild(duel), () => duel.hide()],
    ] as const) {
      begin();
      clock.run(20_000);
      expect([prompt.parent, prompt.visible]).toEqual([Common.stage, false]);
      end();
      clock.run(1_500);
      expect(prompt.visible).toBe(true);
    }
  });

  test('lead to their feature, even out of a battle that has begun meanwhile', () => {
    const showUI = vi.fn();
    const left = vi.fn();
    Common.ui = { ...Common.ui, showUI: (id) => showUI(id) };
    MvcEventDispatcher.getInstance('3').on(WarExitEvent.EVENT_ID, left);
    // Plays the battle's part: `leaveBattle` hands its callback over in the event, and the window
    // opens only when that is called.
    left.mockImplementation(({ way }) => way());
    const prompt = GetGameTishiPanel.instance;
    prompt.show(0, 0);
    expect(BossData.instance.bossBol).toBe(false);
    // The battle has to begin after `show`, since a notice that arrives during one is dropped.
    Common.scene = { ...Common.scene, nowSceneId: '3' };
    RoleData.instance.autoFight = true;
    prompt.btn.emit('tap');
    expect([left.mock.calls.length, RoleData.instance.autoFight]).toEqual([1, false]);
    expect([showUI.mock.calls, Module.curIdx, prompt.parent]).toEqual([[['207']], 2, null]);
  });

  test('can show a player in place of an icon', () => {
    const prompt = GetGameTishiPanel.instance;
    // The tag must appear as plain characters in the label, not act as markup.
    prompt.show(5, 11, 5, '<b>A');
    prompt.show(0, 7);
    const icons = () => [prompt.pic.visible, prompt.head.visible];
    expect(prompt.nameLb.text).toBe('<b>A');
    expect(icons()).toEqual([false, true]);
    // The next notice reuses the same panel, so the head of the previous one has to be hidden
    // again.
    clock.run(10_100);
    expect(icons()).toEqual([true, false]);
  });

  test('invitations stop for ten minutes if the player asks for peace', () => {
    const prompt = GetGameTishiPanel1.instance;
    ServerClock.instance.mvcTime = 1_000_000;
    prompt.show(1, 0, 5, 'A');
    prompt.btn1.emit('tap');
    expect(prompt.parent).toBeNull();
    prompt.show(1, 0, 5, 'B');
    expect(prompt.parent).toBeNull();
    // 600,001 ms after the start, just past ten minutes. The text 'C' also proves that 'B' was
    // dropped and not kept for later.
    ServerClock.instance.mvcTime = 1_600_001;
    prompt.show(1, 0, 5, 'C');
    expect([prompt.parent, prompt.nameLb.text]).toEqual([Common.stage, 'C']);
  });
});

test('a gain of power counts up, and a loss shows nothing', () => {
  PowerChange.instance.start();
  const role = RoleData.instance;
  // The first value is only a starting point to compare with, so it shows no gain.
  role.power = 500;
  expect(Common.stage.numChildren).toBe(0);
  // The gain is 234.9, and the fraction is dropped from the text.
  role.power = 734.9;
  const banner = Common.stage.childAt(0) as unknown as { children: { text?: string }[] };
  clock.run(900);
  expect(banner.children.at(-1)?.text).toBe('+234');
  clock.run(2_000);
  expect(Common.stage.numChildren).toBe(0);
  role.power = 400;
  expect(Common.stage.numChildren).toBe(0);
  // A pet reports its own gain while the gain of all heroes shows.
  role.power = 900;
  // Replaces the +500 that is showing. The check reads the `banner` taken at the first gain, so
  // the same object must be reused and not doubled.
  PowerChange1.instance.powerChange(20);
  clock.run(900);
  expect([Common.stage.numChildren, banner.children.at(-1)?.text]).toEqual([1, '+20']);
});

describe('functions that have opened', () => {
  const panel = () => FunOpenPanel1.instance;
  const opened = (...ids: number[]) => ids.map((id) => FunDefinition.instance.getVo(id));
  const shown = () => panel().list.collection?.source.map((vo) => (vo as FunVo).id);
  // Moves the server's time and the engine's clock together, one second at a time, so a countdown
  // sees each second whichever of them it reads.
  const pass = (seconds: number) => {
    for (let i = 0; i < seconds; i++) {
      ServerClock.instance.mvcTime = serverNow() + 1000;
      clock.run(1000);
    }
  };

  test.each([
    ['the button', () => panel().btn1.emit('tap')],
    ["the phone's back button", () => panel().back()],
  ])('are listed, then %s leads to those with a tutorial, which begins by itself', (_, go) => {
    const guide = GuideData.instance;
    const [first] = GuideDefinition.instance.getAll(1);
    // Ties a tutorial that is not done yet to function 5. Function 1 gets none, so of the two in
    // `funList` only 5 is listed later.
    Object.assign(first!, { function_id: 5, state: false, guide: '1,205,0' });
    const begin = vi.spyOn(guide, 'isGuideStart').mockImplementation(() => {});
    const showUI = vi.fn();
    Common.ui = { ...Common.ui, showUI: (id) => showUI(id) };

    ServerClock.instance.mvcTime = 1000;
    guide.funList1 = opened(6, 8);
    guide.funList = opened(1, 5);
    panel().show(OpenNotice.list);
    // Showing the list empties `funList1`, so the same functions are not announced twice. There is
    // no countdown at this stage.
    expect([shown(), guide.funList1, panel().cdLb.text]).toEqual([[6, 8], [], '']);
    go();
    expect([shown(), guide.funList, panel().cdLb.text]).toEqual([[5], [], '5']);
    pass(4);
    expect([panel().cdLb.text, showUI.mock.calls.length]).toEqual(['1', 0]);
    // The fifth second ends the countdown from 5; the extra 500 ms leave time for the window and
    // the tutorial to start.
    pass(1);
    clock.run(500);
    expect([showUI.mock.calls, begin.mock.calls]).toEqual([[['205']], [[1, 1, GuideHook.start]]]);
    expect(panel().parent).toBeNull();
  });

  test('wait until the player has read what lies above everything', () => {
    const news = new (class extends Popup {
      override readonly above = true;
    })();
    Common.stage.addChild(news);
    GuideData.instance.funList1 = opened(6);
    panel().show(OpenNotice.list);
    clock.run(1000);
    expect(panel().isOpen).toBe(false);
    // The request made before is kept, so the panel opens without a second `show`.
    news.detach();
    clock.run(1000);
    expect([panel().isOpen, shown()]).toEqual([true, [6]]);
  });

  test('change nothing on the screen if no tutorial is left', () => {
    const guide = GuideData.instance;
    guide.funList1 = opened(6);
    panel().show(OpenNotice.list);
    guide.funList = opened(1);
    // Function 1 has no tutorial here, so the list keeps showing 6, but the queue is still
    // emptied.
    panel().show(OpenNotice.guided);
    expect([shown(), guide.funList, guide.fristBol]).toEqual([[6], [], true]);
  });
});
