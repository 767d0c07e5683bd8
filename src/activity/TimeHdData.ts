import { Data } from '../core/mvc/Data';
import { FunVo } from '../core/tables/FunVo';
import { ShopHallDefinition } from '../core/tables/ShopHallDefinition';
import { only } from '../core/util/only';
import { ActivityData } from './ActivityData';

/** Activities with pages of their own, whatever their group says. */
const APART = [18, 28, 29, 30, 31];

/** The timed events. */
export class TimeHdData extends Data {
  static get instance(): TimeHdData {
    return only(TimeHdData);
  }

  /** Seconds left, for the adverts and pages that count down. */
  xianshTime1 = 0;
  xianshTime3 = 0;

  /** What the hub can show: groups of activities, each with the function that opens its page. */
  readonly pages: { group: number; gate: number }[] = [];

  /** Whether nothing of it runs. */
  getDelAll(): boolean {
    return !this.pages.some(({ group, gate }) => this.getBol(group) && FunVo.isOpen(gate));
  }

  /** The first activity of a group that runs, or 0. */
  getBol(group: number): number {
    const { actList } = ActivityData.instance;
    for (const row of Object.values(ShopHallDefinition.instance.list)) {
      if (row && row.s_type === group && actList[row.id] && !APART.includes(row.id)) return row.id;
    }
    return 0;
  }
}
