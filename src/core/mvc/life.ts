import { after, cancel, clock, type DisplayObject, offFrame, onFrame } from '../../engine';
import { TimerUtil } from '../time/TimerUtil';
import { ChangeWatcher, type Setter } from './ChangeWatcher';
import type { Data } from './Data';

// What a screen starts with these ends with it: nobody has to stop anything, and what has been closed draws no
// more. Each takes the component first, which is also the `this` of the function. Call them once, in
// `childrenCreated` or the constructor, not at each opening; `later` wherever it is needed.
//
// Who has turned to another window finds all as he left it: what `hear` and `later` run below it waits until he is back.

/** Windows and popups that the player has turned away from, each with what waits there. */
const resting = new Map<DisplayObject, { isOver: boolean; waiting: Set<() => void> }>();

/** The player has turned away from the window. */
export function rest(window: DisplayObject): void {
  const known = resting.get(window);
  if (known) known.isOver = false;
  else resting.set(window, { isOver: false, waiting: new Set() });
  window.on('removed', forget, window);
}

/** He is back, unless the same tap leads him on. */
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

/** Parts that say anew what they are about, and how. */
const recalled = new Map<DisplayObject, () => void>();

/**
 * Runs the function whenever the player is back from another window, before all that has waited: that one may have set
 * what this screen reads.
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

/** What waits in the window that the part lies in, if that rests. */
function waitingAt(part: DisplayObject): Set<() => void> | undefined {
  let one: DisplayObject | null = part;
  while (one && !resting.has(one)) one = one.parent;
  return one ? resting.get(one)?.waiting : undefined;
}

/** Runs `begin` whenever the part comes onto the stage, now if it is there, and `end` whenever it leaves. */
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
 * Draws what a watched property of a data object says, or several of them: at each opening, and at each change
 * while it is open.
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
 * The same without the drawing at each opening: for what happens once, and for what a `draw` needs besides. Of the
 * changes below another window it hears the last one, when the player is back: who draws only what has changed looks for
 * all that has.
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
    // The drawing may have closed the screen.
    if (part.stage) watchers = names.map((name) => new ChangeWatcher(data, name, tell as Setter));
  };
  whileOnStage(part, begin, () => {
    for (const watcher of watchers) watcher.clear();
  });
}

/** Runs the function at each opening and then every second: for what changes with the time. */
export function everySecond<P extends DisplayObject>(part: P, fn: (this: P) => void): void {
  const begin = () => {
    fn.call(part);
    if (part.stage) TimerUtil.addFun(fn, part);
  };
  whileOnStage(part, begin, () => TimerUtil.delFun(fn, part));
}

/**
 * Runs the function every so many ms while the player sees the part: for what asks the server again and again. Windows
 * that others cover stay on the stage; once such a one shows again, what is overdue runs within a second.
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

/** Runs the function in every frame, with the milliseconds since the last one: for what moves by a rule of its own. */
export function everyFrame<P extends DisplayObject>(part: P, fn: (this: P, elapsed: number) => void): void {
  whileOnStage(
    part,
    () => onFrame(fn, part),
    () => offFrame(fn, part),
  );
}

/** What `later` has yet to run, by the part in which it began. */
const pending = new WeakMap<DisplayObject, Set<number>>();

function drop(this: DisplayObject): void {
  for (const id of pending.get(this) ?? []) cancel(id);
  pending.delete(this);
  this.off('removed', drop, this);
}

/**
 * Runs the function once, unless the part leaves the stage before, or is not there now. Below another window it waits
 * until the player is back. What has waited runs all at once then: have each step of a show start the next one. The id is
 * for `cancel`.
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
 * The same, but it runs at once when the part leaves the stage before: for what must not be lost, such as news of a prize,
 * and for what must not stay, such as the light around it.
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
