/** The renderer's library looks at the browser's name when it loads; Node 20 has none. */
const world = globalThis as { navigator?: unknown };
world.navigator ??= { userAgent: 'node', platform: '' };
