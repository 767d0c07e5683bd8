import { callPage } from './boot/page';
import { spinUntil } from './boot/spinner';
import { offered } from './features';

/** Gives a class or the like: at once, or with `import()` for what has a script of its own. */
export type Load<T> = () => T | Promise<T>;

const NO_NETWORK = 1000007;

/** Some belong to a window, and go with it. */
const loaded = new WeakMap<Load<unknown>, unknown>();

/**
 * Runs `then` in the same call when nothing has to be fetched, otherwise when it has come. If it does not, the
 * player reads why; `failed` is for who has something to undo. The next time tries again.
 */
export function whenLoaded<T>(load: Load<T>, then: (it: T) => void, failed?: () => void): void {
  const it = (loaded.get(load) as T | undefined) ?? load();
  const arrived = (value: T) => {
    loaded.set(load, value);
    then(value);
  };
  if (!(it instanceof Promise)) {
    arrived(it);
    return;
  }
  it.then(arrived, async (error) => {
    console.error(error);
    const isThere = await isReachable();
    const again = isThere && (await Promise.resolve(load()).catch(() => undefined));
    if (again) {
      arrived(again);
      return;
    }
    failed?.();
    // Not by `panel`: panels are loaded with this file.
    if (!isThere) offered('panels').ErrorCode?.instance.addLanguage(NO_NETWORK);
    // The server has another version by now, without the scripts of this one.
    else callPage('torefresh');
  });
}

/** The same for what the player waits for: he sees that it is on its way. */
export function whenFetched<T>(load: Load<T>, then: (it: T) => void): void {
  spinUntil((done) => {
    const arrived = (it: T) => {
      done();
      then(it);
    };
    whenLoaded(load, arrived, done);
  });
}

/**
 * Gets it before anybody needs it: nothing to wait for when it is there. Nobody is told when that fails: who needs it
 * asks again.
 */
export function loadAhead(load: Load<unknown>): Promise<void> | undefined {
  if (loaded.has(load)) return undefined;
  const keep = (it: unknown) => void loaded.set(load, it);
  const it = load();
  return it instanceof Promise ? it.then(keep, console.warn) : keep(it);
}

const isReachable = () =>
  fetch(import.meta.url, { cache: 'no-store' }).then(
    () => true,
    () => false,
  );
