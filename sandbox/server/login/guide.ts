import { readRows } from '../../tables/pack';
import type { Feature } from '../Feature';
import { playerState } from '../Player';

/** The last step that the player has done in each group of the tutorial. */
export const tutorialOf = playerState((): Partial<Record<number, number>> => ({}));

/** The step that a function's tutorial ends with on the server, which only remembers that it was started. */
const STARTED = 3;
const DONE = 100;

/** The tutorial: the client leads through it, the server remembers how far. */
export const feature: Feature = {
  veteran(player) {
    for (const { group, type } of readRows('guide_main')) {
      tutorialOf(player)[Number(group)] = type === '1' ? DONE : STARTED;
    }
  },
  replies: {
    GUIDE_COMPLETE(player, { id, step }: { id: number; step: number }) {
      const done = tutorialOf(player);
      done[id] = Math.max(done[id] ?? 0, step);
    },
  },
};
