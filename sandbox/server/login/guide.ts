import { readRows } from '../../tables/pack';
import type { Feature } from '../Feature';
import { playerState } from '../Player';

/** The last step that the player has done in each group of the tutorial. */
export const tutorialOf = playerState((): Partial<Record<number, number>> => ({}));

/** More steps than any group has, which marks all of them as done. */
const DONE = 100;

/** The tutorial. The client leads through it, and the server remembers how far the player has come. */
export const feature: Feature = {
  veteran(player) {
    for (const { group } of readRows('guide_main')) tutorialOf(player)[Number(group)] = DONE;
  },
  replies: {
    GUIDE_COMPLETE(player, { id, step }: { id: number; step: number }) {
      const done = tutorialOf(player);
      done[id] = Math.max(done[id] ?? 0, step);
    },
  },
};
