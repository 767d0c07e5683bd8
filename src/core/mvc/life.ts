import { after, cancel, clock, type DisplayObject, offFrame, onFrame } from '../../engine';
import { TimerUtil } from '../time/TimerUtil';
import { ChangeWatcher, type Setter } from './ChangeWatcher';
import type { Data } from './Data';

// With these functions a screen watches data and starts timers. All of it stops by itself when the screen closes:
//
//     protected override childrenCreated(): void {
//       watch(this, MailData.instance, 'update', this.draw);
//       everySecond(this, this.showTimeLeft);
//     }
//
// The first argument is the component, which is also the `this` of the function. Call them once, in
// `childrenCreated` or the constructor, not at each opening. Only `later` may be called anywhere.
//
// While another window covers a screen, its `hear` and `later` callbacks are held back until the player returns.

/** Windows and popups that are covered or closing, each with the callbacks that are held back for it. */
const resting = new Map<DisplayObject, { isOver: boolean; waiting: Set<() => void> }>();

/** Holds back the callbacks of a window, because the player no longer sees it. */
export function rest(window: DisplayObject): void {
  const known = resting.get(window);
  if (known) known.isOver = false;
  else resting.set(window, { isOver: false, waiting: new Set() });
  window.on('removed', forget, window);
}

/**
 * Runs the callbacks that were held back, because the player sees the window again. It first lets the current tap
 * finish, which may open the next window.
 */
export function wake(window: DisplayObject): void {
  const known = resting.get(window);
  if (!known) return;
  known.isOver = true;
  after(0, () => {
    if (!known.isOver || resting.get(window) !== known) return;
    const back = [...recalled].filter(([part]) => waitingAt(part) === known.waiting);
    forget.call(window);
    for (const [, recall] of back) recall();
    for (const go of known.waiting) go();
  });
}

/** The `recall` functions of `whenBack`, by their part. */
const recalled = new Map<DisplayObject, () => void>();

/**
 * Runs the function whenever the player returns from another window, before the callbacks that were held back. The
 * other window may have changed shared state that this screen reads, such as the chosen hero: set it again here.
 */
export function whenBack<P extends DisplayObject>(part: P, recall: (this: P) => void): void {
  whileOnStage(
    part,
    () => recalled.set(part, () => recall.call(part)),
    () => recalled.delete(part),
  );
}

function forget(this: DisplayObject): void {
  resting.delete(this);
  this.off('removed', forget, this);
}

/** The callbacks held back for the window that the part lies in; undefined if the player sees that window. */
function waitingAt(part: DisplayObject): Set<() => void> | undefined {
  let one: DisplayObject | null = part;
  while (one && !resting.has(one)) one = one.parent;
  return one ? resting.get(one)?.waiting : undefined;
}

/**
 * Runs `begin` whenever the part comes onto the stage, at once if it is there already, and `end` whenever it leaves.
 */
export function whileOnStage(part: DisplayObject, begin: () => void, end?: () => void): void {
  let on = false;
  const change = () => {
    if (on === !!part.stage) return;
    on = !on;
    if (on) begin();
    else end?.();
  };
  part.on('added', change).on('removed', change);
  change();
}

/**
 * Calls `draw` with the value of a watched property: at each opening of the screen, and at each change while it is
 * open. Given several properties, it calls `draw` when any of them changes.
 */
export function watch<P extends DisplayObject, D extends Data, K extends keyof D & string>(
  part: P,
  data: D,
  properties: K | readonly K[],
  draw: (this: P, value: D[K]) => void,
): void {
  listen(part, data, properties, draw, true);
}

/**
 * Like `watch`, but without the call at each opening. Use it for what should happen once per change, or when another
 * `watch` already draws at the opening. While another window covers the screen, changes are held back, and only the
 * last one is reported when the player returns. So don't rely on one call for each change.
 */
