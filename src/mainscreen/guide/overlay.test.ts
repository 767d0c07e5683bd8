/*
 * Plays tutorial steps and stage dialogues on a fresh stage with a few made-up table rows, and
 * checks what the player sees and can tap. Time passes only through `clock.run`, in milliseconds,
 * and taps are events sent straight to the overlay. `below` lies under everything, so a hit on it
 * means that the overlay lets a tap through. Scenes, popups and calls to the phone are not carried
 * out but noted in `shown`, in their order.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { registerPanels } from '../../../test/registerPanels';
import { WarData } from '../../battle/WarData';
import { BattleVo } from '../../campaign/BattleDefinition';
import { Channel } from '../../core/boot/Channel';
import { spin } from '../../core/boot/spinner';
import { Common } from '../../core/Common';
import { closePanels } from '../../core/panels';
import { forgetAll } from '../../core/util/only';
import { BaseEvent, clock, type DisplayObject, Label, Rect, Stage } from '../../engine';
import { RoleLvPanel } from '../../heroes/growth/RoleLvPanel';
import { RoleAllData } from '../../heroes/RoleAllData';
import { RoleData } from '../../heroes/RoleData';
import { UIComponent } from '../../ui/managers/UIComponent';
import { UIManager } from '../../ui/managers/UIManager';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { TipManager } from '../../ui/popups/TipManager';
import { GuideData } from './GuideData';
import { GuideDefinition } from './GuideDefinition';
import { GuidePanel1 } from './GuidePanel1';
import { GuidePanel2, Story } from './GuidePanel2';

const step = (group: number, at: number, more = {}) => ({ type: 1, group, step: at, ...more });
/**
 * The content defaults to the story and line number, as in "7.2", so that an expectation can tell
 * which line is showing.
 */
const line = (story_id: number, group: number, more = {}) => ({
  id: story_id * 10 + group,
  story_id,
  group,
  npc_name: '小乔',
  npc_pic: 'xiaoqiao',
  content: `${story_id}.${group}`,
  ...more,
});
/**
 * A place 100 wide and 80 high around its centre (320, 568): it reaches from x 270 to 370 and from
 * y 528 to 608.
 */
const hole = { xy: '320;568', xy_size: '100;80' };

const shown: string[] = [];
let below: Rect;

// Old mocks are restored before the new spies are set, as restoring afterwards would undo these.
// `shown` is emptied in place because the spies keep writing to the same array.
beforeEach(() => {
  forgetAll();
  shown.length = 0;
  vi.restoreAllMocks();
  vi.spyOn(Common.config, 'getConfig').mockReturnValue(1 as never);
  vi.spyOn(Channel, 'startFun').mockImplementation((...told) => void shown.push(told.join(' ')));
  registerPanels({ GuidePanel1: GuidePanel1 });
  // Group 50 has a step with a dialogue, one with just a hole, one with a hole near the right
  // edge, and one with neither. Step 8 of group 4 is the end of the opening battle.
  useTables({
    guide_main: [
      step(50, 1, { story_id: 7, ...hole }),
      step(50, 2, hole),
      step(50, 3, { ...hole, xy: '566;568' }),
      step(50, 8),
      step(123, 6, hole),
      step(4, 8, { animation: 'shengli' }),
    ],
    story: [
      line(7, 1, { content: '{2}[br]{1}', txt_colour: '甲;乙', type: 1 }),
      line(7, 2, { npc_xy: '40;300' }),
      line(7, 3),
    ],
  });
  // `below` becomes the first child of a new stage, so whatever a test adds later lies above it.
  // It covers y -212 to 1348.
  Common.stage = new Stage();
  // On tall phones a scene continues above and below.
  below = Common.stage.addChild(Object.assign(new Rect(640, 1560), { y: -212 }));
  Common.scene = { ...Common.scene, showScene: (id) => shown.push(`scene ${id}`) };
  Common.popUp = { ...Common.popUp, showPopUp: (id) => shown.push(`popup ${id}`) };
});

const at = (x: number, y: number) => Common.stage.hitFromParent(x, y);
/**
 * Sends the tap to the overlay that is on the stage, GuidePanel1 first. The target is set by hand,
 * since the overlay itself listens and looks at which part was hit.
 */
