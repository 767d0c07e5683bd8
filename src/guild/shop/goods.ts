import type { ShopVo } from '../../shop/ShopDefinition';

/** The number of the guild's shop among all shops. */
export const GUILD_SHOP = 31;

/** Whether the guild's level is too low for the goods. */
export const isLocked = ({ group }: Pick<ShopVo, 'group'>, level: number): boolean => group > level;

/**
 * Sorts the goods: first those that a guild of this level can buy, then locked ones by their level. Among equals, the
 * highest `sort` comes first.
 */
export function inGuildOrder(goods: readonly ShopVo[], level: number): ShopVo[] {
  const lockedUntil = (one: ShopVo) => (isLocked(one, level) ? one.group : 0);
  return [...goods].sort(
    (a, b) => lockedUntil(a) - lockedUntil(b) || Math.max(0, b.sort) - Math.max(0, a.sort) || a.id - b.id,
  );
}
