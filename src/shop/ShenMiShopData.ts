/*
 * Holds the state of the special shops. Whether activities 63 and 73 are present is looked up in
 * `actList` on each call, so a change there does not touch `update` here.
 */
import { ActivityData } from '../activity/ActivityData';
import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

const DRAGON_COIN_SHOP = 63;
const DRAGON_COIN_HERO = 73;

/** The special shops. */
export class ShenMiShopData extends Data {
  static get instance(): ShenMiShopData {
    return only(ShenMiShopData);
  }

  @watched update = 0;
  /** Which of its five groups shop 24 shows, from 1. */
  groupId = 1;

  getBol(): boolean {
    return !!ActivityData.instance.actList[DRAGON_COIN_SHOP];
  }

  getBol1(): boolean {
    return !!ActivityData.instance.actList[DRAGON_COIN_HERO];
  }
}
