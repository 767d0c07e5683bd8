/*
 * Tests the dialogs through real touches on a stage, from the tap to the caller's callback. The
 * callbacks are shared mocks whose call counts tell which way a dialog ended. Time moves only when
 * a test runs the engine's clock, so a test waits for a dialog to grow before it taps by position.
 * Singletons, storage and mocks are reset before each test, because the dialogs keep state between
 * calls.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { registerPanels } from '../../../test/registerPanels';
import { BagData } from '../../bag/inventory/BagData';
import { FormationData } from '../../battle/FormationData';
import { WarData } from '../../battle/WarData';
import { Channel } from '../../core/boot/Channel';
import { Common } from '../../core/Common';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { notice } from '../../core/notice';
import { Fun } from '../../core/tables/Fun';
import { FunDefinition } from '../../core/tables/FunVo';
import { ItemDefinition } from '../../core/tables/ItemDefinition';
import { forgetAll, only } from '../../core/util/only';
import { Component, clock, type DisplayObject, Stage } from '../../engine';
import { YtTianxiaShopEvent } from '../../expedition/realm/YtTianxiaEvents';
import { ShenBingData } from '../../gear/weapons/ShenBingData';
import { ShenBingChxEvent1 } from '../../gear/weapons/ShenBingEvents';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { GuidePanel } from '../../mainscreen/guide/GuidePanel';
import { showTop } from '../managers/onTop';
import type { Popup } from '../popups/Popup';
import { ErrorCode } from '../text/ErrorCode';
import { Alert, type Question } from './Alert';
import { Alert1 } from './Alert1';
import { Alert2 } from './Alert2';
import { Alert3 } from './Alert3';
import { ask } from './ask';
import { GoldAlertPanel } from './GoldAlertPanel';

const opened = vi.fn();
const ok = vi.fn();
const cancel = vi.fn();
const leave = vi.fn();
let stage: Stage;

function tapAt(x: number, y: number) {
  stage.touchBegin(1, x, y);
  stage.touchEnd(1, x, y);
}

/**
 * Taps the middle of the part by its position on the stage, so the touch goes through hit testing
 * and reaches whatever lies there.
 */
function tap(part: DisplayObject) {
  const { x, y } = part.toStage(part.width / 2, part.height / 2);
  tapAt(x, y);
}

const backdrop = () => tapAt(320, 1000);
/**
 * Counts in the order OK, cancel, leave: `[0, 1, 0]` means cancelled once.
 */
const calls = () => [ok, cancel, leave].map(({ mock }) => mock.calls.length);
const alert = () => Alert.instance;
const isOpen = (panel: Popup) => panel.isOpen;
const question = (more: Question = {}) => ask('重铸？', { ok, cancel, leave, ...more });
/** Lets a dialog grow to its full size. */
const wait = () => clock.run(300);

beforeEach(() => {
  // `only` hands out one shared object per class. Forgetting them gives each test a new `Alert`
  // with an empty queue and `canClose` on.
  forgetAll();
  vi.clearAllMocks();
  // The answer to once-a-day questions is kept here and would otherwise silence them in a later
  // test.
  localStorage.clear();
  useTables();
  registerPanels({ Alert });
  stage = new Stage();
  Common.stage = stage;
  // Records the id of each window that is opened instead of showing it.
  Common.ui = { ...Common.ui, showUI: (id) => opened(id) };
});

