import { Data, watched } from '../core/mvc/Data';
import { ShopDefinition } from '../core/tables/ShopDefinition';
import { ShopHallDefinition } from '../core/tables/ShopHallDefinition';
import { only } from '../core/util/only';
import { RoleData } from '../heroes/RoleData';
import { ShopData } from '../shop/ShopData';

const DAY = 86400;

/** An activity that runs at present. */
export interface Activity {
  /** Seconds. */
  endTime: number;
  /** Seconds; missing for a fund that was not bought. */
  payTime?: number;
  goodsMap?: Partial<Record<number, number>>;
  /** Its stage. */
  group?: number;
}

/** The activities that run at present, by their id. */
export class ActivityData extends Data {
  static get instance(): ActivityData {
    return only(ActivityData);
  }

  actList: Partial<Record<number, Activity | null>> = {};
  /** An activity came, went or changed. */
  @watched update = 0;
  /** Packs that belong to days since the server opened. */
  actList2: Partial<Record<number, { openServerDay?: number } | null>> = {};
  mvcDay = 0;
  signDays = 0;
  /** Goods of the seven days' gifts that were claimed. */
  signGiftReward: number[] = [];
  /** The seven days' gifts are known, or one of them was claimed. */
  @watched active1Update = 0;
  @watched activeReward1Update = 0;
  @watched active1Reward1Update = 0;
  active3Bol = false;

  /** Whether a gift of the seven days was claimed. */
  panDuan(goodsId: number | undefined): boolean {
    return goodsId !== undefined && this.signGiftReward.includes(goodsId);
  }

  /** 1 for goods that were claimed or bought. */
  getState(id: number, goodsId: number): 0 | 1 {
    return this.actList[id]?.goodsMap?.[goodsId] === 1 ? 1 : 0;
  }

  /** Whether some goods of an activity can be claimed. */
  setNote2(id: number): boolean {
    const states = this.actList[id]?.goodsMap ?? {};
    const count = ShopDefinition.instance.getShopBuyType(id).length;
    return Array.from({ length: count }, (_, i) => states[100 * id + i] ?? -1).some((state) => state >= 0);
  }

  /** Whether a day of the fund that the player bought can be claimed. */
  setNote13(id = 13): boolean {
    const { goodsMap, payTime = 0 } = this.actList[id] ?? {};
    if (!goodsMap || payTime <= 0) return false;
    const bought = new Date(payTime * 1000).setHours(0, 0, 0, 0);
    const day = Math.ceil((ShopData.instance.now - bought) / 1000 / DAY);
    const goods = ShopDefinition.instance.list;
    return [1, 2, 3, 4, 5, 6, 7].some((k) => {
      const row = goods[100 * id + k];
      return !!row && row.group <= day && this.getState(id, row.id) === 0;
    });
  }

  /** The seconds left, or whether one of the server's first days has it open. */
  getTime(id: number): number | boolean {
    const activity = this.actList[id];
    if (activity) return activity.endTime - ShopData.instance.now / 1000;
    const row = ShopHallDefinition.instance.list[id];
    if (row?.type !== 2) return false;
    const day = Math.ceil(RoleData.instance.getMvcTime / DAY);
    return row.open_day === 1 || (day >= row.open_day && day < row.open_day + row.run_day);
  }
}
