import { Channel } from './boot/Channel';
import { spinUntil } from './boot/spinner';
import { offered } from './features';

/** Returns a class or the like: at once, or as the promise of an `import()` if it has a script of its own. */
export type Load<T> = () => T | Promise<T>;

const NO_NETWORK = 1000007;

/** What has been loaded, by its load function. Some of these belong to a window and are dropped with it. */
const loaded = new WeakMap<Load<unknown>, unknown>();

/**
 * Passes what `load` returns to `then`: in the same call if it is there, otherwise once it has been fetched. If it
 * can't be fetched, the player is told, and `failed` runs. The next call tries again.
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
    // Not by `panel`, because `panels.ts` imports this file.
    if (!isThere) offered('panels').ErrorCode?.instance.addLanguage(NO_NETWORK);
    // The network works, so the script is gone: the server has a newer version of the game.
    else Channel.startFun('torefresh');
  });
}

/** Like `whenLoaded`, but the player sees a spinner while they wait. */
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
 * Fetches something before it is needed. The promise ends when it is there; undefined means that there is nothing to
 * wait for. A failure is not reported, because whoever needs the thing tries again.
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
