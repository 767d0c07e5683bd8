/*
 * Checks the display tree against real objects: child order, events on entering and leaving the
 * stage, sizes, anchors and point conversion. A fresh stage and an empty log precede each test,
 * and helpers build boxes whose children have one-letter names, so an order reads as a string like
 * bdac. Listeners write + or - and the name to the log, which shows who heard what, and when.
 * Several tests also compare the views with the children, since both lists must stay in the same
 * order.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Container } from './Container';
import { DisplayObject } from './DisplayObject';
import { Group } from './Group';
import { Rect } from './Rect';
import { Stage } from './Stage';

let stage: Stage;
let log: string[];

beforeEach(() => {
  stage = new Stage();
  log = [];
});

/**
 * The listeners look up `log` when they run, so a test may put a new array there and they write to
 * that one.
 */
function named<T extends DisplayObject>(object: T, name: string): T {
  object.name = name;
  object.on('added', () => log.push(`+${name}`));
  object.on('removed', () => log.push(`-${name}`));
  return object;
}

const names = (box: Container) => box.children.map((child) => child.name).join('');

function boxOf(letters: string): Container {
  const box = new Container();
  for (const letter of letters) box.addChild(named(new DisplayObject(), letter));
  return box;
}

// The index is clamped to the list: 99 becomes 3, while -5 and NaN become 0. A child that moves is
// taken out first, so a at 1 goes into bc and gives bac.
test.each([
  ['on top', 'd', 3, 'abcd'],
  ['at an index', 'd', 1, 'adbc'],
  ['far above', 'd', 99, 'abcd'],
  ['far below', 'd', -5, 'dabc'],
  ['at no number', 'd', Number.NaN, 'dabc'],
  ['a child moves, counted without it', 'a', 1, 'bac'],
  ['a child moves to the top', 'a', 3, 'bca'],
  ['a child stays', 'b', 1, 'abc'],
])('add %s', (_case, name, index, result) => {
  const box = boxOf('abc');
  // Letters a and b find a child already in the box, so those rows test a move; d is new.
  const child = box.children.find((c) => c.name === name) ?? named(new DisplayObject(), name);
  box.addChildAt(child, index);
  expect(names(box)).toBe(result);
  // The views are drawn in the same order.
  expect(box.view.children).toEqual(box.children.map((c) => c.view));
});

test('a child that moves to another parent keeps its position, and leaves the old parent first', () => {
  const [a, b] = [boxOf('x'), boxOf('')];
  b.x = 50;
  const child = a.childAt(0)!;
  child.x = 7;
  b.addChild(child);
  expect([child.parent, child.x, a.numChildren, b.indexOf(child)]).toEqual([b, 7, 0, 0]);
  // The old parent no longer holds the child, so this call must leave the new parent alone.
  a.removeChild(child);
  expect(child.parent).toBe(b);
});

test('a container cannot hang inside itself', () => {
  const inner = new Container();
  const outer = new Container();
  outer.addChild(inner);
  // This would close a loop of parents. The call is ignored without an error, and so is the next
  // one.
  inner.addChild(outer);
  inner.addChild(inner);
  expect([inner.numChildren, outer.parent]).toEqual([0, null]);
});

test('sorting keeps equal children in order, and sorts their views too', () => {
  const box = boxOf('abcd');
  box.children.forEach((child, i) => {
    // The pairs a, c and b, d share a y, so only a stable sort gives bdac.
    child.y = [2, 1, 2, 1][i]!;
  });
  box.sortChildren((a, b) => a.y - b.y);
  expect(names(box)).toBe('bdac');
  expect(box.view.children).toEqual(box.children.map((c) => c.view));
});

test('`showAbove` leaves the object where it hangs, and ends when it leaves the stage', () => {
  const [first, second] = [boxOf('a'), boxOf('b')];
  const bubble = new Container();
  first.addChild(bubble);
  const box = new Container();
  for (const child of [first, second]) box.addChild(child);
  stage.addChild(box);
  box.showAbove(bubble);
  const layer = bubble.view.parentRenderLayer;
  // The layer comes after the two child views, so it is drawn over both.
  expect(layer && box.view.children.indexOf(layer)).toBe(2);
  expect(bubble.parent).toBe(first);
  // The order of the children is reversed, yet the layer must stay last.
  box.sortChildren((a) => (a === first ? 1 : -1));
  expect(box.view.children).toEqual([second.view, first.view, layer]);
  // The bubble leaves the stage along with its parent, which must also take it out of the layer.
  box.removeChild(first);
  expect(bubble.view.parentRenderLayer).toBeNull();
});

test('every descendant hears once that it is on the stage, in the same call', () => {
  const outer = named(new Container(), 'o');
  const inner = named(boxOf('a'), 'i');
  outer.addChild(inner);
  expect(log).toEqual([]);
  stage.addChild(outer);
  // Children hear before their parents. `splice(0)` also empties the log for the next step.
  expect(log.splice(0)).toEqual(['+a', '+i', '+o']);
  stage.addChild(outer);
  inner.visible = false;
  expect(log).toEqual([]);
  stage.removeChild(outer);
  expect(log).toEqual(['-a', '-i', '-o']);
  // Only the topmost object loses its parent; what hangs below stays together, off the stage.
  expect([outer.parent, inner.stage, inner.parent]).toEqual([null, null, outer]);
});

test('adding an object again while it enters the stage is harmless', () => {
  const popup = named(boxOf('a'), 'p');
  // This runs before p itself has heard, and p must still hear just once.
  popup.childAt(0)?.on('added', () => stage.addChild(popup));
  stage.addChild(popup);
  expect(log).toEqual(['+a', '+p']);
  expect(stage.numChildren).toBe(1);
});

