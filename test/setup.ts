import { afterAll, vi } from 'vitest';

/** The renderer's library looks at the browser's name when it loads; Node 20 has none. */
const world = globalThis as { navigator?: unknown };
world.navigator ??= { userAgent: 'node', platform: '' };

/** What the browser would remember; each test file begins with an empty memory. */
const memory = new Map<string, string>();
const storage = globalThis as { localStorage?: unknown; sessionStorage?: unknown };
storage.localStorage ??= {
  getItem: (key: string) => memory.get(key) ?? null,
  setItem: (key: string, value: string) => memory.set(key, String(value)),
  removeItem: (key: string) => memory.delete(key),
  clear: () => memory.clear(),
};
storage.sessionStorage ??= storage.localStorage;

/** The client tells much of what it does. `LOG=1` shows it; otherwise only what tests listen to is heard. */
if (!process.env.LOG) console.log = () => {};

// Not at the head: it needs what stands above.
await import('../src/core/boot/attach');

/** What the client is still loading when a file's last test ends may come in peace: an import that is cut off is an error. */
afterAll(() => vi.dynamicImportSettled());
