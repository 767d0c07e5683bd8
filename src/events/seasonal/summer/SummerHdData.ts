import { Data, watched } from '../../../core/mvc/Data';
import { serverNow } from '../../../core/time/serverNow';
import { only } from '../../../core/util/only';
import { SummerHdDefinition, type SummerHdVo } from './SummerHdDefinition';

/** A monster or a box, as the server sends it. Further fields from the server override those of the table. */
export interface Sighting {
  groupID: number;
  /** The lane. 1 to 5 run from the left, 6 to 10 are the same lanes from the right. */
  location: number;
  /** When it reaches the other side, in ms of the server's clock. */
  endTime: number;
  hp?: number;
  maxHp?: number;
}

/** A monster or a box on the beach, with its fields from the table. */
export type Crossing = SummerHdVo & Sighting;

export const LANES = 5;

export const laneOf = ({ location }: Pick<Sighting, 'location'>): number => (location - 1) % LANES;
const isSame = (a: Sighting, b: Sighting) => a.location === b.location && a.groupID === b.groupID;
const met = (seen: Sighting): Crossing =>
  Object.assign(SummerHdDefinition.instance.getVo(seen.groupID), seen);

/** State of the summer event: the beach, and the player's event items. */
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

  /** Rises when the beach has changed. */
  @watched update = 0;
  /** Rises when the player has paid for a new beach. */
  @watched cDupdate = 0;
  /** Rises when the wheel was turned. `shopId` is what was won, or 0 after a refusal. */
  @watched lingQupdate = 0;
  shopId = 0;

  list: Crossing[] = [];
  /** Locations whose monster has crossed and whose next monster has not arrived. */
  private readonly left = new Set<number>();
  /** When the server lays out a new beach by itself, in ms of its clock. */
  renewsAt = 0;

  /** Stores the whole beach, or with `isPart` only what has arrived in a lane. */
  take(seen: readonly Sighting[], isPart = false): void {
    const kept = isPart ? this.list.filter((one) => !seen.some((next) => isSame(one, next))) : [];
    this.list = [...kept, ...seen.map(met)].filter(
      ({ endTime, location }) => endTime > serverNow() && location > 0,
    );
    const lanes = this.list.filter(({ isBox }) => !isBox).map(laneOf);
    for (const location of this.left)
      if (!isPart || lanes.includes(laneOf({ location }))) this.left.delete(location);
    this.update++;
  }

  /**
   * Removes a monster or box that has crossed. The caller has already removed it from the screen, so `update` does
   * not change.
   */
  leave(crossing: Crossing): void {
    this.list = this.list.filter((one) => one !== crossing);
    if (!crossing.isBox) this.left.add(crossing.location);
  }

  /**
   * The locations to ask the server about. They are asked again until the next monster comes, because by the server's
   * clock the last one may still be crossing.
   */
  get awaited(): readonly number[] {
    return [...this.left];
  }

  /** Removes a box that was opened. */
  remove(location: number): void {
    this.list = this.list.filter((one) => one.location !== location || !one.isBox);
    this.update++;
  }

  /** What the beach shows: one monster in each lane, and only the first and the last box. */
  get shown(): Crossing[] {
    const monsters = Array.from({ length: LANES }, (_, lane) =>
      this.list.find((one) => laneOf(one) === lane && !one.isBox),
    );
    const boxes = this.list.filter(({ isBox }) => isBox).sort((a, b) => a.groupID - b.groupID);
    const shown = new Set([...monsters, ...boxes.slice(0, 1), ...boxes.slice(-1)]);
    return [...shown].filter((one) => one !== undefined);
  }
}
