import { afterAll, vi } from 'vitest';

/** The renderer's library reads the browser's name when it loads, but Node 20 has none. */
const world = globalThis as { navigator?: unknown };
world.navigator ??= { userAgent: 'node', platform: '' };

/** Stands in for the browser's storage. Each test file begins with an empty one. */
const memory = new Map<string, string>();
const storage = globalThis as { localStorage?: unknown; sessionStorage?: unknown };
storage.localStorage ??= {
  getItem: (key: string) => memory.get(key) ?? null,
  setItem: (key: string, value: string) => memory.set(key, String(value)),
  removeItem: (key: string) => memory.delete(key),
  clear: () => memory.clear(),
};
storage.sessionStorage ??= storage.localStorage;

/** The client logs much of what it does. `LOG=1` shows that. Otherwise only tests that listen to the log get it. */
if (!process.env.LOG) console.log = () => {};

// This import can't stand at the head of the file, because it needs what is set up above.
await import('../src/core/boot/attach');

/** After a file's last test the client can finish loading. An import that is cut off would be an error. */
afterAll(() => vi.dynamicImportSettled());
