import { offered } from '../core/features';
import type { ShopVo } from '../core/tables/ShopDefinition';
import { ShopHallDefinition } from '../core/tables/ShopHallDefinition';
import type { Activity } from './ActivityData';

/**
 * What a feature does about an activity of its own, besides drawing it: pages just watch `ActivityData.update`.
 */
export interface ActivityOwner {
  /** The server told of it: it began or changed. */
  changed?(activity: Activity): void;
  /** The player has claimed something of it. */
  claimed?(goodsId: number): void;
  /** Something of it was paid for with real money. */
  paid?(goods: ShopVo): void;
  /** What a claim brought, where that is not the reward of the goods. Nothing: the page shows it. */
  reward?(goodsId: number): string | undefined;
}

declare module '../core/features' {
  interface Feature {
    /** By the id of the activity. */
    activities?: Readonly<Record<number, ActivityOwner>>;
    /** By the kind of activity, `s_type` among the shops; goes before a row for the single one. */
    activityKinds?: Readonly<Record<number, ActivityOwner>>;
  }
}

export function ownerOf(id: number): ActivityOwner {
  const halls = ShopHallDefinition.instance;
  const kind = halls.row(id).s_type;
  const ofKind = halls.getShopBuyType(kind).includes(id) ? offered('activityKinds')[kind] : undefined;
  return ofKind ?? offered('activities')[id] ?? {};
}
