import type { Feature } from './Feature';
import { playerState } from './Player';

/** The last step that the player has done in each group of the tutorial. */
export const tutorialOf = playerState((): Partial<Record<number, number>> => ({}));

/** The tutorial: the client leads through it, the server remembers how far. */
export const feature: Feature = {
  replies: {
    GUIDE_COMPLETE(player, { id, step }: { id: number; step: number }) {
      const done = tutorialOf(player);
      done[id] = Math.max(done[id] ?? 0, step);
    },
  },
};
