import { Data, watched } from '../../../core/mvc/Data';
import { serverNow } from '../../../core/time/serverNow';
import { only } from '../../../core/util/only';
import { SummerHdDefinition, type SummerHdVo } from './SummerHdDefinition';

/** What the server tells of a monster or a box. What else it names of it holds over the table. */
export interface Sighting {
  groupID: number;
  /** Its lane; those of the next five come from the right. */
  location: number;
  /** When it has crossed, in ms of the server's clock. */
  endTime: number;
  hp?: number;
  maxHp?: number;
}

/** A monster or a box on the beach. */
export type Crossing = SummerHdVo & Sighting;

export const LANES = 5;

export const laneOf = ({ location }: Pick<Sighting, 'location'>): number => (location - 1) % LANES;
const isSame = (a: Sighting, b: Sighting) => a.location === b.location && a.groupID === b.groupID;
const met = (seen: Sighting): Crossing =>
  Object.assign(SummerHdDefinition.instance.getVo(seen.groupID), seen);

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
  /** Where a monster has crossed, and the next one of its lane has not come. */
  private readonly left = new Set<number>();
  /** When the server lays the beach out anew by itself, in ms of its clock. */
  renewsAt = 0;

  /** Takes in all that is on the beach, or with `isPart` what has come to a lane. */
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

  /** It has crossed. Who draws the beach has seen it go. */
  leave(crossing: Crossing): void {
    this.list = this.list.filter((one) => one !== crossing);
    if (!crossing.isBox) this.left.add(crossing.location);
  }

  /** The locations to ask about: by the server's clock the last monster may still be on its way when it is first asked. */
  get awaited(): readonly number[] {
    return [...this.left];
  }

  /** A box was opened. */
  remove(location: number): void {
    this.list = this.list.filter((one) => one.location !== location || !one.isBox);
    this.update++;
  }

  /** What shows: a monster in each lane, and of the boxes the first and the last. */
  get shown(): Crossing[] {
    const monsters = Array.from({ length: LANES }, (_, lane) =>
      this.list.find((one) => laneOf(one) === lane && !one.isBox),
    );
    const boxes = this.list.filter(({ isBox }) => isBox).sort((a, b) => a.groupID - b.groupID);
    const shown = new Set([...monsters, ...boxes.slice(0, 1), ...boxes.slice(-1)]);
    return [...shown].filter((one) => one !== undefined);
  }
}