export function hear<P extends DisplayObject, D extends Data, K extends keyof D & string>(
  part: P,
  data: D,
  properties: K | readonly K[],
  changed: (this: P, value: D[K]) => void,
): void {
  listen(part, data, properties, changed, false);
}

function listen<P extends DisplayObject, D extends Data, K extends keyof D & string>(
  part: P,
  data: D,
  properties: K | readonly K[],
  fn: (this: P, value: D[K]) => void,
  now: boolean,
): void {
  const names = typeof properties === 'string' ? [properties] : properties;
  let watchers: ChangeWatcher[] = [];
  let telling = 0;
  const tell = (value: D[K]) => {
    cancel(telling);
    if (now || !waitingAt(part)) fn.call(part, value);
    else telling = later(part, 0, () => fn.call(part, value));
  };
  const begin = () => {
    if (now) fn.call(part, data[names[0]!]);
    // The call may have closed the screen.
    if (part.stage) watchers = names.map((name) => new ChangeWatcher(data, name, tell as Setter));
  };
  whileOnStage(part, begin, () => {
    for (const watcher of watchers) watcher.clear();
  });
}

/** Runs the function at each opening, and then every second: for what changes with time, such as a countdown. */
export function everySecond<P extends DisplayObject>(part: P, fn: (this: P) => void): void {
  const begin = () => {
    fn.call(part);
    if (part.stage) TimerUtil.addFun(fn, part);
  };
  whileOnStage(part, begin, () => TimerUtil.delFun(fn, part));
}

/**
 * Runs the function every `ms` milliseconds while the player sees the part: for requests that are repeated. It pauses
 * while another window covers the part. Once the part shows again, an overdue call runs within a second.
 */
export function whileSeen<P extends DisplayObject>(part: P, ms: number, fn: (this: P) => void): void {
  let due = 0;
  const look = () => {
    if (clock.now < due || !part.isInSight) return;
    due = clock.now + ms;
    fn.call(part);
  };
  const begin = () => {
    due = clock.now + ms;
    TimerUtil.addFun(look);
  };
  whileOnStage(part, begin, () => TimerUtil.delFun(look));
}

/**
 * Runs the function in every frame, with the milliseconds since the last one: for motion that no tween can describe.
 */
export function everyFrame<P extends DisplayObject>(part: P, fn: (this: P, elapsed: number) => void): void {
  whileOnStage(
    part,
    () => onFrame(fn, part),
    () => offFrame(fn, part),
  );
}

/** The ids of the timeouts that `later` has yet to run, by their part. */
const pending = new WeakMap<DisplayObject, Set<number>>();

function drop(this: DisplayObject): void {
  for (const id of pending.get(this) ?? []) cancel(id);
  pending.delete(this);
  this.off('removed', drop, this);
}

/**
 * Runs the function once, after `ms` milliseconds. The call is dropped if the part leaves the stage before, or is not
 * on it now. While another window covers the part, the call is held back until the player returns. All calls that
 * were held back then run at once, so let each step of an animation start the next one. Returns an id for `cancel`.
 */
export function later<P extends DisplayObject>(part: P, ms: number, fn: (this: P) => void): number {
  if (!part.stage) return 0;
  const ids = pending.get(part) ?? new Set();
  pending.set(part, ids);
  part.on('removed', drop, part);
  const id = after(ms, () => {
    const waiting = waitingAt(part);
    if (waiting) {
      waiting.add(clock.putOff());
      return;
    }
    ids.delete(id);
    fn.call(part);
  });
  ids.add(id);
  return id;
}

/**
 * Like `later`, but the function runs at once when the part leaves the stage early. Use it for what must not be lost,
 * such as news of a prize, and for what must not stay, such as the light around it.
 */
export function laterOrLeaving<P extends DisplayObject>(part: P, ms: number, fn: (this: P) => void): void {
  const run = () => {
    cancel(id);
    part.off('removed', run);
    fn.call(part);
  };
  const id = later(part, ms, run);
  if (id) part.on('removed', run);
  else run();
}
