/*
 * Picks the badge picture by pic2, so 8 gives act_zk8, and hides it without one.
 */
import type { Picture } from '../../engine';
import type { ShopVo } from '../../shop/ShopDefinition';

/** Shows the discount of goods. */
export function showBadge(badge: Picture, { pic2 }: ShopVo): void {
  badge.visible = !!pic2;
  badge.source = pic2 ? `activity_json.act_zk${pic2}` : '';
}
