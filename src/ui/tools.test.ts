/*
 * Exercises the helpers that screens share for timers, lists, costs, ranks, buttons and rewards,
 * by building engine objects and reading back what they show or call. The setup gives a test its
 * own stage, language rows and server time, and must come first because the helpers take these
 * from shared objects. Tests move time themselves: `pass` moves the server time and the engine's
 * clock together, while `clock.run` moves the clock alone. Tests of taps and holds send touches to
 * the stage, so sizes and positions matter there.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useTables } from '../../sandbox/tables/useTables';
import { registerPanels } from '../../test/registerPanels';
import { tap } from '../../test/tap';
import { BagData } from '../bag/inventory/BagData';
import { Common } from '../core/Common';
import { rest, wake } from '../core/mvc/life';
import { ItemDefinition, ItemVo } from '../core/tables/ItemDefinition';
import { ServerClock, serverNow } from '../core/time/serverNow';
import { DAY } from '../core/time/units';
import { forgetAll } from '../core/util/only';
import { Button, clock, Group, Label, List, make, Picture, Rect, Scroller, Stage } from '../engine';
import { AutoUtil } from './AutoUtil';
import { BossRWRender } from './cells/BossRWRender';
import { ListRenderer } from './cells/ListRenderer';
import { countdown, eventTime } from './countdown';
import { stepWhileHeld } from './hold';
import { canPay } from './holdings';
import { mainButton, plainButton } from './kit';
import { pointBeside } from './moreBelow';
import { showRank } from './ranks';
import { onRecordTap, showRecords } from './records';
import { showCentredRewards, showRewards } from './rewards';

const START = 1_000_000;
let stage: Stage;

beforeEach(() => {
  forgetAll();
  // The expected event times are built from these rows: one day and one hour fill {1} and {2} of
  // the second row and give 1天1小时.
  useTables({
    client_language: [
      { id: 1000150, value: '天' },
      { id: 1004312, value: '{1}天{2}小时' },
      { id: 1004325, value: '已结束' },
    ],
  });
  stage = new Stage();
  Common.stage = stage;
  ServerClock.instance.mvcTime = START;
});

/** Lets seconds pass, on the server's clock too. */
function pass(seconds: number) {
  for (let i = 0; i < seconds; i++) {
    // The server time goes first, so that whatever the clock fires in this second already reads
    // the new time.
    ServerClock.instance.mvcTime = serverNow() + 1000;
    clock.run(1000);
  }
}

test('a countdown ticks only on the stage, and calls onEnd once', () => {
  const label = new Label();
  const onEnd = vi.fn();
  countdown(label, START + 65_000, { onEnd });
  expect(label.text).toBe('00:01:05');
  // Off the stage the text keeps its first value. Adding the label then writes the true rest at
  // once, 65 - 2 = 63 seconds, without waiting for a tick.
  pass(2);
  expect(label.text).toBe('00:01:05');
  stage.addChild(label);
  expect(label.text).toBe('00:01:03');
  pass(3);
  expect(label.text).toBe('00:01:00');

  stage.removeChild(label);
  // The end passes during these 100 seconds, yet the call is held back until the label has
  // returned.
  pass(100);
  expect(onEnd).not.toHaveBeenCalled();
  stage.addChild(label);
  pass(2);
  expect([label.text, onEnd.mock.calls.length]).toEqual(['00:00:00', 1]);
  // A screen that asks the server at the end often gets the same end again.
  countdown(label, START, { onEnd });
  expect(onEnd).toHaveBeenCalledOnce();
});

test('a countdown that ended off the stage does not call onEnd if its label now shows another one', () => {
  const label = stage.addChild(new Label());
  const onEnd = vi.fn();
  countdown(label, START + 2000, { onEnd });
  stage.removeChild(label);
  pass(5);
  stage.addChild(label);
  // A call is still owed for the end that passed off the stage. The new end is set before the
  // clock runs again and cancels it; 60 - 5 - 3 leaves 52 seconds.
  countdown(label, START + 60_000, { onEnd });
  pass(3);
  expect([label.text, onEnd.mock.calls.length]).toEqual(['00:00:52', 0]);
});

