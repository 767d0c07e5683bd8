import { type Callback, clock } from './clock';
import { type Ease, ease } from './ease';

type Step =
  | { kind: 'to'; ms: number; keys: string[]; ends: number[]; starts?: number[]; curve: Ease }
  | { kind: 'set'; values: object }
  | { kind: 'call'; fn: Callback<unknown, unknown[]>; self: unknown; args: unknown[] };

const NOTHING: never[] = [];

/**
 * A chain of steps for one object. It starts by itself and goes on whether or not the object can be seen. Other
 * tweens of the object go on: where two write one property, the later one wins.
 */
export class Tween<T extends object = object> {
  /** Whether the tween was stopped or is at its end. */
  over = false;
  /** When its next callback is due, if there is one in this frame. */
  due: number | undefined;
  readonly began = clock.begin;

  private readonly steps: Step[] = [];
  private index = 0;
  /** When the current step began; `passFrom`: when the current pass through all steps began. */
  private from = this.began;
  private passFrom = this.began;
  /** The time that the object's values belong to. */
  private reached = this.began;
  private looping = false;
  private paused = false;
  /** Whether its values have changed since `onStep` was last called. */
  moved = false;
  private stepFn: Callback<unknown, []> | undefined;
  private stepSelf: unknown;

  constructor(readonly target: T) {}

  /** Moves numbers to their ends. With a duration of 0 or less they jump there. */
  to<K extends keyof T>(ends: { [P in K]: number }, ms: number, curve: Ease = ease.linear): this {
    const keys = Object.keys(ends);
    this.steps.push({ kind: 'to', ms, keys, ends: keys.map((k) => ends[k as K]), curve });
    return this;
  }

  wait(ms: number): this {
    this.steps.push({ kind: 'to', ms, keys: NOTHING, ends: NOTHING, curve: ease.linear });
    return this;
  }

  set<K extends keyof T>(values: Pick<T, K>): this {
    this.steps.push({ kind: 'set', values });
    return this;
  }

  call<S, A extends unknown[]>(fn: Callback<S, A>, self?: S, ...args: A): this {
    this.steps.push({ kind: 'call', fn: fn as Callback<unknown, unknown[]>, self, args });
    return this;
  }

  /** Repeats all steps without end. Each starts from the values that it had the first time. */
  loop(): this {
    this.looping = true;
    return this;
  }

  /** Calls the function in every frame in which the tween has moved the object. */
  onStep<S>(fn: Callback<S, []>, self?: S): this {
    this.stepFn = fn as Callback<unknown, []>;
    this.stepSelf = self;
    return this;
  }

  /** Ends the tween. The values stay as they are, and callbacks still to come do not run. */
  stop(): void {
    this.over = true;
    this.moved = false;
  }

  pause(): void {
    this.paused = true;
  }

  /** Goes on exactly where it stood. */
  resume(): void {
    if (!this.paused) return;
    this.paused = false;
    this.from += clock.now - this.reached;
    this.reached = clock.now;
  }

  /** Gives the object its values for time `end`, or for the next callback if that is due earlier. */
  advance(end: number): void {
    this.due = undefined;
    while (!this.over && !this.paused) {
      const step = this.steps[this.index];
      if (step?.kind === 'call') {
        this.reached = this.from;
        this.due = this.from;
        return;
      }
      if (!step) this.passEnds();
      else if (step.kind === 'set') this.write(step.values);
      else if (!this.moveTo(step, end)) break;
      if (step) this.index++;
    }
    if (this.moved && this.stepFn) this.due = end;
  }

  /** Runs the callback that was due. Returns whether the next steps may begin now. */
  runDue(): boolean {
    const due = this.due ?? clock.now;
    this.due = undefined;
    if (this.moved && this.stepFn) clock.call(due, this.stepFn, this.stepSelf, NOTHING);
    this.moved = false;
    const step = this.steps[this.index];
    if (this.over || this.paused || step?.kind !== 'call') return false;
    this.index++;
    clock.call(due, step.fn, step.self, step.args);
    return true;
  }

  private passEnds(): void {
    // A loop that takes no time would never leave this frame.
    if (!this.looping || this.from === this.passFrom) this.over = true;
    this.passFrom = this.from;
    this.index = 0;
  }

  /** Returns whether the step is done. Time that is left over goes to the next step. */
  private moveTo(step: Step & { kind: 'to' }, end: number): boolean {
    const target = this.target as Record<string, number>;
    const { keys, ends } = step;
    // A property that can only be written reads as undefined and starts at 0.
    step.starts ??= keys.map((key) => Number(target[key]) || 0);
    const done = end >= this.from + step.ms || !(step.ms > 0);
    const share = done ? 1 : step.curve(Math.max(0, end - this.from) / step.ms);
    for (let i = 0; i < keys.length; i++) {
      const start = step.starts[i]!;
      target[keys[i]!] = done ? ends[i]! : start + (ends[i]! - start) * share;
    }
    this.moved ||= keys.length > 0;
    if (done) this.from += Math.max(0, step.ms) || 0;
    this.reached = done ? this.from : end;
    return done;
  }

  private write(values: object): void {
    Object.assign(this.target, values);
    this.moved = true;
  }
}

/** All tweens, in the order in which they were started. */
let running: Tween[] = [];

/** Starts a tween of an object with numbers or setters for numbers: `tween(cell).to({ x: 10 }, 200)`. */
export function tween<T extends object>(target: T): Tween<T> {
  const made = new Tween(target);
  running.push(made as unknown as Tween);
  return made;
}

/** Stops all tweens of an object where they are. */
export function stopTweens(target: object): void {
  for (const t of running) if (t.target === target) t.stop();
}

export function pauseTweens(target: object): void {
  for (const t of running) if (t.target === target) t.pause();
}

export function resumeTweens(target: object): void {
  for (const t of running) if (t.target === target) t.resume();
}

clock.moveTweens = (end) => {
  const count = running.length;
  for (let i = 0; i < count; i++) running[i]!.advance(end);
  for (let next = earliest(); next; next = earliest()) {
    const due = next.due;
    const known = running.length;
    if (next.runDue()) next.advance(end);
    // Tweens that a callback starts move on at once, unless this would go on for ever in no time.
    if (next.began === due) continue;
    for (let i = known; i < running.length; i++) running[i]!.advance(end);
  }
  if (running.some((t) => t.over)) running = running.filter((t) => !t.over);
};

function earliest(): Tween | undefined {
  let first: Tween | undefined;
  for (const t of running) {
    if (t.due === undefined) continue;
    // A tween that has just ended still reports its last step.
    if (t.over && !t.moved) t.due = undefined;
    else if (first?.due === undefined || t.due < first.due) first = t;
  }
  return first;
}
