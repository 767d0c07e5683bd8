import { findRow, readRows } from '../../../tables/pack';
import { atMidnight, day } from '../../clock';
import { hearDeeds } from '../../deeds';
import { type Feature, refuse } from '../../Feature';
import { count } from '../../goods';
import { type Player, playerState, players } from '../../Player';
import { payPlace, prizeOf } from '../../prizes';
import { rankings, results, standings } from '../../rankings';

const FIRST = 101;
/** What is compared in the first days: each ranking something else. */
const BY = ['level', 'stage', 'power', 'recruits', 'tower', 'renown'];
const NOT_THERE = 100141;
const LISTED = 50;

/** Also what he has spent of it. */
const spent = playerState(() => ({ renown: 0 }));
rankings.renown = (player) => count(player, 'renown') + spent(player).renown;
hearDeeds((player, what, times) => {
  if (what === 'spend.renown') spent(player).renown += times;
});

/** Who has done enough to be listed, the best first. */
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

/** Each ends with a day of the player's server. */
atMidnight(() => {
  for (const player of players.all()) if (player.lastLogin) payEnded(player);
});

/** Rankings of single days of a server. */
export const feature: Feature = {
  replies: {
    WAR_HDRANKINGCHAXUN: (player, { rankId }: { rankId: number }) =>
      (results(player).get(Number(rankId)) ?? placesOf(rankId))
        .slice(0, LISTED)
        .map(({ player: { pid, name }, rank, value }) => ({ pid, rank, name, value })),
  },
};
