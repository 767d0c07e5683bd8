import { findRows, type Row } from '../../tables/pack';
import { dailyState, monthlyState, type Player, playerState, weeklyState } from '../Player';

type Counts = Record<number, number>;
const counts = () => ({}) as Counts;
const ever = playerState(counts);
const today = dailyState(counts);
const thisWeek = weeklyState(counts);
const thisMonth = monthlyState(counts);
/** The counts by the `buy_type` of the goods. */
const LIMITS = [undefined, today, ever, thisWeek, thisMonth];

/** What the player has bought, as the shops' answers tell it. */
export const purchases = (player: Player) => ({
  limitDailyReset: today(player),
  limitNeverReset: ever(player),
  limitWeekReset: thisWeek(player),
  limitMonthReset: thisMonth(player),
});

/** What the player has bought within the period of these goods; nothing for goods without a limit. */
export function bought(player: Player, row: Row): Counts | undefined {
  return Number(row.buy_number) > 0 ? LIMITS[Number(row.buy_type)]?.(player) : undefined;
}

/** How many of each of a shop's goods the player has bought, within the period of these goods. */
export function countsOf(player: Player, shopId: number): Counts {
  const rows = findRows('shop_list', { shop_id: shopId });
  return Object.fromEntries(rows.map((row) => [row.id, bought(player, row)?.[Number(row.id)] ?? 0]));
}

/** Forgets today's purchases in a shop, or with `all` every purchase there. */
export function forgetPurchases(player: Player, shopId: number, all = false): void {
  for (const counted of all ? LIMITS : [today])
    for (const { id } of findRows('shop_list', { shop_id: shopId })) delete counted?.(player)[Number(id)];
}
