import type { Ranking } from '../../src/social/rankings/PaiHangData';
import { day } from './clock';
import type { Feature } from './Feature';
import { powerOf } from './heroes/power';
import { dailyState, type Player, playerState, players } from './Player';

export interface Ranked {
  player: Player;
  /** From 1; 0 for who has nothing to show. */
  rank: number;
  value: number;
}

/** Whoever is away does not change: his power is worked out once a day. */
const known = dailyState(() => ({ power: 0 }));

function powerNow(player: Player): number {
  const last = known(player);
  if (player.connection || !last.power) last.power = powerOf(player);
  return last.power;
}

/** By what players are compared. Features add their own: `rankings.arena = (player) => medals(player)`. */
export const rankings: Record<string, (player: Player) => number> = {
  power: powerNow,
  level: ({ level }) => level,
  /** The furthest stage. */
  stage: ({ dungeonId }) => dungeonId - 1,
};

/** All players, neighbours too, the best first. */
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

/** By what the contests that are over for him were paid, by the number of their bands. It shows from then on. */
export const results = playerState(() => new Map<number, Ranked[]>());

/** The best of them, and the place of one. */
export function ranking(name: string, player: Player, most = 100, all = standings(name)) {
  const own = all.find((one) => one.player === player) ?? { player, rank: 0, value: 0 };
  return { list: all.slice(0, most), own };
}

/** A player in a ranking, as the client lists him. */
export function billOf({ player, rank, value }: Ranked): object {
  const { pid, name, level, pictureId, titleId, msid } = player;
  // Whoever moved since yesterday moved a little; some keep their profile to themselves.
  const [rankChange, show] = [(pid + day()) % 3, pid % 8 !== 0];
  return { rank, pid, name, level, pictureId, titleId, value, rankChange, sid: msid, show };
}

/** The rankings that the client asks for by number. The arena answers for its own. */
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
