/*
 * Checks which object a touch hits and in what order listeners hear of it. Some tests ask the
 * stage directly for the object at a point. The others send touches under a finger's number and
 * compare the log that the listeners fill; `splice(0)` reads the log and empties it for the next
 * step. Stage and log are new for each test, and time passes only when a test runs the clock.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { clock } from '../time/clock';
import { Container } from './Container';
import type { DisplayObject } from './DisplayObject';
import { Group } from './Group';
import { Rect } from './Rect';
import { Shape } from './Shape';
import { Stage, TAPPED } from './Stage';
import { closest, type TouchInput, type TouchType } from './TouchInput';

const TYPES: readonly TouchType[] = ['begin', 'move', 'end', 'endOutside', 'tap'];

let stage: Stage;
let log: string[];

beforeEach(() => {
  stage = new Stage();
  // A point that hits nothing else yields the stage, so a miss reads as 'stage'.
  stage.name = 'stage';
  log = [];
});

/**
 * Objects put later lie above earlier ones in the same parent. The default for `into` is worked
 * out at each call, so it is the stage of the running test.
 */
function put<T extends DisplayObject>(object: T, name: string, x = 0, y = 0, into: Container = stage): T {
  object.name = name;
  object.x = x;
  object.y = y;
  return into.addChild(object);
}

function sized(group: Group, width: number, height: number): Group {
  group.width = width;
  group.height = height;
  return group;
}

const at = (x: number, y: number) => stage.objectAt(x, y).name;

/** Logs each touch whose target is the object itself. */
function follow(object: DisplayObject): void {
  for (const type of TYPES) {
    // Touches also reach the parents of their target. Without this check, a followed group would
    // log those of its children too.
    object.on(type, (e) => e.target === object && log.push(`${object.name} ${type}`));
  }
}

test.each([
  // touchEnabled, touchChildren, touchThrough; then what is hit on the child and on the empty area
  [true, true, false, 'child', 'group'],
  [true, true, true, 'child', 'below'],
  [true, false, false, 'group', 'group'],
  [true, false, true, 'group', 'below'],
  [false, true, false, 'child', 'below'],
  [false, false, false, 'below', 'below'],
])('a group with touchEnabled %s, touchChildren %s, touchThrough %s', (own, children, through, on, off) => {
  // Fills the whole stage, so that a touch which the group lets through reads as 'below'.
  put(new Rect(640, 1136), 'below');
  const group = put(sized(new Group(), 200, 200), 'group');
  put(new Rect(50, 50), 'child', 0, 0, group);
  group.touchEnabled = own;
  group.touchChildren = children;
  group.touchThrough = through;
  // The first point lies on the child, which is 50 wide and high; the second lies only in the area
  // of the group.
  expect([at(10, 10), at(150, 150)]).toEqual([on, off]);
});

test('a touch hits children outside their group and transparent ones, but no invisible ones', () => {
  const group = put(sized(new Group(), 100, 100), 'group');
  const far = put(new Rect(20, 20), 'far', 300, 300, group);
  expect(at(310, 310)).toBe('far');
  far.alpha = 0;
  expect(at(310, 310)).toBe('far');
  // It lies exactly on top of `far` but takes no touches, so the touch goes on to what is beneath.
  const price = put(new Rect(20, 20), 'price', 300, 300, group);
  price.touchEnabled = false;
  expect(at(310, 310)).toBe('far');
  far.visible = false;
  expect(at(310, 310)).toBe('stage');
  // When the group takes touches for its children, a child without `touchEnabled` counts as well.
  group.touchChildren = false;
  // `far` is still hidden, so it is `price` that makes the group hit here, far outside the group's
  // own area.
  expect(at(310, 310)).toBe('group');
  // An effect takes no touches, nor do its children: its area does not count.
  const effect = put(sized(new Group(), 600, 600), 'effect', 0, 0, group);
  put(new Rect(600, 600), 'sparks', 0, 0, effect);
  expect(at(500, 500)).toBe('group');
  // Both flags are needed to take the effect out. Then the point at 500 falls through to the
  // stage, while the one at 310 still finds `price` below the effect.
  effect.touchEnabled = effect.touchChildren = false;
  expect([at(500, 500), at(310, 310)]).toEqual(['stage', 'group']);
  put(new Container(), 'plain').width = 640;
  expect(at(500, 500)).toBe('stage');
});

