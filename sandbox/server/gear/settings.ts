import type { Feature } from '../Feature';
import { playerState } from '../Player';

const chosen = playerState(() => ['', '', '', '']);

/** What players have chosen on the screens for their gear, kept for their next login. */
export const feature: Feature = {
  enter(player) {
    player.push(1021, chosen(player));
  },
  replies: {
    GEM_1020(player, { t, v }: { t: number; v: string }) {
      if (t in chosen(player)) chosen(player)[t] = v;
      return {};
    },
  },
};
