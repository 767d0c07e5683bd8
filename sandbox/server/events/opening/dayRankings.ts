import { findRow, readRows } from '../../../tables/pack';
import { atMidnight, day } from '../../clock';
import { hearDeeds } from '../../deeds';
import { type Feature, refuse } from '../../Feature';
import { count } from '../../goods';
import { type Player, playerState, players } from '../../Player';
import { payPlace, prizeOf } from '../../prizes';
import { rankings, results, standings } from '../../rankings';

const FIRST = 101;
/** What each ranking of the first days compares. */
const BY = ['level', 'stage', 'power', 'recruits', 'tower', 'renown'];
const NOT_THERE = 100141;
const LISTED = 50;

/** Renown that the player has spent counts as well. */
const spent = playerState(() => ({ renown: 0 }));
rankings.renown = (player) => count(player, 'renown') + spent(player).renown;
hearDeeds((player, what, times) => {
  if (what === 'spend.renown') spent(player).renown += times;
});

/** The players who have done enough to be listed, the best first. */
function placesOf(ranking: number) {
  const least = Number(findRow('hd_ranking_reward', { ranking_id: ranking })?.value);
  return standings(BY[ranking - FIRST] ?? refuse(NOT_THERE)).filter(({ value }) => value >= least);
}

function payEnded(player: Player): void {
  const passed = day() - day(player.createdAt * 1000);
  for (const { id, name = '', day: days } of readRows('hd_ranking')) {
    if (Number(days?.split(',')[1]) !== passed) continue;
    const places = placesOf(Number(id));
    results(player).set(Number(id), places);
    const rank = places.find((one) => one.player === player)?.rank ?? 0;
    payPlace(player, name, rank, prizeOf(Number(id), rank));
  }
}

/** Each ranking ends on a certain day of the player's server. */
atMidnight(() => {
  for (const player of players.all()) if (player.lastLogin) payEnded(player);
});

/** Rankings of the first days of a server. */
export const feature: Feature = {
  replies: {
    WAR_HDRANKINGCHAXUN: (player, { rankId }: { rankId: number }) =>
      (results(player).get(Number(rankId)) ?? placesOf(rankId))
        .slice(0, LISTED)
        .map(({ player: { pid, name }, rank, value }) => ({ pid, rank, name, value })),
  },
};
