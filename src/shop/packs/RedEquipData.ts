import { ActivityData } from '../../activity/ActivityData';
import { Data } from '../../core/mvc/Data';
import { only } from '../../core/util/only';
import { ShopDefinition } from '../ShopDefinition';

const OFFER = 22;
const FIRST = 2200;

/** Two packs with red equipment. The second is offered to players who have bought the first in time. */
export class RedEquipData extends Data {
  static get instance(): RedEquipData {
    return only(RedEquipData);
  }

  /** Seconds until the offer ends. */
  get dangQianTime(): number {
    return Math.max(0, ActivityData.instance.getLastTime(OFFER) / 1000);
  }

  /** When the offer ends, in ms of the server's clock. */
  get end(): number {
    return ActivityData.instance.endOf(OFFER);
  }

  /** The goods of the first pack (0) or the second (1). */
  goodsOf(pack: 0 | 1) {
    return ShopDefinition.instance.getShopBuyType(OFFER)[pack];
  }

  isBought(pack: 0 | 1): boolean {
    return ActivityData.instance.getState(OFFER, FIRST + pack) === 1;
  }

  /** Whether the second pack is on offer now. */
  get hasSecond(): boolean {
    const follower = ShopDefinition.instance.row(FIRST).condition;
    const isLeft = ActivityData.instance.getState(OFFER, follower) !== 1;
    return this.isBought(0) && this.dangQianTime > 0 && isLeft;
  }
}