test('a countdown that is set again just as it ends still calls onEnd', () => {
  const label = stage.addChild(new Label());
  const onEnd = vi.fn();
  // Only the server time moves here, so no tick comes between the calls. At 3 and 4 seconds the
  // end at 2 seconds has passed untold, and setting it again must neither lose the call nor double
  // it.
  for (const seconds of [0, 3, 4]) {
    ServerClock.instance.mvcTime = START + seconds * 1000;
    countdown(label, START + 2000, { onEnd });
  }
  pass(1);
  expect(onEnd).toHaveBeenCalledOnce();
});

test('a countdown that ends below another window calls onEnd when the player is back, unless its label shows another one by then', () => {
  const page = stage.addChild(new Group());
  // One spy for each label tells three cases apart: left alone, drawn anew with the same end, and
  // given a later end.
  const [left, drawnAnew, other] = [vi.fn(), vi.fn(), vi.fn()];
  const labels = [left, drawnAnew, other].map((onEnd) => {
    const label = page.addChild(new Label());
    countdown(label, START + 2000, { onEnd });
    return label;
  });
  const told = () => [left, drawnAnew, other].map(({ mock }) => mock.calls.length);
  rest(page);
  pass(3);
  // Leaving and re-entering a resting page must not count as the player's return, although the
  // label is added to the stage again.
  for (const label of labels.slice(1)) page.addChild(page.removeChild(label));
  countdown(labels[1]!, START + 2000, { onEnd: drawnAnew });
  countdown(labels[2]!, START + 60_000, { onEnd: other });
  pass(3);
  expect(told()).toEqual([0, 0, 0]);
  // Both ended countdowns now report once. The third still has 60 - 9 = 51 seconds to go when the
  // counts are read.
  wake(page);
  pass(3);
  expect(told()).toEqual([1, 1, 0]);
});

test('a second countdown for a label replaces the first, and several labels count side by side', () => {
  const [one, two] = [new Label(), new Label()];
  for (const label of [one, two]) stage.addChild(label);
  const onEnd = vi.fn();
  countdown(one, START + 2000, { onEnd });
  countdown(two, START + 5000);
  // Were the first countdown for this label still running, its onEnd would come at 2 seconds,
  // within the 3 that pass. The new one shows 9 - 3 = 6.
  countdown(one, START + 9000, { write: (ms) => `${ms / 1000}s` });
  pass(3);
  expect([one.text, two.text, onEnd.mock.calls.length]).toEqual(['6s', '00:00:02', 0]);
  // An end of 0 empties the label, and the other label counts on undisturbed.
  countdown(one, 0);
  pass(1);
  expect([one.text, two.text]).toEqual(['', '00:00:01']);
});

// Exactly one day left still shows a clock time, while an hour more shows days and hours. With
// -START the end itself is 0, which here reads as ended instead of leaving the label empty.
test.each([
  [DAY + 3_600_000, '还剩1天1小时'],
  [DAY, '还剩01天00:00:00'],
  [DAY - 1000, '还剩23:59:59'],
  [0, '还剩已结束'],
  [-START, '还剩已结束'],
])('the remaining time of an event that ends in %i ms', (left, shown) => {
  const label = new Label();
  countdown(label, START + left, { ...eventTime, before: '还剩', color: 0xff0000 });
  expect(label.text).toBe(shown);
  // The text consists of two runs, and only the part after the prefix takes the colour.
  expect(label.runs.map((run) => run.color)).toEqual([undefined, 0xff0000]);
  // With `endedAlone` the prefix goes away once the event has ended; while time is left the text
  // is the same as before.
  countdown(label, START + left, { ...eventTime, before: '还剩', endedAlone: true });
  expect(label.text).toBe(left > 0 ? shown : '已结束');
});

