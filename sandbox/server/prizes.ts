import { findRows } from '../tables/pack';
import { openDrops } from './goods';
import type { Player } from './Player';
import { sendMail } from './social/mail';

const PRIZE_MAIL = 7;

/**
 * What a place in a ranking brings, by the bands that the client shows under this number. Some ask for a value too:
 * who is below it gets what the next band brings. One from 0 to 0 is for everybody who takes part.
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

/** Pays somebody by mail for his place in what is over: `payPlace(player, '巅峰对决', 4, prizeOf(701, 4))`. */
export function payPlace(player: Player, name: string, place: number | string, prize: string): void {
  if (prize) sendMail(player, PRIZE_MAIL, openDrops(prize), `${name}#${place}`);
}
