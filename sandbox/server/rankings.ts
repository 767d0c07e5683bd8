import type { Ranking } from '../../src/social/rankings/PaiHangData';
import { day } from './clock';
import type { Feature } from './Feature';
import { powerOf } from './heroes/power';
import { dailyState, type Player, playerState, players } from './Player';

export interface Ranked {
  player: Player;
  /** Counted from 1; 0 for a player without a value. */
  rank: number;
  value: number;
}

/** The power of players, stored for the day. It does not change while they are away. */
const known = dailyState(() => ({ power: 0 }));

function powerNow(player: Player): number {
  const last = known(player);
  if (player.connection || !last.power) last.power = powerOf(player);
  return last.power;
}

/** The values by which players are compared. Features add their own: `rankings.arena = (player) => medals(player)`. */
export const rankings: Record<string, (player: Player) => number> = {
  power: powerNow,
  level: ({ level }) => level,
  /** The last stage that the player has won. */
  stage: ({ dungeonId }) => dungeonId - 1,
};

/** All players with their places, including the neighbours, the best first. */
export function standings(name: string): Ranked[] {
  const measure = rankings[name];
  if (!measure) throw new Error(`no ranking "${name}"`);
  return players
    .all()
    .map((one) => ({ player: one, value: measure(one) }))
    .filter(({ value }) => value > 0)
    .sort((a, b) => b.value - a.value)
    .map((one, i): Ranked => ({ ...one, rank: i + 1 }));
}

/**
 * The final standings of contests that are over for the player, by the number of their bands. Screens show these from
 * then on.
 */
export const results = playerState(() => new Map<number, Ranked[]>());

/** The best players of a ranking, and the place of one player. */
export function ranking(name: string, player: Player, most = 100, all = standings(name)) {
  const own = all.find((one) => one.player === player) ?? { player, rank: 0, value: 0 };
  return { list: all.slice(0, most), own };
}

/** A player in a ranking, in the form that the client expects. */
export function billOf({ player, rank, value }: Ranked): object {
  const { pid, name, level, pictureId, titleId, msid } = player;
  // Made up: everybody has moved a little since yesterday, and some players hide their profile.
  const [rankChange, show] = [(pid + day()) % 3, pid % 8 !== 0];
  return { rank, pid, name, level, pictureId, titleId, value, rankChange, sid: msid, show };
}

/** The rankings that the client asks for by number. The arena's own feature answers for the arena. */
const NUMBERED: Record<Exclude<Ranking, Ranking.arena>, string> = {
  1: 'power',
  3: 'level',
  110: 'stage',
  1004: 'realm',
};

export const feature: Feature = {
  replies: {
    WAR_RANK(player, { type }: { type: keyof typeof NUMBERED }) {
      const { list, own } = ranking(NUMBERED[type], player);
      return { ranks: list.map(billOf), rankUser: billOf(own) };
    },
  },
};