test('while `added` or `removed` is emitted, a listener may remove the object, or add it back', () => {
  const gone = named(boxOf('ab'), 'p');
  gone.childAt(0)?.on('added', () => stage.removeChild(gone));
  stage.addChild(gone);
  // The removal comes when only a has heard `added`, so b and p hear neither event, and a hears
  // both.
  expect(log.splice(0)).toEqual(['+a', '-a']);
  expect(gone.childAt(1)?.stage).toBe(null);

  const back = named(boxOf('ab'), 'p');
  stage.addChild(back);
  log = [];
  back.childAt(0)?.on('removed', () => stage.addChild(back));
  stage.removeChild(back);
  // Here a hears that it left and puts p back, so b and p, which had not heard yet, hear nothing.
  expect(log).toEqual(['-a', '+a']);
  expect(back.children.map((child) => child.stage)).toEqual([stage, stage]);
});

test('`removeChildren` ends even if a listener puts a child back', () => {
  const box = boxOf('ab');
  stage.addChild(box);
  const child = box.childAt(0)!;
  // The child returns while the box is being emptied. A loop that runs until the box is empty
  // would never end.
  child.on('removed', () => box.addChild(child));
  box.removeChildren();
  expect(names(box)).toBe('a');
});

test('the size is independent of the scale; without one of its own, a group is as large as its content', () => {
  const group = new Group();
  const rect = group.addChild(new Rect(100, 40));
  rect.x = 10;
  rect.scaleX = -2;
  // The scale counts without its sign: 10 + 100 × 2 = 210.
  expect([rect.width, group.width, group.height]).toEqual([100, 210, 40]);
  group.width = 50;
  // A width of its own replaces only the measured width; the height still comes from the content.
  expect([group.width, group.height, rect.width]).toEqual([50, 40, 100]);
  group.width = undefined;
  expect(group.width).toBe(210);
});

test('anchors follow the size of the group until code sets a position or size', () => {
  const group = new Group();
  group.width = 200;
  group.height = 100;
  const middle = group.addChild(new Rect(50, 10));
  middle.anchor = { centerX: 0, bottom: 5 };
  const back = new Rect();
  back.anchor = { left: 10, right: 10, top: 0, bottom: 0 };
  const inside = new Rect(10, 10);
  const frame = new Group();
  frame.anchor = { left: 0, right: 0 };
  // The anchor is set before there is a parent, so it takes effect once the frame hangs in the
  // group and has a width.
  inside.anchor = { right: 0 };
  frame.addChild(inside);
  group.addChildAt(back, 0);
  group.addChild(frame);
  // Centred: (200 - 50) / 2 = 75. From the bottom: 100 - 10 - 5 = 85. Between two edges: 200 - 10
  // - 10 = 180.
  expect([middle.x, middle.y, back.x, back.width, back.height, inside.x]).toEqual([
    75, 85, 10, 180, 100, 190,
  ]);
  group.width = 300;
  expect([middle.x, back.width, inside.x]).toEqual([125, 280, 290]);
  middle.x = 3;
  back.width = 70;
  group.width = 400;
  group.height = 50;
  // Setting x ends only the horizontal anchor of `middle`; its y still follows: 50 - 10 - 5 = 35.
  // Likewise `back` keeps its width of 70 but takes the new height.
  expect([middle.x, middle.y, back.x, back.width, back.height]).toEqual([3, 35, 10, 70, 50]);
});

test('a group can shrink although its background fills it', () => {
  const group = new Group();
  const back = group.addChild(new Rect());
  back.anchor = { left: 0, right: 0, top: 0, bottom: 0 };
  const content = group.addChild(new Rect(80, 60));
  expect([back.width, back.height]).toEqual([80, 60]);
  content.width = 30;
  // If the stretched background counted as content, its 80 would hold the group at 80.
  expect([group.width, back.width]).toEqual([30, 30]);
});

test('rotation is in degrees and reads back as it was set', () => {
  const object = new DisplayObject();
  // 7560 is 21 full turns and must not be reduced to 0. `toBe` permits no rounding error either.
  for (const angle of [30, 7560, -24.7]) {
    object.rotation = angle;
    expect(object.rotation).toBe(angle);
  }
});

test('points convert to the stage and back through rotated, mirrored and moved parents', () => {
  const outer = stage.addChild(new Group());
  outer.x = 100;
  outer.rotation = 90;
  const inner = outer.addChild(new Group());
  inner.scaleX = -0.5;
  inner.pivotX = 10;
  inner.y = 20;
  // The pivot and scale give (30 - 10) × -0.5 = -10, and y is 40 + 20 = 60. Turned by 90 degrees,
  // that is (-60, -10), then x moves by 100.
  const there = inner.toStage(30, 40);
  expect(there.x).toBeCloseTo(100 - 60);
  expect(there.y).toBeCloseTo(-10);
  const back = inner.fromStage(there.x, there.y);
  expect(back?.x).toBeCloseTo(30);
  expect(back?.y).toBeCloseTo(40);
  // A scale of 0 flattens every point onto one line, so there is no way back.
  inner.scaleY = 0;
  expect(inner.fromStage(0, 0)).toBe(null);
});

test('adding a child does not place all the others again', () => {
  const placed = vi.spyOn(DisplayObject.prototype, 'place');
  const group = stage.addChild(new Group());
  for (let i = 0; i < 1000; i++) group.addChild(new DisplayObject());
  // Placing all children at each step would take about half a million calls; this allows five for
  // each child.
  expect(placed.mock.calls.length).toBeLessThan(5000);
  placed.mockRestore();
});
