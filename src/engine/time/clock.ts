import { Dispatcher } from '../Dispatcher';

/**
 * Shortest time between two calls of the frame handlers, in ms. Some motions count frames, so a faster screen does
 * not call them more often.
 */
const FRAME = 1000 / 60;

/** The most time that one step counts for, in ms. After a longer pause the game goes on where it stood. */
const LONGEST_STEP = 250;

export type Callback<S, A extends unknown[]> = (this: S, ...args: A) => void;

interface Timeout {
  id: number;
  due: number;
  /** Whether it was asked for with no delay. */
  instant: boolean;
  fn: Callback<unknown, unknown[]>;
  self: unknown;
  args: unknown[];
}

interface FrameHandler {
  fn: Callback<unknown, [elapsed: number]>;
  self: unknown;
  live: boolean;
}

/**
 * The one clock of tweens, timeouts, timers, frame handlers and clips. The screen's loop steps it, or a test does.
 *
 * In a frame, tweens set their values first, then their callbacks run, then the due timeouts in due order,
 * and last the frame handlers. Every callback sees its own due time as `now`, so that chains of short delays
 * take exactly their sum, whatever the frames.
 */
export class Clock {
  /** Milliseconds since the start, or the due time of the callback that is running. */
  now = 0;

  /** Moves all tweens. Set by `tween.ts`. */
  moveTweens: ((end: number) => void) | undefined;

  /** Reports an error in a callback like any other. The rest of the frame still runs. */
  onError = (error: unknown): void => {
    queueMicrotask(() => {
      throw error;
    });
  };

  /** Time since the last frame. Set by the screen's loop; in tests no time passes between two frames. */
  sinceFrame = (): number => 0;

  private end = 0;
  private isInFrame = false;
  private ids = 0;
  /** Sorted by due time; equal ones in the order in which they were asked for. */
  private readonly timeouts: Timeout[] = [];
  private running: Timeout | undefined;
  private handlers: FrameHandler[] = [];
  /** Time for which the frame handlers have not run yet. */
  private owed = 0;
  private lastFrame = 0;

  /** Runs one frame, `ms` after the last one. It counts for 250 ms at most. */
  step(ms: number): void {
    const passed = Math.min(Math.max(ms, 0) || 0, LONGEST_STEP);
    this.isInFrame = true;
    this.end += passed;
    this.now = this.end;
    this.moveTweens?.(this.end);
    this.runTimeouts(this.end);
    this.now = this.end;
    this.runFrameHandlers(passed);
    this.isInFrame = false;
  }

  /** For tests: runs as many frames as the time takes. */
  run(ms: number): void {
    let left = ms;
    for (; left > 16; left -= 16) this.step(16);
    this.step(left);
  }

  /**
   * The time at which anything asked for now begins. Between two frames this is later than `now`. Otherwise a tween
   * that a tap starts late in a long frame would be half over in the next one.
   */
  get begin(): number {
    return this.isInFrame ? this.now : this.now + Math.min(this.sinceFrame(), LONGEST_STEP);
  }

  after<S, A extends unknown[]>(ms: number, fn: Callback<S, A>, self?: S, ...args: A): number {
    const instant = !(ms > 0);
    // A callback that asks for itself again without a delay must not hold up the frame for ever.
    const delay = instant ? (this.running?.instant ? 1 : 0) : ms;
    const due = (instant ? this.now : this.begin) + delay;
    const id = ++this.ids;
    this.enlist({ id, due, instant, fn: fn as Timeout['fn'], self, args });
    return id;
  }

  /** Puts off the running timeout until the returned function is called. `cancel` still works with its id. */
  putOff(): () => void {
    const held = { ...this.running!, due: Number.POSITIVE_INFINITY };
    this.enlist(held);
    return () => {
      const at = this.timeouts.indexOf(held);
      if (at < 0) return;
      this.timeouts.splice(at, 1);
      held.due = this.now;
      this.enlist(held);
    };
  }

