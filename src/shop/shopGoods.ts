import { ActivityData } from '../activity/ActivityData';
import type { Feature } from '../core/features';
import { RoleData } from '../heroes/RoleData';
import { ShopDefinition } from './ShopDefinition';
import { ShenMiShopData } from './special/ShenMiShopData';

const group = (shopId: number, number: number) => ShopDefinition.instance.getShopBuyType1(shopId, number);

/** Shops that sell one group of their goods at a time. */
export const shopGoods: Feature['shopGoods'] = {
  // The newest group comes first.
  1: ({ groupId = 1 }) => [...(groupId > 1 ? group(1, groupId) : []), ...group(1, 1)],
  14: () => group(14, RoleData.instance.openDay),
  24: () => group(24, ShenMiShopData.instance.groupId),
  27: ({ groupId = 0 }) => group(27, groupId),
  57: () => group(57, ActivityData.instance.actList[57]?.group ?? 0),
};
