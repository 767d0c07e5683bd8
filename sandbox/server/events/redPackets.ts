import { activity, roundState } from '../activities';
import { day } from '../clock';
import { type Feature, refuse } from '../Feature';
import { neighbours } from '../neighbours';
import type { Player } from '../Player';
import { tuning, tuningText } from '../tuning';

const [SIGNING, WELFARE] = [2062, 2063];
const DAYS = 7;
const STAGES = [1, 2, 3];
/** The tuning values with the cents for signing in and for welfare have these ids plus the day, from 1. */
const [SIGNED, GIVEN] = [235, 242];
/** Tuning values: how many cents each withdrawal needs. */
const NEEDED = [232, 233, 264];
const [BOUNDS, CAMPAIGN] = [265, 266];
const [TOO_LITTLE, DONE] = [100248, 100152];

const packets = roundState({ activity: SIGNING }, () => ({
  began: day(),
  signed: [] as number[],
  paid: {} as Record<number, number>,
  cents: 0,
}));
const welfare = roundState({ activity: WELFARE }, () => ({ began: day(), taken: [] as number[] }));

const today = (event: { began: number }) => day() - event.began + 1;
const names = (from: number) => neighbours.slice(from, from + 12).map(({ name }) => name);
const numbers = (id: number) => tuningText(id).split(';').map(Number);

/**
 * The withdrawals that the player can make now: the one for the days signed, and earlier ones that are still unpaid.
 */
function due(player: Player): number[] {
  const { signed, paid } = packets(player);
  const window = numbers(BOUNDS).findIndex((bound) => signed.length <= bound) + 1 || STAGES.length;
  const isLocked = player.dungeonId < (numbers(CAMPAIGN)[window - 1] ?? 0);
  return isLocked ? [] : STAGES.filter((stage) => stage <= window && !paid[stage]);
}

/** Red packets with money, for signing in day by day or on days of welfare. */
export const feature: Feature = {
  replies: {
    WAR_VESKERHBHD(player) {
      const { signed, paid, cents } = packets(player);
      return { si: signed, ss: paid, names: names(3), num: cents, day: today(packets(player)) };
    },
    WAR_VESKERHBQD(player) {
      const own = packets(player);
      const date = today(own);
      if (!activity(player, SIGNING) || date > DAYS || own.signed.includes(date)) refuse(DONE);
      own.signed.push(date);
      own.cents += tuning(SIGNED + date);
      return {};
    },
    WAR_VESKERHBTX(player) {
      const own = packets(player);
      const stages = due(player);
      const rmb = stages.reduce((sum, stage) => sum + tuning(NEEDED[stage - 1]!), 0);
      if (rmb === 0 || own.cents < rmb) refuse(TOO_LITTLE);
      own.cents -= rmb;
      for (const stage of stages) own.paid[stage] = 1;
      return { ss: own.paid, rmb };
    },
    WAR_VESKERFLHD(player) {
      const { taken } = welfare(player);
      const date = today(welfare(player));
      const days = Array.from({ length: DAYS }, (_, i) => i + 1).filter((one) => tuning(GIVEN + one) > 0);
      return { is: days, names: names(20), day: date, ss: taken.includes(date) ? 1 : 0 };
    },
    WAR_VESKERFLTX(player) {
      const { taken } = welfare(player);
      const date = today(welfare(player));
      if (!activity(player, WELFARE) || date > DAYS || taken.includes(date) || !tuning(GIVEN + date))
        refuse(DONE);
      taken.push(date);
      return {};
    },
  },
};