test.each([
  [true, 'gift of mail'],
  [false, 'mail'],
])(
  'a tap on nested lists reaches the innermost one that listens (inner one listens: %s), and then the stage',
  (listens, first) => {
    const told: string[] = [];
    const note = (thing: unknown) => told.push(String(thing));
    class Inner extends ListRenderer<string> {
      protected override draw(): void {
        Object.assign(this, { width: 50, height: 50 });
      }
    }
    class Outer extends ListRenderer<string> {
      private readonly list = this.addChild(new List());

      protected override draw(name: string): void {
        Object.assign(this, { width: 200, height: 50 });
        this.list.cellClass = Inner;
        showRecords(this.list, [`gift of ${name}`]);
        if (listens) onRecordTap(this.list, note);
      }
    }
    const list = stage.addChild(new List());
    list.cellClass = Outer;
    showRecords(list, ['mail']);
    onRecordTap(list, note);
    stage.on('tap', () => note('tap'));
    // The inner cell is 50 wide and the outer one 200, so x = 20 hits both and x = 120 only the
    // outer one. If the inner list does not listen, the first tap falls through to the outer
    // record. The stage hears both taps, after the lists.
    for (const x of [20, 120]) {
      stage.touchBegin(1, x, 20);
      stage.touchEnd(1, x, 20);
    }
    expect(told).toEqual([first, 'tap', 'mail', 'tap']);
  },
);

test('a player who cannot pay reads why, and sees where to get what is short', () => {
  useTables();
  const [addCode, show] = [vi.fn(), vi.fn()];
  registerPanels({ ErrorCode: { instance: { addCode } }, GetFromPanel: { instance: { show } } });
  const { name, guide } = ItemDefinition.instance.row(113);
  // The player owns exactly 5 of item 112 and gets none of item 113, so a cost of 5 is just
  // covered. An empty cost can be paid too.
  BagData.instance.changeBag({ type: 'item', pid: 1, itemId: 112, number: 5 });
  expect([canPay('[item:112:5]', 7), canPay('', 7)]).toEqual([true, true]);
  expect([addCode, show].map((fn) => fn.mock.calls.length)).toEqual([0, 0]);

  // Item 112 is covered, so the hint must be about 113, the one that is short.
  expect(canPay('[item:112:5];[item:113:1]', 7)).toBe(false);
  expect([addCode.mock.calls, show.mock.calls]).toEqual([[[7]], [[guide, name]]]);
  // Three times 2 makes 6, one more than the player has. `ways: false` leaves out the hint where
  // to get it, so only the error code is added.
  expect(canPay('[item:112:2]', 8, { times: 3, ways: false })).toBe(false);
  // Error 1352 leads to the shop by itself.
  expect(canPay('[gold:0:99999]', 1352)).toBe(false);
  expect([addCode.mock.calls.length, show.mock.calls.length]).toEqual([3, 1]);
});

// The third column is the medal's picture if the medal is visible, otherwise the label's text. A
// range such as [3, 3] counts as one place and gets its medal, but [1, 3] is written out. With
// `most`, both rank 0 and a rank beyond it read as "2000+", even if `none` is given.
test.each([
  [2, {}, 'ui_json.ui_82', false],
  [4, {}, '4', true],
  [[4, 10], {}, '4-10', true],
  [[3, 3], {}, 'ui_json.ui_83', false],
  [[1, 3], {}, '1-3', true],
  ['2', {}, 'ui_json.ui_82', false],
  [0, {}, '', false],
  [-1, { none: '未上榜' }, '未上榜', true],
  [0, { most: 2000 }, '2000+', true],
  [2001, { most: 2000, none: '未上榜' }, '2000+', true],
  [[101, 200], { most: 100 }, '100+', true],
] as const)('place %s in a ranking', (rank, more, shown, hasPlate) => {
  const [medal, label, plate] = [new Picture(), new Label(), new Rect()];
  // The label and the medal have shown another rank before.
  showRank(medal, label, 1, { plate });
  showRank(medal, label, rank, { plate, ...more });
  expect(medal.visible).toBe(!label.visible);
  expect([medal.visible ? medal.source : label.text, plate.visible]).toEqual([shown, hasPlate]);
});

test('a held button keeps stepping until its window closes', () => {
  const popup = stage.addChild(new Group());
  const button = popup.addChild(Object.assign(new Button(), { width: 60, height: 60 }));
  const step = vi.fn();
  stepWhileHeld(button, step, 100, 100);
  // A second without a touch must add no steps; the five counted below all come from the hold.
  clock.run(1000);
  stage.touchBegin(1, 20, 20);
  // 550 ms ends midway between two steps of 100 ms, so the count does not depend on an exact edge.
  clock.run(550);
  expect(step).toHaveBeenCalledTimes(5);
  // No touchEnd is sent, so closing the window alone has to stop the steps.
  popup.detach();
  clock.run(1000);
  expect(step).toHaveBeenCalledTimes(5);
});

