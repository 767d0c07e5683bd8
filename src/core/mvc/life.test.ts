/*
 * Proves that callbacks tied to a component start when it comes onto the stage and stop when it
 * leaves. Each test builds its own `Stage` and moves time by hand with `clock.run`. The `mailbox`
 * is shared and its counters go on from one test to the next, so later tests count calls, while
 * the first one needs `update` at 0. Each screen is closed before its test ends, because a watcher
 * left open would hear the changes of the next test.
 */
import { expect, test, vi } from 'vitest';
import { Component, clock, Stage } from '../../engine';
import { Data, watched } from './Data';
import { everySecond, hear, later, laterOrLeaving, watch, whileSeen } from './life';

class Mailbox extends Data {
  @watched update = 0;
  @watched unread = 0;
}

const mailbox = new Mailbox();

/** Records which of its functions ran, in order. */
class Screen extends Component {
  readonly ran: string[] = [];

  protected override childrenCreated(): void {
    watch(this, mailbox, 'update', this.draw);
    hear(this, mailbox, 'update', this.change);
    everySecond(this, this.tick);
  }

  private draw(value: number): void {
    this.ran.push(`draw ${value}`);
  }
  private change(): void {
    this.ran.push('change');
  }
  private tick(): void {
    this.ran.push('tick');
  }
  note(): void {
    this.ran.push('later');
  }
  /** What has run since the last reading. */
  get news(): string[] {
    // Reading also empties the record, so each check sees only what ran since the one before.
    return this.ran.splice(0);
  }
}

test('the watchers and timers of a screen run only while it is on the stage', () => {
  const stage = new Stage();
  const [screen, other] = [new Screen(), new Screen()];
  for (const one of [screen, other]) stage.addChild(one);
  expect(screen.news).toEqual(['draw 0', 'tick']);
  mailbox.update = 1;
  clock.run(1000);
  // `other` was not read after the opening, so its record still begins with `draw 0` and `tick`.
  // The last three lines are the same for both.
  for (const one of [screen, other]) expect(one.news.slice(-3)).toEqual(['draw 1', 'change', 'tick']);

  stage.removeChild(screen);
  mailbox.update = 2;
  clock.run(1000);
  expect([screen.news, other.news]).toEqual([[], ['draw 2', 'change', 'tick']]);
  stage.addChild(screen);
  // `draw` gets the value that was set while the screen was away, but `hear` does not report that
  // change afterwards.
  expect(screen.news).toEqual(['draw 2', 'tick']);
  mailbox.update = 3;
  expect(screen.news).toEqual(['draw 3', 'change']);
  stage.removeChildren();
});

test('laterOrLeaving runs its function once: on time, or early when the screen closes', () => {
  const stage = new Stage();
  const screen = new Screen();
  const tell = () => laterOrLeaving(screen, 100, screen.note);
  const told: number[] = [];
  const after = (ms: number) => {
    clock.run(ms);
    // The screen also records its draws and ticks, which don't count here.
    told.push(screen.ran.splice(0).filter((line) => line === 'later').length);
  };
  stage.addChild(screen);
  tell();
  after(50);
  after(100);
  tell();
  stage.removeChild(screen);
  after(0);
  after(200);
  // The screen is off the stage now, so `later` returns 0 and the function runs at once.
  tell();
  after(0);
  expect(told).toEqual([0, 1, 1, 0, 1]);
});

test('whileSeen pauses while its window is covered, and catches up afterwards', () => {
  const stage = new Stage();
  const window = stage.addChild(new Component());
  const page = window.addChild(new Component());
  const ask = vi.fn();
  whileSeen(page, 3000, ask);
  const asked = (ms: number) => {
    ask.mockClear();
    clock.run(ms);
    return ask.mock.calls.length;
  };
  // The calls come at 3000, 6000 and 9000 ms. The next is due at 12,000, when the window is
  // hidden.
  expect(asked(9500)).toBe(3);
  window.visible = false;
  expect(asked(20_000)).toBe(0);
  window.visible = true;
  // Several calls were missed, but only one is made up for: `due` is then set 3000 ms ahead of the
  // present time.
  expect(asked(1500)).toBe(1);
  stage.removeChildren();
  expect(asked(20_000)).toBe(0);
});

test('watching two properties draws once at the opening, and an error in one screen does not stop another', () => {
  const report = vi.spyOn(clock, 'onError').mockImplementation(() => {});
  const stage = new Stage();
  const [broken, whole] = [new Component(), new Component()];
  let drawn = 0;
  watch(broken, mailbox, 'unread', () => {
    if (mailbox.unread) throw new Error('in a screen');
  });
  watch(whole, mailbox, ['update', 'unread'], () => {
    drawn++;
  });
  for (const one of [broken, whole]) stage.addChild(one);
  expect(drawn).toBe(1);
  mailbox.unread++;
  mailbox.update++;
  // `whole` draws at the opening, for `unread` and for `update`, which makes 3. `broken` doesn't
  // watch `update`, so it throws once.
  expect([drawn, report.mock.calls.length]).toEqual([3, 1]);
  stage.removeChildren();
  report.mockRestore();
});

test('a screen that closes itself while it draws is not drawn again', () => {
  const stage = new Stage();
  const screen = new Component();
  let drawn = 0;
  const close = () => {
    drawn++;
    stage.removeChild(screen);
  };
  watch(screen, mailbox, 'update', close);
  everySecond(screen, close);
  // `watch` calls `close` during the opening, which takes the screen off the stage again.
  // `everySecond` then finds no stage and doesn't begin.
  stage.addChild(screen);
  mailbox.update++;
  clock.run(2000);
  expect(drawn).toBe(1);
});

test('closing a screen cancels its `later` calls, even if it opens again', () => {
  const stage = new Stage();
  const screen = stage.addChild(new Screen());
  screen.news;
  later(screen, 100, screen.note);
  clock.run(100);
  expect(screen.news).toEqual(['later']);
  later(screen, 100, screen.note);
  stage.removeChild(screen);
  // Asked for off the stage, so no timeout is made. The removal has cancelled the one before.
  later(screen, 100, screen.note);
  stage.addChild(screen);
  clock.run(200);
  expect(screen.news).not.toContain('later');
  stage.removeChildren();
});