test('touches follow mirroring, rotation and pivot, and hit nothing at scale 0', () => {
  const rect = put(new Rect(100, 50), 'rect', 200, 200);
  // Mirrored about its left edge, the rectangle covers x from 100 to 200 instead of 200 to 300.
  rect.scaleX = -1;
  expect([at(150, 210), at(250, 210)]).toEqual(['rect', 'stage']);
  rect.scaleX = 1;
  // A quarter turn makes it cover x from 150 to 200 and y from 200 to 300. The point (180, 290) is
  // then (90, 20) inside it.
  rect.rotation = 90;
  expect([at(180, 290), at(250, 210)]).toEqual(['rect', 'stage']);
  // The pivot moves the rectangle up by 100 on the stage, because its own x axis now points down.
  rect.pivotX = 100;
  expect([at(180, 290), at(180, 110)]).toEqual(['stage', 'rect']);
  // The rectangle shrinks to a line from (200, 100) to (200, 200). The point tested lies on that
  // line and still must not hit.
  rect.scaleY = 0;
  expect(at(200, 150)).toBe('stage');
});

test('masked objects are hit only where they show', () => {
  const group = put(sized(new Group(), 100, 100), 'group', 50, 50);
  // Masked by itself, the group shows only its own rectangle, 50 to 150 on the stage. The row
  // reaches to 350, but is hit only up to there.
  group.mask = group;
  put(new Rect(300, 20), 'row', 0, 0, group);
  expect([at(60, 60), at(200, 60)]).toEqual(['row', 'stage']);

  const bar = put(new Rect(100, 20), 'bar', 0, 300);
  const half = put(new Rect(50, 20), 'half', 0, 300);
  // Neither transparency nor refusing touches keeps an object from masking: its rectangle alone
  // decides.
  half.alpha = 0;
  half.touchEnabled = false;
  bar.mask = half;
  expect([at(10, 310), at(60, 310)]).toEqual(['bar', 'stage']);
  half.width = 0;
  expect(at(10, 310)).toBe('stage');
  bar.mask = null;
  expect(at(60, 310)).toBe('bar');
});

test('shapes are hit wherever something is drawn, however transparent', () => {
  const shape = put(new Shape(), 'shape', 100, 100);
  // The rectangle ends at 150 on the stage and the circle begins at 175, so 160 hits neither. The
  // last point is in the square around the circle, but about 32 from its centre, with a radius of
  // 25.
  shape.rect(0, 0, 50, 50, 0, 0).circle(100, 25, 25, 0xff0000);
  expect([at(110, 110), at(160, 125), at(200, 125), at(178, 102)]).toEqual([
    'shape',
    'stage',
    'shape',
    'stage',
  ]);
  // The sector is a quarter to the right and down. The point (140, 140) is about 57 from its
  // centre, beyond the radius of 50, and the last two lie in other quarters.
  shape.clear().sector(0, 0, 50, 0, 90, 0);
  expect([at(110, 110), at(140, 140), at(90, 110), at(110, 90)]).toEqual([
    'shape',
    'stage',
    'stage',
    'stage',
  ]);
});

test('a tap begins and ends on one object, however long it took and far it went', () => {
  const a = put(new Rect(100, 100), 'a');
  const b = put(new Rect(100, 100), 'b', 100);
  follow(a);
  follow(b);
  stage.touchBegin(1, 10, 10);
  // Moves go to whatever is under the finger, so `b` hears this one although the touch began on
  // `a`.
  stage.touchMove(1, 150, 10);
  stage.touchMove(1, 90, 90);
  clock.run(2000);
  stage.touchEnd(1, 90, 90);
  expect(log.splice(0)).toEqual(['a begin', 'b move', 'a move', 'a end', 'a tap']);
  stage.touchBegin(1, 10, 10);
  stage.touchEnd(1, 150, 10);
  expect(log).toEqual(['a begin', 'b end', 'a endOutside']);
});

test('a trembling finger does not move, a slow one does', () => {
  const a = put(new Rect(100, 100), 'a');
  follow(a);
  stage.touchBegin(1, 10, 10);
  for (const x of [10.4, 9.8, 10.6]) stage.touchMove(1, x, 10);
  expect(log.splice(0)).toEqual(['a begin']);
  // Each step is only half a point, so distance has to count from the last place reported, not
  // from the last step. From 10, that gives moves at 11 and 12.
  for (const x of [10.5, 11, 11.5, 12]) stage.touchMove(1, x, 10);
  expect(log).toEqual(['a move', 'a move']);
});

