import type { Feature } from './Feature';

/** The time by which the client lives. */
export const clock: Feature = {
  replies: { WAR_TIME: () => Date.now() },
};
