import { DAY, MINUTE } from '../../src/core/time/units';
import { now } from './clock';
import type { Feature } from './Feature';
import { neighbours } from './neighbours';
import { type Player, playerState } from './Player';

/** The leader of a guild that would need another one. */
const LOST = neighbours[45];

const last = playerState(({ createdAt }) => ({ seen: 1000 * createdAt }));

/** Since when a player is away, in ms, or 0 while he is there. Neighbours are away for minutes, hours and weeks; every third is there. */
export function awaySince(player: Player): number {
  if (player.connection) return 0;
  if (player === LOST) return now() - 20 * DAY;
  const i = neighbours.indexOf(player);
  if (i < 0) return last(player).seen;
  return i % 3 === 0 ? 0 : now() - MINUTE * 3 ** (i % 11);
}

/** Nobody plays him, or ever has: he acts by himself. Who is only away does nothing. */
export const isComputer = (player: Player) => !player.connection && !player.lastLogin;

/** Who is there, and who has been away for how long. */
export const feature: Feature = {
  left(player) {
    last(player).seen = now();
  },
};
