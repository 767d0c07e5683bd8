import { Dispatcher } from '../Dispatcher';

/** Frame handlers run at most this often, also on faster screens: some motions count frames. */
const FRAME = 1000 / 60;

/** After a pause the game goes on where it stood; no more than this is made up. */
const LONGEST_STEP = 250;

export type Callback<S, A extends unknown[]> = (this: S, ...args: A) => void;

interface Timeout {
  id: number;
  due: number;
  /** Was asked for with no delay. */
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
 * The one clock of tweens, timeouts, timers, frame handlers and clips. The screen's loop steps it, or a test.
 *
 * In a frame, tweens get their values first, then their callbacks run, then the due timeouts in due order,
 * and last the frame handlers. Every callback sees its own due time as `now`, so that chains of short delays
 * take exactly their sum, whatever the frames.
 */
export class Clock {
  /** Milliseconds since the start, or the due time of the callback that is running. */
  now = 0;

  /** Set by the tweens. */
  moveTweens: ((end: number) => void) | undefined;

  /** An error in a callback does not take the rest of the frame with it; it is reported like any other. */
  onError = (error: unknown): void => {
    queueMicrotask(() => {
      throw error;
    });
  };

  /** How long ago the last frame was. The screen's loop knows; for a test there is nothing between two. */
  sinceFrame = (): number => 0;

  private end = 0;
  private isInFrame = false;
  private ids = 0;
  /** In due order, equal ones in the order in which they were asked for. */
  private readonly timeouts: Timeout[] = [];
  private running: Timeout | undefined;
  private handlers: FrameHandler[] = [];
  /** Time that the frame handlers have not been called for yet. */
  private owed = 0;
  private lastFrame = 0;

  /** One frame that comes `ms` after the last one, and counts for 250 ms at most. */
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

  /** For tests: as many frames as the time takes. */
  run(ms: number): void {
    let left = ms;
    for (; left > 16; left -= 16) this.step(16);
    this.step(left);
  }

  /**
   * When something begins that is asked for now. Between two frames that is not the time of the last one: what a tap or
   * an answer starts late in a long frame would else be half over in the next.
   */
  get begin(): number {
    return this.isInFrame ? this.now : this.now + Math.min(this.sinceFrame(), LONGEST_STEP);
  }

  after<S, A extends unknown[]>(ms: number, fn: Callback<S, A>, self?: S, ...args: A): number {
    const instant = !(ms > 0);
    // One that asks for itself again without a delay must not hold the frame up for ever.
    const delay = instant ? (this.running?.instant ? 1 : 0) : ms;
    const due = (instant ? this.now : this.begin) + delay;
    const id = ++this.ids;
    this.enlist({ id, due, instant, fn: fn as Timeout['fn'], self, args });
    return id;
  }

  /** Puts off the timeout that is running until the function is called. By its id it can still be cancelled. */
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
    // The frames of a screen with 60 a second do not always come on time.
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

/** Harmless with nothing, 0 or the id of one that has run. */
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
 * Tells `tick` every `delay` ms, several times a frame when the delay is short, and `complete` after the
 * last of `count` ticks (0: it never ends).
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

  /** Nothing changes when it runs already. One that was complete begins anew. */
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