const tap = (target: DisplayObject) => {
  const panel = GuidePanel1.instance.parent ? GuidePanel1.instance : GuidePanel2.instance;
  panel.emit(Object.assign(new BaseEvent('tap'), { target }));
};

describe('a step of the tutorial', () => {
  test('lets somebody speak line by line, and then leaves one place open to taps', () => {
    const overlay = GuidePanel1.instance;
    GuideData.instance.playGuide(50);
    // `{1}` and `{2}` take the words from `txt_colour` by number and `[br]` breaks the line, so
    // "{2}[br]{1}" with "甲;乙" reads 乙, then 甲.
    expect([overlay.content.text, overlay.nameLb.text, overlay.viewgroup.visible]).toEqual([
      '乙\n甲',
      '小乔',
      true,
    ]);
    // The place stays closed as long as somebody speaks.
    expect(at(320, 568)).not.toBe(below);

    // The second line has an `npc_xy`, so it appears in the box of its own instead of at the foot
    // of the screen.
    tap(overlay.bg);
    expect([overlay.dialog.text, overlay.npc.visible, overlay.viewgroup.visible]).toEqual([
      '7.2',
      true,
      false,
    ]);
    // Without a tap, the next line comes by itself within 6.1 seconds.
    clock.run(6100);
    expect(overlay.content.text).toBe('7.3');
    tap(overlay.bg);

    clock.run(600);
    expect([overlay.hand?.x, overlay.hand?.y]).toEqual([320, 568]);
    const open = [
      [320, 568],
      [271, 529],
      [369, 607],
    ] as const;
    // Points just outside the edges of the hole, a corner, and two points above and below the
    // usual screen, where `below` still continues and has to be walled off as well.
    const closed = [
      [320, 500],
      [269, 568],
      [371, 568],
      [320, 609],
      [5, 5],
      [320, -200],
      [320, 1340],
    ] as const;
    expect(open.map(([x, y]) => at(x, y))).toEqual(open.map(() => below));
    for (const [x, y] of closed) {
      const wall = at(x, y)!;
      expect(wall).not.toBe(below);
      // A tap on a wall must not end the step, which is why `isTrue` is checked after the loop.
      tap(wall);
    }
    expect(GuideData.instance.isTrue).toBe(true);
    GuidePanel1.instance.hide();
    expect([GuideData.instance.isTrue, at(5, 5)]).toEqual([false, below]);
  });

  test('points at nothing while the next screen is still loading', () => {
    const stop = spin();
    GuideData.instance.playGuide(50, 2);
    const { hand } = GuidePanel1.instance;
    // The hand otherwise appears within 600 ms, so after 2 seconds its absence is no mere delay.
    clock.run(2000);
    expect(hand?.parent).toBeNull();
    stop();
    clock.run(600);
    expect(hand?.parent).toBe(GuidePanel1.instance);
  });

  test('lies under a popup that opens meanwhile, so that the player can close that', () => {
    GuideData.instance.playGuide(50, 2);
    ShowRwPanel.instance.show('[gold:0:1]');
    // This point lies below the hole, which ends at y 608. A wall would catch the tap if the popup
    // were not above it.
    expect(at(320, 700)?.parent).toBe(ShowRwPanel.instance);
    const { hand } = GuidePanel1.instance;
    clock.run(2000);
    expect(hand?.parent).toBeNull();
    ShowRwPanel.instance.close();
    clock.run(600);
    expect(hand?.parent).toBe(GuidePanel1.instance);
  });

  test('lies under the news of a new level if the player is still reading it', () => {
    RoleLvPanel.instance.show(2, 1);
    GuideData.instance.playGuide(50, 2);
    clock.run(2000);
    expect([at(5, 5)?.parent, GuidePanel1.instance.hand?.parent]).toEqual([RoleLvPanel.instance, null]);
    RoleLvPanel.instance.close();
    clock.run(600);
    expect(GuidePanel1.instance.hand?.parent).toBe(GuidePanel1.instance);
  });

  test('stops its dialogue while a popup lies above, and lets news wait until the dialogue has ended', () => {
    const overlay = GuidePanel1.instance;
    GuideData.instance.playGuide(50);
    const news = RoleLvPanel.instance;
    news.show(2, 1);
    ShowRwPanel.instance.show('[gold:0:1]');
    // Long enough for several lines, yet the first one must still be there, because the popup
    // holds the dialogue up.
    clock.run(20_000);
    expect(overlay.content.text).toBe('乙\n甲');
    ShowRwPanel.instance.close();
    // Covers two changes of line but not the end of the third, so the news still has to wait.
    clock.run(13_000);
    expect([overlay.content.text, news.isOpen]).toEqual(['7.3', false]);
    clock.run(7000);
    expect([overlay.group.visible, news.isOpen]).toEqual([true, true]);
  });

  test('points at the right place on a low screen too', () => {
    vi.stubGlobal('isDacePfWidth', true);
    Common.stageHeight = 960;
    const window = Object.assign(new UIComponent(), { scaleY: Common.pressed });
    // Index 1 is just above `below`. The window stands for the squeezed screen by which the
    // position is converted.
    Common.stage.addChildAt(window, 1);
    GuideData.instance.playGuide(50, 2);
    clock.run(600);
    // On a stage 960 high instead of 1136, y 568 moves to 568 * 960 / 1136 = 480. The usual place
    // must then be closed.
    expect(GuidePanel1.instance.hand?.y).toBeCloseTo(480);
    expect([at(320, 480), at(320, 568) === below]).toEqual([below, false]);
    // The height is shared by the tests, and the later ones count on the usual one.
    Common.stageHeight = 1136;
    vi.unstubAllGlobals();
  });

  test('points at the hero whose position the roster knows', () => {
    RoleAllData.instance.posList = [100, 200];
    // The row itself names (320, 568), but the position from the roster takes precedence.
    GuideData.instance.playGuide(123, 6);
    expect([at(100, 200), at(320, 568) === below]).toEqual([below, false]);
  });

  test('can be skipped from the sixteenth stage on, a little after its group has begun', () => {
    const { btn } = GuidePanel1.instance;
    const guide = Object.assign(GuideData.instance, { guideId: 50 });
    RoleData.instance.dungeonId = 15;
    guide.playGuide(50, 2);
    clock.run(6000);
    expect(btn.visible).toBe(false);
    RoleData.instance.dungeonId = 16;
    guide.playGuide(50, 2);
    // The button appears about 5 seconds after the start: not yet at 4.9, but at 5.1.
    clock.run(4900);
    expect(btn.visible).toBe(false);
    clock.run(200);
    expect(btn.visible).toBe(true);
    tap(btn);
    expect([GuideDefinition.instance.isGuideComplete(50), guide.guideId, guide.isTrue]).toEqual([
      true,
      0,
      false,
    ]);
  });

  test('has a skip button that covers nothing that the player reads or taps', () => {
    const { btn } = GuidePanel1.instance;
    RoleData.instance.dungeonId = 16;
    // Returns where the button settles beside the given parts. 6 seconds are enough for it to
    // appear, and the window is removed so that the next call starts without these parts.
    const placeIn = (...parts: DisplayObject[]) => {
      const window = Common.stage.addChildAt(new UIComponent(), 1);
      for (const part of parts) window.addChild(part);
      GuideData.instance.playGuide(50, 2);
      clock.run(6000);
      window.detach();
      return btn.y;
    };
    const price = Object.assign(new Label(), { text: '20/5', x: 70, y: 510, width: 90, height: 24 });
    const title = Object.assign(new Label(), { text: '锻造', y: 490, width: 640, align: 'center' });
    // The empty listener matters: a plain rectangle counts as something to tap only if it hears
    // taps.
    const cell = Object.assign(new Rect(90, 90), { x: 10, y: 400 }).on('tap', () => {});
    // The label is 640 wide, but its centred words stay clear of the button's strip at x 0 to 112,
    // so the button keeps its usual place.
    expect(placeIn(title)).toBe(500);
    // At 500 the button would span y 474 to 526 and cover the price, which begins at 510. At 480
    // it ends at 506.
    expect(placeIn(title, price)).toBe(480);
    // Between the cell, which ends at 490, and the price there is no room for a height of 52. The
    // free place below is nearer than the one above the cell, at 370.
    expect(placeIn(title, price, cell)).toBe(570);
    const skill = Object.assign(new Rect(70, 70), { x: 18, y: 478 });
    TipManager.instance.addTip(skill, '突袭', '', '', '');
    // The skill hears no tap itself and counts because of its tip. It begins at 478, and at 450
    // the button ends at 476.
    expect(placeIn(skill)).toBe(450);
  });

  test('turns the hand so that it hides nothing that the player reads, if it can', () => {
    const wordAt = (x: number, y: number) => Object.assign(new Label(), { text: '00:03:00', x, y });
    const turnBeside = (...words: Label[]) => {
      const window = Common.stage.addChildAt(new UIComponent(), 1);
      for (const word of words) window.addChild(word);
      GuideData.instance.playGuide(50, 2);
      clock.run(600);
      window.detach();
      const { x = 0, y = 0, scaleX, scaleY } = GuidePanel1.instance.hand ?? {};
      return { x, y, turn: [scaleX, scaleY] };
    };
    const { x, y, turn } = turnBeside();
    // Pointing at (320, 568), the usual hand covers x 338 to 414, where the right word stands.
    // Mirrored it covers x 226 to 302 and meets the left word, so with both words it has to come
    // from above.
    const [right, left] = [wordAt(x + 30, y + 50), wordAt(x - 110, y + 50)];
    expect([turn, turnBeside(right).turn, turnBeside(right, left).turn]).toEqual([
      [1, 1],
      [-1, 1],
      [1, -1],
    ]);
  });

  test('keeps the hand within the screen', () => {
    GuideData.instance.playGuide(50, 3);
    clock.run(600);
    // Pointing at x 566, the usual hand would reach from 584 to 660, past the edge at 640.
    // Mirrored it covers 472 to 548.
    expect(GuidePanel1.instance.hand?.scaleX).toBe(-1);
  });

  test('ends the opening battle with its clip', () => {
    WarData.instance.pause = true;
    GuideData.instance.playGuide(4, 8);
    // Calls the clip's end callback by hand instead of playing the clip.
    GuidePanel1.instance.mc?.fun?.();
    expect(GuideDefinition.instance.isGuideComplete(4)).toBe(true);
    expect(WarData.instance.pause).toBe(false);
    expect(shown).toEqual(['scene 2', 'getNativeFun passPoint_1']);
  });
});