describe('a question', () => {
  test.each([
    ['OK', () => tap(alert().sureBtn), [1, 0, 0]],
    ['the cross', () => tap(alert().cancelBtn1), [0, 1, 0]],
    ['the backdrop', backdrop, [0, 1, 0]],
  ])('%s closes it and answers', (_, answer, expected) => {
    question();
    wait();
    // A tap on the text itself must neither close the dialog nor answer it.
    tap(alert().txt);
    expect(calls()).toEqual([0, 0, 0]);
    answer();
    expect([isOpen(alert()), calls()]).toEqual([false, expected]);
  });

  test('lets others wait, but a question that its answer asks comes first', () => {
    const asked: string[] = [];
    const answer = (part: DisplayObject) => {
      wait();
      asked.push(alert().txt.text);
      tap(part);
    };
    // The dialog is already closed when this callback runs, so the follow-up opens at once instead
    // of joining the queue behind 四 and 五.
    ask('一', { ok: () => ask('二[br]三', { cancel }) });
    ask('四', { ok });
    ask('五');
    // The same text is waiting already, so this call replaces that entry and moves to the end. The
    // queue is then 五, 四, and 四 is asked only once, with the new options.
    ask('四', { ok, onlyOk: true });
    answer(alert().sureBtn);
    answer(alert().cancelBtn);
    answer(alert().sureBtn);
    answer(alert().sureBtn);
    expect([asked, isOpen(alert()), calls()]).toEqual([['一', '二\n三', '五', '四'], false, [1, 1, 0]]);
  });

  test('closes with its screen, even while it waits for its turn, but news stays', () => {
    Common.scene = { ...Common.scene, nowSceneId: '2' };
    ask('一', { ok });
    ask('二', { ok });
    ask('三', { onlyOk: true });
    // The first question belongs to scene 2 and is abandoned. The second is dropped from the queue
    // for the same reason, and the third is shown because `onlyOk` questions outlive their screen.
    // None of them counts as answered.
    Common.scene = { ...Common.scene, nowSceneId: '3' };
    showTop();
    expect([isOpen(alert()), alert().txt.text]).toEqual([true, '三']);
    Common.scene = { ...Common.scene, nowSceneId: '2' };
    showTop();
    expect([isOpen(alert()), calls()]).toEqual([true, [0, 0, 0]]);
  });

  test('that ends the session drops all others', () => {
    question();
    ask('一', { ok });
    // `leave` serves here as the callback of the notice. The open question loses its callbacks and
    // the waiting one is dropped, so the final count of 1 comes from the notice alone.
    notice('下线', leave);
    wait();
    expect(alert().txt.text).toBe('下线');
    backdrop();
    expect([isOpen(alert()), calls()]).toEqual([false, [0, 0, 1]]);
  });

  test('closes the panel from which it was asked when the player says OK', () => {
    // Takes the name of a panel that `Alert` closes on OK. It is looked up by that name, so a
    // plain component will do.
    class EquipPanel1 extends Component {
      static get instance() {
        return only(EquipPanel1);
      }
    }
    registerPanels({ EquipPanel1 });
    stage.addChild(EquipPanel1.instance);
    question();
    wait();
    tap(alert().cancelBtn);
    expect(EquipPanel1.instance.parent).toBe(stage);
    question();
    wait();
    tap(alert().sureBtn);
    expect(EquipPanel1.instance.parent).toBeNull();
  });

  test('that is asked once a day counts as OK for the rest of the day if the player ticked the row', () => {
    vi.useFakeTimers({ now: new Date(2030, 0, 1, 12) });
    question({ oncePerDay: true });
    wait();
    // The tick is stored when it is tapped, not when the question is answered. It therefore holds
    // although the backdrop then cancels: the counts go to 0, 1, 0, and the next question adds an
    // OK without opening.
    tap(alert().tip);
    backdrop();
    question({ oncePerDay: true });
    expect([isOpen(alert()), calls()]).toEqual([false, [1, 1, 0]]);
    // Only 13 hours later, but on another day, so the stored date no longer matches and the
    // question opens again.
    vi.setSystemTime(new Date(2030, 0, 2, 1));
    question({ oncePerDay: true });
    expect([isOpen(alert()), calls()]).toEqual([true, [1, 1, 0]]);
    vi.useRealTimers();
  });

  test('shows the tick about rerolls as the server has stored it', () => {
    const sent: ShenBingChxEvent1[] = [];
    MvcEventDispatcher.getInstance('219').on(ShenBingChxEvent1.EVENT_ID, (event: ShenBingChxEvent1) => {
      sent.push(event);
    });
    question({ rerolls: true });
    wait();
    tap(alert().btn);
    // The tap sends the flipped choice, 1, but the tick stays off until the data changes.
    expect([alert().btn.selected, sent.map(({ id }) => id)]).toEqual([false, [1]]);
    ShenBingData.instance.shenbJnBol = true;
    // The dialog watches `isTrue` and reads `shenbJnBol` when it changes, so the choice has to be
    // set first.
    ShenBingData.instance.isTrue++;
    expect([alert().btn.selected, isOpen(alert())]).toEqual([true, true]);
  });

  test('leads to the shop with the plus on its balances', () => {
    FunDefinition.instance.list[Fun.shop]!.condition = '';
    question({ balances: true });
    wait();
    tap(alert().addBtn);
    // Going to the shop counts as leaving, so neither `ok` nor `cancel` runs.
    expect([isOpen(alert()), calls(), opened.mock.calls]).toEqual([false, [0, 0, 1], [['213']]]);
  });

  test('takes any tap for a yes in the early tutorial', () => {
    registerPanels({ GuidePanel });
    stage.addChild(GuidePanel.instance);
    vi.spyOn(GuideData.instance, 'isGuideComplete').mockReturnValue(false);
    question();
    wait();
    // The text is not one of the answers, so the tap is caught before it gets there and confirms.
    // The dialog is then closed, and the second tap adds no other answer.
    tap(alert().txt);
    backdrop();
    expect(calls()).toEqual([1, 0, 0]);
  });

  test('stays whatever the player taps if `canClose` is off', () => {
    // Blocks both `confirm` and `back`, so the buttons, the backdrop and a direct call all have no
    // effect.
    alert().canClose = false;
    question();
    wait();
    tap(alert().sureBtn);
    backdrop();
    alert().back();
    expect([isOpen(alert()), calls()]).toEqual([true, [0, 0, 0]]);
  });
});

