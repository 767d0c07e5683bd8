/*
 * Drives a scroller through its position, through fingers on the stage and through `scrollToEnd`,
 * then compares scroll positions, taps and events. The tests move the shared `clock` by hand, so
 * throws, tweens and bounces run just as long as a test says. `fling` and `drag` send the same
 * kind of touches and differ in the time that passes between them, which decides whether the
 * content is thrown on release.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { clock, Group, Rect, Stage, tween } from '../index';
import { Button } from './Button';
import { Collection } from './Collection';
import { Component } from './Component';
import { List } from './List';
import { Scroller, scrollToEnd } from './Scroller';

let stage: Stage;
let taps: string[];

beforeEach(() => {
  stage = new Stage();
  taps = [];
  stage.on('tap', (event) => taps.push(event.target.name));
});

function content(width: number, height: number, name = 'content'): Group {
  const group = new Group();
  group.name = name;
  group.width = width;
  group.height = height;
  return group;
}

function scrollerOf(viewport: Group, width = 100, height = 100): Scroller {
  const scroller = new Scroller();
  scroller.width = width;
  scroller.height = height;
  scroller.viewport = viewport;
  return scroller;
}

type Place = [x: number, y: number];

/** Moves a finger on every 20 ms, and lifts it while it is still moving. */
function fling(from: Place, ...way: Place[]): void {
  stage.touchBegin(1, ...from);
  for (const point of way) {
    clock.step(20);
    stage.touchMove(1, ...point);
  }
  // No time passes after the last move, so the finger still has its speed when it lifts.
  stage.touchEnd(1, ...(way[way.length - 1] ?? from));
}

/** Like `fling`, but the finger rests before it is lifted. */
function drag(from: Place, ...way: Place[]): void {
  stage.touchBegin(1, ...from);
  for (const point of way) stage.touchMove(1, ...point);
  // The long rest takes the speed away, so nothing is thrown and the position after a drag is
  // exact. Without any `way`, this is a plain press and release at `from`.
  clock.step(200);
  stage.touchEnd(1, ...(way[way.length - 1] ?? from));
}

describe('the position of a scroller', () => {
  it('stays within the content, and can be set before there is any', () => {
    const scroller = scrollerOf(content(0, 0));
    // There is nothing to scroll yet, but the wish for 300 is kept: once the content is 350 wide,
    // it is cut to 350 - 100 = 250.
    scroller.scrollH = 300;
    scroller.viewport!.width = 350;
    scroller.viewport!.height = 80;
    expect([scroller.scrollH, scroller.scrollV]).toEqual([250, 0]);
    scroller.scrollH = -5;
    expect(scroller.scrollH).toBe(0);
  });

  it('can be set to the end of a list that was filled in the same call', () => {
    const list = new List<number>();
    list.cellClass = class extends Component {
      itemIndex = 0;
      set data(_: unknown) {
        this.height = 30;
      }
    };
    list.layout = { type: 'vertical' };
    const scroller = stage.addChild(scrollerOf(list));
    list.collection = new Collection([1, 2, 3, 4, 5]);
    scroller.scrollV = 999;
    expect(scroller.scrollV).toBe(50);
  });

  it('counts in points of a scaled content', () => {
    const group = content(100, 400);
    // At half size, the view of 100 holds 200 points of content, so the scroll ends at 400 - 200 =
    // 200.
    group.scaleX = group.scaleY = 0.5;
    const scroller = stage.addChild(scrollerOf(group));
    scroller.scrollV = 1000;
    expect(scroller.scrollV).toBe(200);
    expect(group.toStage(0, 200)).toEqual({ x: 0, y: 0 });
    // The first move only starts the scroll; the second, 20 on the stage, counts as 40 points of
    // content: 200 - 40 = 160.
    drag([50, 50], [50, 70], [50, 90]);
    expect(scroller.scrollV).toBe(160);
  });

  it('is reported only when it has changed, and listeners may change it', () => {
    const scroller = scrollerOf(content(100, 400));
    const heard: number[] = [];
    scroller.on('scroll', () => {
      heard.push(scroller.scrollV);
      if (scroller.scrollV > 100) scroller.scrollV = 100;
    });
    // The 0 and the second 50 change nothing and stay silent. 200 is heard first, then the 100
    // that the listener sets; -1 is cut to 0.
    for (const at of [0, 50, 50, 200, -1]) scroller.scrollV = at;
    expect(heard).toEqual([50, 200, 100, 0]);
  });

  it('ends on a whole step when an arrow is tapped again during the movement', () => {
    const scroller = stage.addChild(scrollerOf(content(1000, 100)));
    // Rounding up treats a movement under way as finished: from anywhere between 0 and 111, the
    // next target is (1 + 1) * 111 = 222.
    const arrow = () => tween(scroller).to({ scrollH: (Math.ceil(scroller.scrollH / 111) + 1) * 111 }, 240);
    arrow();
    clock.run(100);
    arrow();
    clock.run(300);
    expect(scroller.scrollH).toBe(222);
  });
});

