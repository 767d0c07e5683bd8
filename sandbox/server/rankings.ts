import { type Player, players } from './Player';
import { powerOf } from './power';

export interface Ranked {
  player: Player;
  /** From 1; 0 for who has nothing to show. */
  rank: number;
  value: number;
}

/** By what players are compared. Features add their own: `rankings.arena = (player) => medals(player)`. */
export const rankings: Record<string, (player: Player) => number> = {
  power: powerOf,
  level: ({ level }) => level,
  /** The furthest stage. */
  stage: ({ dungeonId }) => dungeonId - 1,
};

/** The best of all players, neighbours too, and the place of one of them. */
export function ranking(name: string, player: Player, most = 100): { list: Ranked[]; own: Ranked } {
  const measure = rankings[name];
  if (!measure) throw new Error(`no ranking "${name}"`);
  const all = players
    .all()
    .map((one) => ({ player: one, value: measure(one) }))
    .filter(({ value }) => value > 0)
    .sort((a, b) => b.value - a.value)
    .map((one, i): Ranked => ({ ...one, rank: i + 1 }));
  const own = all.find((one) => one.player === player) ?? { player, rank: 0, value: 0 };
  return { list: all.slice(0, most), own };
}
