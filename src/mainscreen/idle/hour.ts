import { BattleData } from '../../campaign/BattleData';
import { tuning } from '../../core/tables/ConfigDefinition';
import type { Reward } from '../../core/tables/RewardVo';
import { getDrop1, getRewards } from '../../core/tables/rewards';
import { serverNow } from '../../core/time/serverNow';
import { LordDefinition } from '../../heroes/LordDefinition';
import { RoleData } from '../../heroes/RoleData';
import { WelfareData } from '../../tasks/welfare/WelfareData';
import { VipData } from '../../ui/tries/VipData';
import { VipPowerDefinition } from '../../ui/tries/VipPowerDefinition';

/** Id of the daily counter of quick fights. */
export const QUICK_FIGHTS = 7;
const WITH_LIFETIME_CARD = 351;
const LIFETIME_CARD = 1901;
const MINUTES = 60;
const MOST_HOURS = 107;

/** Hours after which the chest is full. */
export const mostHours = () => tuning(MOST_HOURS);

/**
 * Seconds for which the idle chest has been filling. The server sends the number only now and then, so the time since
 * is added.
 */
export function idleSeconds(): number {
  const { offlineTime, offlineTold } = RoleData.instance;
  const since = offlineTold && (serverNow() - offlineTold) / 1000;
  return Math.min(offlineTime + since, 3600 * mostHours());
}

/**
 * What an hour of idling brings. `bonus` comes from the cards: 0.2 for 20 % more. It raises only the player's
 * experience.
 */
export function hourOfIdling(bonus: number): Reward[] {
  const { allOutput } = BattleData.instance;
  const level = LordDefinition.instance.getVo(RoleData.instance.level);
  return together(getRewards(allOutput[0] ?? allOutput[MINUTES]), level.incomeOfHour(bonus));
}

/** Joins several lists, and adds up things that are the same. */
export function together(...lists: Reward[][]): Reward[] {
  const all: Reward[] = [];
  for (const reward of lists.flat()) getDrop1(all, reward);
  return all;
}

/**
 * Number of quick fights left today, and the price of the next one. Undefined until the server has sent how many were
 * used.
 */
export function nextQuickFight(): { left: number; price: number } | undefined {
  const [used] = VipData.instance.timesList[QUICK_FIGHTS] ?? [];
  if (used === undefined) return undefined;
  const { vip_0_num = 0, price, price_add } = VipPowerDefinition.instance.row(QUICK_FIGHTS);
  const withCard = WelfareData.instance.getVipYueKa(LIFETIME_CARD);
  const perDay = withCard ? tuning(WITH_LIFETIME_CARD) : vip_0_num;
  return { left: perDay - used, price: price + used * price_add };
}
