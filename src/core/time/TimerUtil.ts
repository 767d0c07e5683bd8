import { advanceSkeletons, clock, offFrame, onFrame, Timer } from '../../engine';

interface Entry {
  fn: () => void;
  self: unknown;
}

/** Runs functions once a second: countdowns, the server's clock, tips. Screens use `everySecond` in `mvc/life.ts`. */
export class TimerUtil {
  private static list: Entry[] = [];
  private static readonly timer = new Timer(1000).on('tick', TimerUtil.tick);

  /** Adding the same function for the same receiver twice changes nothing. */
  static addFun<S = undefined>(fn: (this: S) => void, self?: S): void {
    if (!fn || TimerUtil.has(fn, self)) return;
    TimerUtil.list = [...TimerUtil.list, { fn: fn as Entry['fn'], self }];
    TimerUtil.timer.start();
  }

  static delFun<S = undefined>(fn: (this: S) => void, self?: S): void {
    TimerUtil.list = TimerUtil.list.filter((entry) => entry.fn !== fn || entry.self !== self);
    if (TimerUtil.list.length === 0) TimerUtil.timer.stop();
  }

  private static has(fn: unknown, self: unknown): boolean {
    return TimerUtil.list.some((entry) => entry.fn === fn && entry.self === self);
  }

  /**
   * A function added during a tick first runs at the next one. A function removed during a tick no longer runs. An
   * error in one countdown stops neither the others nor the server's clock.
   */
  private static tick(): void {
    for (const { fn, self } of TimerUtil.list)
      if (TimerUtil.has(fn, self)) clock.call(clock.now, fn, self, []);
  }

  /** How many skeletal animations are on the screen. Their clock runs only while there is one. */
  private static tickCount = 0;

  static addTickCount(): void {
    TimerUtil.tickCount++;
    onFrame(advanceSkeletons);
  }

  static delTickCount(): void {
    TimerUtil.tickCount = Math.max(0, TimerUtil.tickCount - 1);
    if (TimerUtil.tickCount === 0) offFrame(advanceSkeletons);
  }
}