test('a cancelled touch ends on the object that it began on, without a tap; other fingers go on', () => {
  const a = put(new Rect(100, 100), 'a');
  const b = put(new Rect(100, 100), 'b', 100);
  follow(a);
  follow(b);
  stage.touchBegin(1, 10, 10);
  stage.touchBegin(2, 110, 10);
  // The finger is over `b` when it is cancelled, yet `end` goes to `a`, and neither `endOutside`
  // nor `tap` follows.
  stage.touchMove(1, 150, 10);
  stage.touchCancel(1);
  expect(log.splice(0)).toEqual(['a begin', 'b begin', 'b move', 'a end']);
  stage.touchCancelAll();
  // The finger has already been ended by the cancelling, so this late end must log nothing.
  stage.touchEnd(2, 110, 10);
  expect(log).toEqual(['b end']);
});

test('an object that takes a finger over gets its further moves, and nothing is tapped', () => {
  const owner = put(
    Object.assign(sized(new Group(), 200, 200), {
      touchMoved: (x: number) => log.push(`moved ${x}`),
      touchEnded: (x: number) => log.push(`ended ${x}`),
    }),
    'owner',
  );
  const cell = put(new Rect(200, 100), 'cell', 0, 0, owner);
  follow(owner);
  follow(cell);
  stage.touchBegin(1, 10, 10);
  // Taking over a finger that the owner already has is refused. The cell hears `endOutside` before
  // the owner gets its first move.
  expect([stage.takeTouch(1, owner), stage.takeTouch(1, owner)]).toEqual([true, false]);
  stage.touchMove(1, 30, 10);
  stage.touchEnd(1, 40, 10);
  expect(log).toEqual(['cell begin', 'cell endOutside', 'moved 30', 'ended 40', 'owner end']);
});

test('the way of a touch through the tree is fixed before the first listener runs', () => {
  const panel = put(sized(new Group(), 300, 300), 'panel');
  const cell = put(sized(new Group(), 100, 100), 'cell', 0, 0, panel);
  const part = put(new Rect(50, 50), 'part', 0, 0, cell);
  const tell = (e: TouchInput) =>
    log.push(`${e.currentTarget.name} ${e.target.name} ${!!e.target.parent} ${e.stageX}`);
  // The target is gone from the tree before the tap. The log shows false for its parent, yet cell,
  // panel and stage all hear the tap.
  part.on('end', () => cell.removeChild(part));
  cell.on('tap', tell).on('tap', () => panel.removeChild(cell));
  panel.on('tap', tell);
  stage.on('tap', tell);
  stage.touchBegin(1, 10, 10);
  stage.touchEnd(1, 12, 10);
  expect(log).toEqual(['cell part false 12', 'panel part false 12', 'stage part false 12']);
});

test('outer objects hear first in the capture phase; listeners have priorities and may stop the touch', () => {
  const panel = put(sized(new Group(), 300, 300), 'panel');
  const tab = put(new Rect(100, 100), 'tab', 0, 0, panel);
  const tap = () => {
    stage.touchBegin(1, 10, 10);
    stage.touchEnd(1, 10, 10);
    return log.splice(0).join(' ');
  };
  const refuse = (e: TouchInput) => e.stop();
  tab.on('tap', () => log.push('tab'));
  panel.on('tap', () => log.push('late'));
  panel.on('tap', () => log.push('early'), undefined, { priority: 1 });
  panel.on('tap', () => log.push('capture'), undefined, { capture: true });
  stage.on('tap', () => log.push('stage'));
  expect(tap()).toBe('capture tab early late stage');
  // Although it runs first, the other capture listener of the panel still hears the touch.
  // Stopping holds back later objects and phases, not the remaining listeners of the same object
  // and phase.
  panel.on('tap', refuse, undefined, { capture: true, priority: 1 });
  expect(tap()).toBe('capture');
  // Without `capture` here, the listener would not be found, since the phase is part of what
  // identifies it.
  panel.off('tap', refuse, undefined, { capture: true });
  tab.on('tap', refuse);
  expect(tap()).toBe('capture tab');
});

test('a listener is known by its function, receiver and phase, and runs with its receiver', () => {
  class Counter {
    count = 0;
    add() {
      this.count++;
    }
  }
  const [one, two] = [new Counter(), new Counter()];
  const rect = put(new Rect(100, 100), 'rect');
  // The second round adds nothing new. Both receivers share one function but count as two
  // listeners.
  for (let i = 0; i < 2; i++) rect.on('begin', one.add, one).on('begin', two.add, two);
  rect.on('begin', two.add, two, { capture: true });
  stage.touchBegin(1, 10, 10);
  expect([one.count, two.count]).toEqual([1, 2]);
  // Removes only the listener outside the capture phase, so `two` still counts one for the next
  // touch.
  rect.off('begin', two.add, two);
  stage.touchBegin(2, 10, 10);
  expect([one.count, two.count]).toEqual([2, 3]);
});

