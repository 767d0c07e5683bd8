import type { ShopVo } from '../../shop/ShopDefinition';

/** The number of the guild's shop among all shops. */
export const GUILD_SHOP = 31;

/** The guild must have reached the level that some goods ask for. */
export const isLocked = ({ group }: Pick<ShopVo, 'group'>, level: number): boolean => group > level;

/** What a guild of this level can buy comes first, then what it will be able to; each by `sort`, the highest first. */
export function inGuildOrder(goods: readonly ShopVo[], level: number): ShopVo[] {
  const lockedUntil = (one: ShopVo) => (isLocked(one, level) ? one.group : 0);
  return [...goods].sort(
    (a, b) => lockedUntil(a) - lockedUntil(b) || Math.max(0, b.sort) - Math.max(0, a.sort) || a.id - b.id,
  );
}
