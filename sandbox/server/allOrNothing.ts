/**
 * A request succeeds as a whole, or changes nothing. If an answer refuses or fails, all that it did is undone, and
 * nobody hears of it.
 *
 * Answers need no code for this. During a request `playerState` copies a state before it hands it out, and all that
 * is `shared` is copied at the start. Pushes and alarms wait until the request has succeeded.
 */
interface Attempt {
  /** For each object that may change, a function that restores its content. */
  undo: Map<object, () => void>;
  /** Functions that run once the request has succeeded. */
  afterwards: (() => void)[];
}

let attempt: Attempt | undefined;

const worlds: object[] = [];

/**
 * Marks state that belongs to no single player: `const guilds = shared(new Map<number, Guild>())`. Each request copies
 * it. So freeze long lists in it that never change, such as a battle's report.
 */
export function shared<T extends object>(world: T): T {
  worlds.push(world);
  return world;
}

export function allOrNothing(act: () => void): void {
  const mine: Attempt = { undo: new Map(), afterwards: [] };
  attempt = mine;
  try {
    for (const world of worlds) remember(world);
    act();
    for (const thing of mine.undo.keys()) expectNumbers(thing);
  } catch (error) {
    for (const undo of mine.undo.values()) undo();
    throw error;
  } finally {
    attempt = undefined;
  }
  for (const then of mine.afterwards) then();
}

/**
 * Throws if a number has become NaN, for example because the request lacked a value. Everybody might read the result.
 */
function expectNumbers(thing: object): void {
  for (const value of thing instanceof Map ? thing.values() : Object.values(thing))
    if (Number.isNaN(value)) throw new Error('Something that was a number is none any more');
}

/** Runs the function once the request has succeeded, or at once if no request is being answered. */
export function whenGranted(then: () => void): void {
  if (attempt) attempt.afterwards.push(then);
  else then();
}

/** Runs the function after the answer, unless the request is refused. */
export const afterAnswer = (then: () => void): void => whenGranted(() => queueMicrotask(then));

/** Notes how to remove something that this request has created, in case it is refused. */
export function noteMade(thing: object, undo: () => void): void {
  attempt?.undo.set(thing, undo);
}

/**
 * Copies the content of an object, and of all objects within it, unless that has been done. When the content is
 * restored, the objects themselves stay the same.
 */
export function remember(thing: object): void {
  if (!attempt || attempt.undo.has(thing)) return;
  const { undo } = attempt;
  const next: unknown[] = [thing];
  while (next.length > 0) {
    const one = next.pop();
    if (typeof one !== 'object' || !one || undo.has(one) || Object.isFrozen(one)) continue;
    if (one instanceof Map) {
      const copy = [...one];
      undo.set(one, () => {
        one.clear();
        for (const [key, value] of copy) one.set(key, value);
      });
      for (const [key, value] of copy) next.push(key, value);
    } else if (one instanceof Set) {
      const copy = [...one];
      undo.set(one, () => {
        one.clear();
        for (const value of copy) one.add(value);
      });
      next.push(...copy);
    } else if (Array.isArray(one)) {
      const copy = [...one];
      undo.set(one, () => one.splice(0, Infinity, ...copy));
      next.push(...copy);
    } else {
      if ('hasRef' in one) throw new Error('A state keeps no timer, only what stops it');
      if (one instanceof WeakMap) throw new Error('A state keeps no WeakMap: nobody can copy it');
      // The connection to the phone is not part of the game's state.
      const { connection, ...copy } = one as { connection?: unknown };
      undo.set(one, () => {
        for (const key of Object.keys(one)) {
          if (key !== 'connection' && !(key in copy)) delete one[key as keyof typeof one];
        }
        Object.assign(one, copy);
      });
      next.push(...Object.values(copy));
    }
  }
}
