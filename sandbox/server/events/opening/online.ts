/*
 * Adds up how long a player has been online today and pays gifts for it. No timer runs: every read
 * goes through `count`, which adds the time since the last count and starts a new stretch.
 */
import { findRow } from '../../../tables/pack';
import { midnight, now } from '../../clock';
import { type Feature, refuse } from '../../Feature';
import { gain } from '../../goods';
import { dailyState, type Player, playerState } from '../../Player';

const NOT_YET = 109003;

const today = dailyState(() => ({ seconds: 0, rewarded: [] as number[] }));
/** When the player came online, or when the time was last counted. 0 while they are away. */
const visit = playerState(() => ({ since: 0 }));

function count(player: Player) {
  const own = visit(player);
  // Time before midnight belongs to yesterday. A visit from 23:50 that is counted at 00:10 adds
  // 600 seconds, not 1200.
  const from = Math.max(midnight(), own.since);
  const state = today(player);
  if (own.since) state.seconds += (now() - from) / 1000;
  own.since = player.connection ? now() : 0;
  return state;
}

/** How many seconds the player has been online today. */
export const secondsToday = (player: Player): number => Math.floor(count(player).seconds);

/** Daily gifts for online time. */
export const feature: Feature = {
  tell: count,
  left: count,
  veteran(player) {
    Object.assign(today(player), { seconds: 20 * 60, rewarded: [1] });
  },
  replies: {
    WAR_ZAIXIAN(player) {
      const { seconds, rewarded } = count(player);
      return { onlineSec: Math.floor(seconds), onlineRewarded: rewarded };
    },
    WAR_ZAIXIANLINGQU(player, { id }: { id: number }) {
      const { seconds, rewarded } = count(player);
      const row = findRow('hd_zx', { id });
      // One second less is enough, so a gift for 5 minutes is due from 299 seconds.
      const isDue = row && seconds >= 60 * Number(row.time) - 1;
      if (!isDue || rewarded.includes(Number(id))) return refuse(NOT_YET);
      rewarded.push(Number(id));
      gain(player, row.reward ?? '');
      return {};
    },
  },
};
