import { type Callback, clock } from './clock';
import { type Ease, ease } from './ease';

type Step =
  | { kind: 'to'; ms: number; keys: string[]; ends: number[]; starts?: number[]; curve: Ease }
  | { kind: 'set'; values: object }
  | { kind: 'call'; fn: Callback<unknown, unknown[]>; self: unknown; args: unknown[] };

const NOTHING: never[] = [];

/**
 * Steps that one object goes through. It begins by itself, goes on whether or not the object can be seen,
 * and leaves other tweens of the object alone: where two write one property, the later one wins.
 */
export class Tween<T extends object = object> {
  /** Stopped or at its end. */
  over = false;
  /** When its next callback is due, as long as there is one in this frame. */
  due: number | undefined;
  readonly began = clock.begin;

  private readonly steps: Step[] = [];
  private index = 0;
  /** When the current step began, and the current pass through all steps. */
  private from = this.began;
  private passFrom = this.began;
  /** The time that the object's values belong to. */
  private reached = this.began;
  private looping = false;
  private paused = false;
  /** Its values have changed since it last told. */
  moved = false;
  private stepFn: Callback<unknown, []> | undefined;
  private stepSelf: unknown;

  constructor(readonly target: T) {}

  /** Moves numbers to their ends. A duration of 0 or less jumps there. */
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

  /** Repeats all steps without end, each from where it first began. */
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

  /** Leaves the values as they are. Callbacks still to come do not run. */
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

  /** Gives the object its values for this time, up to the next callback. */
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

  /** Returns whether the step is done, and leaves what is left of the time to the next one. */
  private moveTo(step: Step & { kind: 'to' }, end: number): boolean {
    const target = this.target as Record<string, number>;
    const { keys, ends } = step;
    // What can only be written reads as nothing and starts at 0.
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

/** In the order in which they were started. */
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
    // What a callback starts moves on at once, unless this would go on for ever in no time.
    if (next.began === due) continue;
    for (let i = known; i < running.length; i++) running[i]!.advance(end);
  }
  if (running.some((t) => t.over)) running = running.filter((t) => !t.over);
};

function earliest(): Tween | undefined {
  let first: Tween | undefined;
  for (const t of running) {
    if (t.due === undefined) continue;
    // One that has just ended still tells of its last step.
    if (t.over && !t.moved) t.due = undefined;
    else if (first?.due === undefined || t.due < first.due) first = t;
  }
  return first;
}
