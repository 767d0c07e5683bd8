import { Data, watched } from '../../../core/mvc/Data';
import { serverNow } from '../../../core/time/serverNow';
import { only } from '../../../core/util/only';
import { SummerHdDefinition, type SummerHdVo } from './SummerHdDefinition';

/** What the server tells of a monster or a box. Its lane is its `location`; those of the next five come from the right. */
export interface Crossing {
  groupID: number;
  location: number;
  /** When it has crossed, in ms of the server's clock. */
  endTime: number;
  hp?: number;
  maxHp?: number;
}

export const LANES = 5;

export const rowOf = ({ groupID }: Crossing): SummerHdVo => SummerHdDefinition.instance.row(groupID);
export const laneOf = ({ location }: Crossing): number => (location - 1) % LANES;
const isSame = (a: Crossing, b: Crossing) => a.location === b.location && a.groupID === b.groupID;

/** The summer event: the beach, and what the player has of its goods. */
export class SummerHdData extends Data {
  static get instance(): SummerHdData {
    return only(SummerHdData);
  }

  @watched hd_item1 = 0;
  @watched hd_item2 = 0;
  @watched hd_item3 = 0;
  @watched hd_item4 = 0;
  @watched hd_item5 = 0;
  @watched hd_zhuanpan = 0;

  /** The beach has changed. */
  @watched update = 0;
  /** It was laid out anew for gold. */
  @watched cDupdate = 0;
  /** The wheel has drawn, or could not: the goods, or 0. */
  @watched lingQupdate = 0;
  shopId = 0;

  list: Crossing[] = [];

  /** Takes in all that is on the beach, or with `isPart` what has come to a lane. */
  take(crossings: readonly Crossing[], isPart = false): void {
    const kept = isPart ? this.list.filter((one) => !crossings.some((next) => isSame(one, next))) : [];
    this.list = [...kept, ...crossings].filter(
      ({ endTime, location }) => endTime > serverNow() && location > 0,
    );
    this.update++;
  }

  /** It has crossed. Who draws the beach has seen it go. */
  leave(crossing: Crossing): void {
    this.list = this.list.filter((one) => one !== crossing);
  }

  /** A box was opened. */
  remove(location: number): void {
    this.list = this.list.filter((one) => one.location !== location || !rowOf(one).isBox);
    this.update++;
  }

  /** What shows: a monster in each lane, and the boxes. */
  get shown(): Crossing[] {
    const monsters = Array.from({ length: LANES }, (_, lane) =>
      this.list.find((one) => laneOf(one) === lane && !rowOf(one).isBox),
    );
    const boxes = this.list.filter((one) => rowOf(one).isBox).slice(0, 2);
    return [...monsters, ...boxes].filter((one) => one !== undefined);
  }
}