test('a player with too little gold is asked whether to buy some, if it is for sale', () => {
  // A spy on the getter, so that the same test can switch the sale of gold off further down.
  const showGold = vi.spyOn(Channel, 'showGold', 'get').mockReturnValue(true);
  ErrorCode.addCode(1352);
  expect([isOpen(alert()), stage.numChildren]).toEqual([true, 1]);
  tap(alert().sureBtn);
  expect(opened).toHaveBeenCalledWith('213');
  showGold.mockReturnValue(false);
  ErrorCode.addCode(1352);
  expect([isOpen(alert()), stage.numChildren]).toEqual([false, 2]);
});

// The last two columns are the expected count and the number of lines. With 5 of 3 held there is
// nothing to pay and one line; with 1 of 3 held, the 40 gold adds a second.
test.each([
  [5, 3, 0, '5/3', 1],
  [1, 3, 40, '1/3', 2],
])('the question about items, with %i of %i items and %i gold to add', (held, needed, gold, count, lines) => {
  const item = ItemDefinition.instance.getVo(101);
  // The bag has to be filled before `show`, which reads the held number once.
  BagData.instance.changeBag({ type: 'item', itemId: 101, number: held });
  Alert1.instance.show([item, needed, gold], { ok, cancel });
  wait();
  const { num, txt } = Alert1.instance;
  expect([num.text, txt.text.split('\n').length, txt.text.includes('40')]).toEqual([count, lines, gold > 0]);
  expect(num.runs[0]?.color).toBe(held < needed ? 0xfc0000 : 0x886640);
  tap(Alert1.instance.sureBtn);
  expect([isOpen(Alert1.instance), calls()]).toEqual([false, [1, 0, 0]]);
});

test('a long question stays above the item', () => {
  const item = Object.assign(ItemDefinition.instance.getVo(101), {
    name: '无双神将·赤壁之战纪念版铠甲碎片'.repeat(2),
  });
  Alert1.instance.show([item, 300, 99999], {});
  const { txt, slot } = Alert1.instance;
  // Makes sure that the doubled name really wraps. With a short text the checks below would prove
  // nothing.
  expect(txt.textHeight).toBeGreaterThan(60);
  expect(txt.y + txt.height).toBeLessThan(slot.y);
  expect(txt.textHeight).toBeLessThanOrEqual(txt.height);
});

test('gold is spent once, however often OK is tapped', () => {
  const panel = GoldAlertPanel.instance;
  panel.show(20, ok, '刷新');
  clock.run(300);
  expect(panel.lb1.text).toContain('x20刷新');
  tap(panel.btn1);
  // The second tap comes while no time has passed since the first, so the dialog may not rely on
  // its closing animation to block it.
  tap(panel.btn1);
  clock.run(500);
  expect([isOpen(panel), calls()]).toEqual([false, [1, 0, 0]]);
});

test('the player can restart or leave the game when the connection is lost', () => {
  const host = vi.spyOn(Channel, 'startFun').mockImplementation(() => {});
  const refresh = vi.spyOn(Common, 'refresh').mockImplementation(() => {});
  const dialog = Alert2.instance;
  // A value other than 0, so that the check below proves that `show` resets it.
  WarData.instance.warType = 5;
  dialog.show();
  tap(dialog.sureBtn);
  expect([isOpen(dialog), refresh.mock.calls.length, WarData.instance.warType]).toEqual([false, 1, 0]);
  dialog.show();
  clock.run(500);
  // The next attempt has failed too. The dialog does not pop in again.
  dialog.show();
  // Two points 100 apart in the dialog are 100 apart on the stage, so it is at full size. No time
  // has run since the last `show`; a dialog that popped in anew would still be smaller.
  expect(dialog.body.toStage(100, 0).x - dialog.body.toStage(0, 0).x).toBe(100);
  tap(dialog.cancelBtn0);
  expect([isOpen(dialog), host.mock.calls]).toEqual([false, [['getNativeFun', 'onBackPressedFail']]]);
});

test('the troop dialog buys a troop, or takes back the unsaved line-up', () => {
  const sent: unknown[] = [];
  const realm = MvcEventDispatcher.getInstance('215');
  // `void` drops the new length that `push` returns, so the listener returns nothing.
  realm.on(YtTianxiaShopEvent.EVENT_ID, ({ data }: YtTianxiaShopEvent) => void sent.push(data));
  const dialog = Alert3.instance;
  dialog.show('长枪兵', 31);
  tap(dialog.sureBtn);
  expect([isOpen(dialog), sent]).toEqual([false, [{ npcId: 31, num: 1 }]]);

  Object.assign(FormationData.instance.npcNum, { 31: 0, 32: 6 });
  // Unsaved changes per troop, which `returnTroops` takes off again: 0 − (−2) gives 2 for troop
  // 31, and 6 − 1 gives 5 for troop 32. Afterwards no changes are left.
  Object.assign(FormationData.instance.npcNum1, { 31: -2, 32: 1 });
  dialog.show('长枪兵', 31);
  tap(dialog.cancelBtn0);
  expect([FormationData.instance.npcNum, FormationData.instance.npcNum1]).toEqual([{ 31: 2, 32: 5 }, {}]);
  expect(opened).toHaveBeenCalledWith('215');
});