test('the word on a button chooses its colour, whatever the skin says', () => {
  const [wanted, own] = [make(plainButton({ lang: '确定' })), make(mainButton({ lang: '下一关' }))];
  expect([wanted.icon, own.icon]).toEqual(['btn_json.red', 'btn_json.red']);
  const edge = own.caption.strokeColor;
  AutoUtil.setBtnEabled(own, false);
  // The word changes while the button is disabled. Enabling it must bring the colours of the new
  // word, not those from before.
  own.label = '领取';
  AutoUtil.setBtnEabled(own, true);
  expect([own.icon, own.caption.strokeColor === edge]).toEqual(['btn_json.jade', false]);
  own.label = '下一关';
  expect([own.icon, own.caption.strokeColor === edge]).toEqual(['btn_json.red', true]);
});

describe('a row of rewards', () => {
  const CELL = 90;
  const row = (width: number) => {
    const list = Object.assign(new List(), { layout: { type: 'horizontal', gap: 8 } });
    const bar = Object.assign(new Scroller(), { width, height: CELL });
    bar.viewport = list;
    const place = stage.addChild(new Group());
    place.addChild(bar);
    // A function, because the arrow may appear or be hidden after the row is built. It is looked
    // up beside the bar, not inside the list.
    return { list, bar, arrow: () => place.children.find((part) => part instanceof Button && part.visible) };
  };
  const things = (count: number) => Array.from({ length: count }, () => new ItemVo());
  /** The x of the first cell that is not wholly in view. */
  const cutOff = ({ list, bar }: ReturnType<typeof row>) =>
    list.cells.find(({ x, width }) => list.x + x + width > bar.width)?.x;

  test('shows whole cells and an arrow to more, at any width', () => {
    for (const width of [374, 384, 402, 480, 554]) {
      const one = row(width);
      showRewards(one.list, things(9));
      // The first cell that does not fit has to start at the bar's edge or beyond it, so that none
      // shows in part.
      expect(cutOff(one)).toBeGreaterThanOrEqual(width);
      expect(one.arrow()).toBeDefined();
    }
    // Five cells fit when they stand a little closer.
    const close = row(480);
    showRewards(close.list, things(5));
    expect([cutOff(close), close.arrow()]).toEqual([undefined, undefined]);
  });

  test('uses the full width of a popup again after a shorter row was centred there', () => {
    const one = row(496);
    // The list is reused on purpose. If the bar kept the narrower width of one or two things, the
    // last of the five would be cut off.
    for (const count of [1, 2, 5]) showCentredRewards(one.list, things(count), 496);
    expect([cutOff(one), one.arrow()]).toEqual([undefined, undefined]);
  });

  test('scrolls back to the start for other things, and stays where it is for the same ones', () => {
    const { list, bar } = row(402);
    // The two sets differ only in `pic`, which must be enough to count as other things.
    const told = [113, 114].map((pic) => things(9).map((thing) => Object.assign(thing, { pic: `${pic}` })));
    showRewards(list, told[0]);
    bar.scrollH = 200;
    showRewards(list, told[0]);
    expect(bar.scrollH).toBe(200);
    showRewards(list, told[1]);
    expect(bar.scrollH).toBe(0);
  });

  test('scrolls on by whole cells, even if they are scaled down', () => {
    const one = row(272);
    // The offset, scale and gap differ from the other rows, so a step worked out from fixed sizes
    // would miss the start of a cell.
    Object.assign(one.list, { x: 6, scaleX: 0.9, layout: { type: 'horizontal', gap: 11 } });
    one.list.cellClass = BossRWRender;
    showRecords(one.list, things(9));
    pointBeside(one.bar);
    tap(one.arrow());
    pass(1);
    // The fourth cell now begins the view. Its x is in the list's own units, before scaling.
    expect(one.bar.scrollH).toBe(one.list.cells[3]!.x);
  });
});