describe('the dialogue of a campaign stage', () => {
  const stage = Object.assign(new BattleVo(), { story: 7, story2: 7 });

  // The state lists `pause`, `pauseChange` and `deadUnit2`. Before the battle the pause is lifted;
  // after a win it stays, and the result opens as a popup.
  test.each([
    ['before the battle is followed by the battle', Story.beforeBattle, [false, 1, 0], []],
    ['after a win is followed by the result', Story.afterWin, [true, 0, 1], ['popup 102']],
  ] as const)('%s', (_what, type, state, opened) => {
    const war = Object.assign(WarData.instance, { pause: true });
    const panel = GuidePanel2.instance;
    panel.play(stage, type);
    for (const text of ['乙\n甲', '7.2', '7.3']) {
      expect([panel.dialog.text, panel.stage !== null]).toEqual([text, true]);
      tap(panel.bg);
    }
    expect([panel.stage, [war.pause, war.pauseChange, war.deadUnit2], shown]).toEqual([null, state, opened]);
  });

  test('ends when the player leaves the battle', () => {
    GuidePanel2.instance.play(stage);
    closePanels(['GuidePanel2']);
    // Time runs on to show that no waiting line brings the dialogue back.
    clock.run(10_000);
    expect(GuidePanel2.instance.stage).toBeNull();
  });

  test("ends at once with the phone's back button, and the battle goes on", () => {
    const war = Object.assign(WarData.instance, { pause: true });
    GuideData.instance.isTrue = false;
    GuidePanel2.instance.play(stage);
    // The question itself closes the dialogue. The array is filled from left to right, so the
    // stage and the pause are read after that.
    expect([UIManager.getInstance().hasOtherModule(), GuidePanel2.instance.stage, war.pause]).toEqual([
      true,
      null,
      false,
    ]);
  });
});