test('a button flips after `end` and before `tap`', () => {
  // The method under this key runs between the two events, so listeners of `tap` find the button
  // already flipped.
  const toggle = put(Object.assign(new Rect(100, 100), { [TAPPED]: () => log.push('flips') }), 'toggle');
  follow(toggle);
  stage.touchBegin(1, 10, 10);
  stage.touchEnd(1, 10, 10);
  expect(log).toEqual(['toggle begin', 'toggle end', 'flips', 'toggle tap']);
});

test('`closest` finds the cell of a part, and `localX` and `localY` count inside the part', () => {
  class Cell extends Group {}
  const list = put(sized(new Group(), 600, 600), 'list', 20, 100);
  list.scaleX = list.scaleY = 0.5;
  const cell = put(sized(new Cell(), 100, 100), 'cell', 100, 0, list);
  const part = put(new Rect(50, 50), 'part', 10, 0, cell);
  expect([closest(part, Cell), closest(list, Cell), closest(null, Cell)]).toEqual([cell, null, null]);
  let local: number[] = [];
  part.on('begin', (e) => {
    local = [e.localX, e.localY];
  });
  // At scale 0.5, the cell begins 50 and the part another 5 to the right of the list at 20. The
  // touch is 10 and 5 inside the part on the stage, thus 20 and 10 in its own measure.
  stage.touchBegin(1, 20 + 55 + 10, 100 + 5);
  expect(local).toEqual([20, 10]);
});

describe('a double tap', () => {
  const finger = (x: number, y: number) => {
    stage.touchBegin(1, x, y);
    stage.touchEnd(1, x, y);
  };
  // The clock runs first and the frame is drawn after it, so what was added before the call is
  // first seen at the end of that time.
  const frame = (ms = 16) => {
    clock.run(ms);
    stage.drawn();
  };
  const button = (name: string) => {
    const made = put(new Rect(100, 100), name);
    made.on('tap', () => log.push(name));
    return made;
  };

  beforeEach(() => {
    // Hears every tap here, as nothing stops them. A button's name before 'stage' means a hit;
    // 'stage' alone means that no button was tapped.
    stage.on('tap', () => log.push('stage'));
    frame();
  });

  test('hits neither an object that takes the place of the button, nor one that lay below it', () => {
    const below = button('below');
    const [first, next] = [button('first'), button('next')];
    next.visible = false;
    frame(300);
    first.on('tap', () => {
      first.visible = false;
      next.visible = true;
    });
    next.on('tap', () => stage.removeChild(next));
    finger(50, 50);
    finger(50, 50); // before the next frame
    frame(100);
    finger(60, 50);
    // The taps so far come 0, 0, 100 and 240 milliseconds after the first change, and `next` gets
    // none of them. After 340 it is hit.
    frame(140);
    finger(50, 50);
    expect(log).toEqual(['first', 'stage', 'stage', 'stage', 'stage']);
    frame(100);
    finger(50, 50);
    // `next` has removed itself, which uncovers `below`. A tap 100 milliseconds later must not
    // reach it, but one after 400 does.
    frame(100);
    finger(50, 50);
    frame(300);
    finger(50, 50);
    expect(log.slice(5)).toEqual(['next', 'stage', 'stage', 'below', 'stage']);
    expect(below.stage).toBe(stage);
  });

  test('does not hit an object that has just appeared; one that was only moved within a frame is not new', () => {
    const old = button('old');
    frame(300);
    // Removed and added again with no frame between, so the player has seen it all along and the
    // tap counts at once.
    stage.removeChild(old);
    stage.addChild(old);
    finger(50, 50);
    frame();
    const popup = put(new Group(), 'popup', 300, 300);
    put(new Rect(50, 50), 'inside', 0, 0, popup).on('tap', () => log.push('inside'));
    // These 200 milliseconds do not help the popup, which is drawn only at their end. The next tap
    // misses it, and the one 100 later hits.
    frame(200);
    finger(310, 310);
    frame(100);
    finger(310, 310);
    expect(log).toEqual(['old', 'stage', 'stage', 'inside', 'stage']);
  });
});
