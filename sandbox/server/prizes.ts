import { findRows } from '../tables/pack';
import { openDrops } from './goods';
import type { Player } from './Player';
import { sendMail } from './social/mail';

const PRIZE_MAIL = 7;

/**
 * The reward for a place in a ranking, from the bands that the client shows under this number. Some bands also ask
 * for a `value`. With less, the player gets the reward of the next band. A band from 0 to 0 is for everybody who
 * takes part.
 */
export function prizeOf(ranking: number, place: number, value = Infinity): string {
  if (place < 1) return '';
  const bands = findRows('hd_ranking_reward', { ranking_id: ranking }).map((row) => ({
    last: Number(row.condition?.split(',')[1]),
    least: Number(row.value ?? 0),
    rewards: [row.reward, row.extra_reward],
  }));
  const own = bands.find(({ last, least }) => place <= last && least <= value);
  const won = [own, ...bands.filter(({ last }) => last === 0)];
  return won.flatMap((band) => band?.rewards.filter(Boolean) ?? []).join(';');
}

/**
 * Mails a player the prize for their place in something that is over: `payPlace(player, '巅峰对决', 4, prizeOf(701, 4))`.
 */
export function payPlace(player: Player, name: string, place: number | string, prize: string): void {
  if (prize) sendMail(player, PRIZE_MAIL, openDrops(prize), `${name}#${place}`);
}
