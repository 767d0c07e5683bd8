import { Data, watched } from '../core/mvc/Data';
import { ShopHallDefinition } from '../core/tables/ShopHallDefinition';
import { only } from '../core/util/only';
import { RoleData } from '../heroes/RoleData';
import { ShopData } from '../shop/ShopData';

const DAY = 86400;

/** An activity that runs at present. */
export interface Activity {
  /** Seconds. */
  endTime: number;
  goodsMap?: Partial<Record<number, number>>;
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
  active3Bol = false;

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
