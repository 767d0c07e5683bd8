import { vi } from 'vitest';

/** `vi.waitFor` and `vi.waitUntil` give up after a second. Here they wait as long as everything else does. */
const timeout = Number(process.env.PATIENCE);
type Options = Parameters<typeof vi.waitFor>[1];
const patient = (options: Options) => (typeof options === 'number' ? options : { timeout, ...options });

const { waitFor, waitUntil } = vi;
vi.waitFor = (check, options) => waitFor(check, patient(options));
vi.waitUntil = (check, options) => waitUntil(check, patient(options));