describe('a finger on a scroller', () => {
  it('scrolls without a tap once it has moved, and taps if it has not', () => {
    const group = content(100, 400);
    const button = group.addChild(new Button());
    button.name = 'button';
    button.width = button.height = 100;
    const released: string[] = [];
    button.on('endOutside', () => released.push('outside'));
    button.on('end', () => released.push('end'));
    const scroller = stage.addChild(scrollerOf(group));

    drag([50, 90], [50, 86]);
    expect([taps, released, scroller.scrollV]).toEqual([['button'], ['end'], 0]);
    // Once the scroll has started, the button gets `endOutside` instead of `end`. The move to 70
    // starts it, and only the 30 points from 70 to 40 count.
    drag([50, 90], [50, 70], [50, 40]);
    expect([taps, released, scroller.scrollV]).toEqual([['button'], ['end', 'outside'], 30]);
  });

  it('moves the inner or the outer scroller, depending on its first direction, and never content that fits', () => {
    const rows = content(100, 400);
    const strip = rows.addChild(scrollerOf(content(300, 40), 100, 40));
    const short = rows.addChild(scrollerOf(content(60, 40), 100, 40));
    short.y = 50;
    const outer = stage.addChild(scrollerOf(rows));
    outer.canH = strip.canV = short.canV = false;
    const positions = () => [strip.scrollH, short.scrollH, outer.scrollV];

    // The first direction decides for the whole touch: `strip` moves by 60 - 40 = 20, and the
    // later 22 points upwards leave `outer` alone.
    drag([80, 20], [60, 22], [40, 0]);
    expect(positions()).toEqual([20, 0, 0]);
    drag([50, 70], [30, 72], [10, 60]);
    expect(positions()).toEqual([20, 0, 0]);
    drag([80, 30], [78, 10], [20, 5]);
    expect(positions()).toEqual([20, 0, 5]);
    // The one tap comes from the drag on `short`: its content of 60 fits into 100, so nothing
    // scrolled.
    expect(taps).toEqual(['content']);
  });

  it('throws the content, and stops it again without a tap', () => {
    const scroller = stage.addChild(scrollerOf(content(100, 5000)));
    fling([50, 90], [50, 70], [50, 50], [50, 30]);
    clock.run(100);
    const thrown = scroller.scrollV;
    expect(thrown).toBeGreaterThan(60);
    drag([50, 50]);
    clock.run(500);
    expect(scroller.scrollV).toBe(thrown);
    expect(taps).toEqual([]);

    fling([50, 90], [50, 70], [50, 50], [50, 30]);
    scroller.scrollV = 10;
    clock.run(500);
    expect(scroller.scrollV).toBe(10);
  });

  it('takes the content over from a tween', () => {
    const scroller = stage.addChild(scrollerOf(content(100, 5000)));
    tween(scroller).to({ scrollV: 3000 }, 1000);
    clock.run(100);
    drag([50, 90], [50, 70], [50, 40]);
    const left = scroller.scrollV;
    // Runs past the planned end of the tween, so a tween that still wrote the position would show.
    clock.run(1000);
    expect(scroller.scrollV).toBe(left);
  });

  it('pulls the content beyond its end only with `bounce`', () => {
    for (const bounce of [false, true]) {
      // Lies on top of the scroller from the pass before, and so gets the touches.
      const scroller = stage.addChild(scrollerOf(content(100, 400)));
      scroller.bounce = bounce;
      stage.touchBegin(1, 50, 10);
      stage.touchMove(1, 50, 30);
      stage.touchMove(1, 50, 70);
      expect(scroller.scrollV < 0).toBe(bounce);
      stage.touchEnd(1, 50, 70);
      clock.run(1000);
      expect(scroller.scrollV).toBe(0);
    }
  });

  it('only reaches what is in view', () => {
    const group = content(100, 400);
    const low = group.addChild(new Rect(50, 50));
    low.y = 120;
    const scroller = stage.addChild(scrollerOf(group));
    expect(stage.objectAt(10, 130)).toBe(stage);
    scroller.scrollV = 100;
    expect(stage.objectAt(10, 30)).toBe(low);
  });
});

describe('scrolling to the end', () => {
  class Line extends Component {
    itemIndex = 0;
    set data({ high }: { high: number }) {
      this.width = 100;
      this.height = high;
    }
  }

  it.each([0, 200])('shows the last of 400 rows whose sizes are not known yet, in %i ms', (ms) => {
    const list = new List<{ high: number }>();
    list.layout = { type: 'vertical' };
    list.cellClass = Line;
    // Judged by the first 60 rows, the list would end at 400 * 30 = 12,000, but the rows add up to
    // 42,580. The last one, 100 high, therefore starts at 42,480, and the scroll ends at 42,280.
    const rows = Array.from({ length: 400 }, (_, i) => ({ high: i < 60 ? 30 : 40 + (i % 9) * 20 }));
    list.collection = new Collection(rows);
    const scroller = stage.addChild(scrollerOf(list, 100, 300));
    scrollToEnd(scroller, ms);
    clock.run(ms + 50);
    const whole = rows.reduce((sum, { high }) => sum + high, 0);
    expect([list.cellAt(399)?.y, scroller.scrollV]).toEqual([whole - rows[399]!.high, whole - 300]);
  });
});