  private enlist(timeout: Timeout): void {
    let at = this.timeouts.length;
    while (at > 0 && this.timeouts[at - 1]!.due > timeout.due) at--;
    this.timeouts.splice(at, 0, timeout);
  }

  cancel(id: number | null | undefined): void {
    if (!id) return;
    const at = this.timeouts.findIndex((t) => t.id === id);
    if (at >= 0) this.timeouts.splice(at, 1);
  }

  onFrame<S>(fn: Callback<S, [elapsed: number]>, self?: S): void {
    if (this.handlers.some((h) => h.fn === fn && h.self === self)) return;
    this.handlers = [...this.handlers, { fn: fn as FrameHandler['fn'], self, live: true }];
  }

  offFrame<S>(fn: Callback<S, [elapsed: number]>, self?: S): void {
    const handler = this.handlers.find((h) => h.fn === fn && h.self === self);
    if (!handler) return;
    handler.live = false;
    this.handlers = this.handlers.filter((h) => h !== handler);
  }

  /** Runs a callback with its due time as `now`. */
  call(due: number, fn: Callback<unknown, unknown[]>, self: unknown, args: readonly unknown[]): void {
    this.now = due;
    try {
      fn.apply(self, args as unknown[]);
    } catch (error) {
      this.onError(error);
    }
  }

  private runTimeouts(end: number): void {
    for (;;) {
      const next = this.timeouts[0];
      if (!next || next.due > end) break;
      this.timeouts.shift();
      this.running = next;
      this.call(next.due, next.fn, next.self, next.args);
    }
    this.running = undefined;
  }

  private runFrameHandlers(passed: number): void {
    this.owed += passed;
    // Even at 60 a second, frames do not always come on time.
    if (this.owed < FRAME - 2) return;
    this.owed = Math.min(this.owed - FRAME, FRAME);
    const elapsed = [this.end - this.lastFrame];
    this.lastFrame = this.end;
    for (const h of this.handlers) if (h.live) this.call(this.end, h.fn as Timeout['fn'], h.self, elapsed);
  }
}

export const clock = new Clock();

/** Calls the function once, `ms` from now and never at once. The id is for `cancel` and never 0. */
export function after<S, A extends unknown[]>(ms: number, fn: Callback<S, A>, self?: S, ...args: A): number {
  return clock.after(ms, fn, self, ...args);
}

/** Cancels a timeout. Harmless with nothing, 0 or the id of one that has run. */
export function cancel(id: number | null | undefined): void {
  clock.cancel(id);
}

/** Calls the function in every frame with the milliseconds since the last one. Asking twice changes nothing. */
export function onFrame<S>(fn: Callback<S, [elapsed: number]>, self?: S): void {
  clock.onFrame(fn, self);
}

export function offFrame<S>(fn: Callback<S, [elapsed: number]>, self?: S): void {
  clock.offFrame(fn, self);
}

/**
 * Emits `tick` every `delay` ms, several times a frame if the delay is short. After the last of `count` ticks it
 * emits `complete`; with a `count` of 0 it never ends.
 */
export class Timer extends Dispatcher {
  /** How often it has ticked since it was reset. */
  ticks = 0;
  private timeout = 0;

  constructor(
    public delay: number,
    public count = 0,
  ) {
    super();
  }

  get running(): boolean {
    return this.timeout !== 0;
  }

  /** Does nothing when the timer runs already. After `complete` it begins anew. */
  start(): void {
    if (this.running) return;
    if (this.count > 0 && this.ticks >= this.count) this.ticks = 0;
    this.wait();
  }

  stop(): void {
    clock.cancel(this.timeout);
    this.timeout = 0;
  }

  reset(): void {
    this.stop();
    this.ticks = 0;
  }

  private wait(): void {
    this.timeout = clock.after(Math.max(1, this.delay), this.tick, this);
  }

  private tick(): void {
    this.wait();
    this.ticks++;
    this.emit('tick');
    if (!this.running || this.count <= 0 || this.ticks < this.count) return;
    this.stop();
    this.emit('complete');
  }
}
