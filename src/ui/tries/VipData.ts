import { Data, watched } from '../../core/mvc/Data';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import { RoleData } from '../../heroes/RoleData';
import { TriesQuery } from './TriesQuery';
import { VipNumInfoEvent } from './triesEvents';
import { VipPowerDefinition } from './VipPowerDefinition';

/** Counts the things that the player may do a number of times a day, and more often with a higher VIP level. */
export class VipData extends Data {
  static get instance(): VipData {
    return only(VipData);
  }

  /** The counters as the server last sent them. Those that it has never sent are missing. */
  readonly timesList: Partial<Record<number, [used: number, bought: number]>> = {};
  /** Rises when the counters have changed. */
  @watched update = 0;
  private readonly query = new TriesQuery((ids) => dispatch(new VipNumInfoEvent(ids)));

  /** Asks the server for counters. Screens do so when they open. */
  reqNum(ids: number[]): void {
    this.query.request(ids);
  }

  /** Number of attempts left today. */
  getLastTime(id: number): number {
    const [used, bought] = this.timesList[id] ?? [0, 0];
    return (VipPowerDefinition.instance.list[id]?.base_num ?? 0) + bought - used;
  }

  /** Attempts left, out of those that a day gives: "3/5". */
  getLastTimeString(id: number): string {
    const row = VipPowerDefinition.instance.list[id];
    return row ? `${this.getLastTime(id)}/${row.base_num}` : '';
  }

  /** Number of attempts that can still be bought today. It is 0 until the server has sent the counter. */
  getMaxBuyTimes(id: number): number {
    const times = this.timesList[id];
    const row = VipPowerDefinition.instance.list[id];
    return times && row ? row[`vip_${RoleData.instance.vip}_num`]! - times[1] : 0;
  }
}
