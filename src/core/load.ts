import { callPage } from './boot/page';
import { panel } from './panels';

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
  if (!(it instanceof Promise)) {
    loaded.set(load, it);
    then(it);
    return;
  }
  it.then(
    (value) => {
      loaded.set(load, value);
      then(value);
    },
    async (error) => {
      console.error(error);
      failed?.();
      if (!(await isReachable())) panel('ErrorCode')?.addLanguage(NO_NETWORK);
      // The server has another version by now, without the scripts of this one.
      else await Promise.resolve(load()).catch(() => callPage('torefresh'));
    },
  );
}

/** Gets it before anybody needs it. Nobody is told when that fails: who needs it asks again. */
export async function loadAhead(load: Load<unknown>): Promise<void> {
  if (loaded.has(load)) return;
  try {
    loaded.set(load, await load());
  } catch (error) {
    console.warn(error);
  }
}

const isReachable = () =>
  fetch(import.meta.url, { cache: 'no-store' }).then(
    () => true,
    () => false,
  );
