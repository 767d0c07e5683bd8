import { DAY, MINUTE } from '../../src/core/time/units';
import { now } from './clock';
import type { Feature } from './Feature';
import { neighbours } from './neighbours';
import { type Player, playerState } from './Player';

/** A guild leader who has been away so long that the guild needs another one. */
const LOST = neighbours[45];

const last = playerState(({ createdAt }) => ({ seen: 1000 * createdAt }));

/**
 * Since when a player has been away, in ms; 0 while they are online. Neighbours have been away for minutes, hours or
 * weeks, and every third one counts as online.
 */
export function awaySince(player: Player): number {
  if (player.connection) return 0;
  if (player === LOST) return now() - 20 * DAY;
  const i = neighbours.indexOf(player);
  if (i < 0) return last(player).seen;
  return i % 3 === 0 ? 0 : now() - MINUTE * 3 ** (i % 11);
}

/**
 * Whether the computer acts for this player, because nobody plays them or ever has. It does not act for players who
 * are only away.
 */
export const isComputer = (player: Player) => !player.connection && !player.lastLogin;

/** Notes when players leave. */
export const feature: Feature = {
  left(player) {
    last(player).seen = now();
  },
};
