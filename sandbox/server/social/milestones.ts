import { findRow, findRows, type Row, readRows } from '../../tables/pack';
import { shared } from '../allOrNothing';
import { type Feature, refuse } from '../Feature';
import { gain } from '../goods';
import { type Player, playerState, players } from '../Player';
import { rankings } from '../rankings';

enum State {
  running = 1,
  claimable,
  claimed,
}
/** `type` of the milestones that count for everybody as soon as one player reaches them. */
const FOR_ALL = '1';
/** What counts for the milestones, by their `rankType`. */
const MEASURES: Partial<Record<string, string>> = { 1: 'power', 2: 'level', 3: 'stage' };
const NOT_REACHED = 100152;
/** Milestones that a veteran has not claimed yet: one in each of two rankings. */
const LEFT = ['315', '124'];

const claimed = playerState(() => new Set<string>());
/** The first player to reach each milestone, by its id. */
const pioneers = shared(new Map<string, Player>());

const reachedBy = (row: Row, player: Player) => rankings[MEASURES[row.rankType!]!]!(player);
const goalOf = ({ goal }: Row) => Number(goal);

/** The player who reached a milestone first. If nobody was noted, it is one of those who are there now. */
function pioneerOf(row: Row): Player | undefined {
  const known = pioneers.get(row.id!);
  if (known) return known;
  const there = players.all().filter((player) => reachedBy(row, player) >= goalOf(row));
  const first = there[Number(row.id) % there.length];
  if (first) pioneers.set(row.id!, first);
  return first;
}

function stateOf(player: Player, row: Row): State {
  if (claimed(player).has(row.id!)) return State.claimed;
  const isReached = row.type === FOR_ALL ? !!pioneerOf(row) : reachedBy(row, player) >= goalOf(row);
  return isReached ? State.claimable : State.running;
}

function entry(player: Player, row: Row): object {
  const own = { id: Number(row.id), isTrue: stateOf(player, row), expBg: goalOf(row) };
  if (row.type !== FOR_ALL) return { ...own, exp: Math.min(goalOf(row), reachedBy(row, player)) };
  const { pid, name, pictureId, level, titleId } = pioneerOf(row) ?? {};
  return { ...own, pid, name, pictureId, level, titleId };
}

const list = (player: Player, rankType: number | string) =>
  findRows('server_rank_task', { rankType }).map((row) => entry(player, row));

/** Milestones that all players reach for themselves, or one player for everybody. */
export const feature: Feature = {
  // After all features that make a veteran stronger.
  order: 101,
  veteran(player) {
    const reached = readRows('server_rank_task').filter((row) => stateOf(player, row) === State.claimable);
    for (const { id } of reached) if (!LEFT.includes(id!)) claimed(player).add(id!);
  },
  replies: {
    WAR_RANKRWCHAX: (player, { type }: { type: number }) => list(player, type),
    WAR_RANKREWARD(player, { id }: { id: number }) {
      const row = findRow('server_rank_task', { id }) ?? refuse(NOT_REACHED);
      if (stateOf(player, row) !== State.claimable) refuse(NOT_REACHED);
      claimed(player).add(row.id!);
      gain(player, row.reward ?? '');
      return list(player, row.rankType!);
    },
  },
};
