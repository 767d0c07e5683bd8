import { Data, watched } from '../../core/mvc/Data';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import { RoleData } from '../../heroes/RoleData';
import { TriesQuery } from './TriesQuery';
import { VipNumInfoEvent } from './triesEvents';
import { VipPowerDefinition } from './VipPowerDefinition';

/** How often the player has done today what his VIP level lets him do more often. */
export class VipData extends Data {
  static get instance(): VipData {
    return only(VipData);
  }

  /** As the server last told; counters that it never told are missing. */
  readonly timesList: Partial<Record<number, [used: number, bought: number]>> = {};
  /** Rises when they have changed. */
  @watched update = 0;
  private readonly query = new TriesQuery((ids) => dispatch(new VipNumInfoEvent(ids)));

  /** Asks the server for counters. Screens do so when they open. */
  reqNum(ids: number[]): void {
    this.query.request(ids);
  }

  /** Attempts left. */
  getLastTime(id: number): number {
    const [used, bought] = this.timesList[id] ?? [0, 0];
    return (VipPowerDefinition.instance.list[id]?.base_num ?? 0) + bought - used;
  }

  /** Attempts left of those that a day gives: 3/5. */
  getLastTimeString(id: number): string {
    const row = VipPowerDefinition.instance.list[id];
    return row ? `${this.getLastTime(id)}/${row.base_num}` : '';
  }

  /** Attempts that can still be bought today; none before the server has told the counter. */
  getMaxBuyTimes(id: number): number {
    const times = this.timesList[id];
    const row = VipPowerDefinition.instance.list[id];
    return times && row ? row[`vip_${RoleData.instance.vip}_num`]! - times[1] : 0;
  }
}
