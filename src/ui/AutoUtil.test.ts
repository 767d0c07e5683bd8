/*
 * Checks how AutoUtil shows and hides popups and empties containers, using real engine objects and
 * a clock that the tests move by hand. The run times depend on AutoUtil's own durations, 160 ms to
 * grow in and 400 ms to fade out, and must change with them.
 */
import { expect, test } from 'vitest';
import { Container, clock, Rect, Stage } from '../engine';
import { AutoUtil } from './AutoUtil';

function popup(): Container {
  const made = new Container();
  for (let i = 0; i < 3; i++) made.addChild(new Rect(640, 1136));
  return made;
}

test('a popup grows into place, and moves later children into its content only when asked', () => {
  const tip = popup();
  const [backdrop, first] = tip.children;
  AutoUtil.showTip(tip);
  clock.run(200);
  // The backdrop and the new group that now holds the other two rectangles.
  expect(tip.children).toHaveLength(2);
  expect(tip.childAt(0)).toBe(backdrop);
  const content = first?.parent;
  expect([content?.x, content?.y, content?.scaleX, content?.alpha]).toEqual([0, 0, 1, 1]);

  const late = tip.addChild(new Rect(10, 10));
  AutoUtil.showTip(tip);
  expect(late.parent).toBe(tip);
  AutoUtil.showTip(tip, true);
  expect(late.parent).toBe(content);
});

test('a popup that is shown again while it fades out stays', () => {
  const stage = new Stage();
  const tip = stage.addChild(popup());
  AutoUtil.desTip(tip);
  clock.run(300);
  // At 300 of 400 ms the popup is still there, but touches already pass through it to the stage.
  expect(stage.objectAt(5, 5)).toBe(stage);
  AutoUtil.showTip(tip);
  clock.run(1000);
  // Had showTip not stopped the fade, its last 100 ms would have removed the popup by now.
  expect(tip.parent).toBe(stage);
  expect(tip.alpha).toBe(1);
  expect(stage.objectAt(5, 5)).not.toBe(stage);

  AutoUtil.desTip(tip);
  clock.run(410);
  expect(tip.parent).toBeNull();
});

test('emptying a container destroys its clips at any depth', () => {
  const gone: string[] = [];
  class Clip extends Container {
    destroy() {
      gone.push(this.name);
    }
  }
  const inner = new Container();
  inner.addChild(Object.assign(new Clip(), { name: 'inside' }));
  const outer = new Container();
  outer.addChild(inner);
  outer.addChild(Object.assign(new Clip(), { name: 'top' }));
  AutoUtil.removeAll(outer);
  // The plain inner container has no destroy, so its children are cleared one by one, before the
  // clip that was added after it.
  expect(gone).toEqual(['inside', 'top']);
  expect([outer.numChildren, inner.numChildren]).toEqual([0, 0]);
});
