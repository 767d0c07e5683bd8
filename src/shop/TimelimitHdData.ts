import { ActivityData } from '../activity/ActivityData';
import { TimeHdData } from '../activity/TimeHdData';
import { Data } from '../core/mvc/Data';
import { only } from '../core/util/only';

const GROUPS = [280, 281];

/** The packs that are offered for a short time. */
export class TimelimitHdData extends Data {
  static get instance(): TimelimitHdData {
    return only(TimelimitHdData);
  }

  /** Ms left, counted down by the icon that shows it. */
  endTime = 0;

  getBolAll(): boolean {
    return this.getLastEndtime() > 0;
  }

  /** Whether a reward that was paid for waits. */
  setNoteAll(): boolean {
    return false;
  }

  /** Ms until the first of those that run ends; 0 when none runs. */
  getLastEndtime(): number {
    const left = GROUPS.map((group) =>
      ActivityData.instance.getLastTime(TimeHdData.instance.getBol(group)),
    ).filter((ms) => ms > 0);
    return left.length > 0 ? Math.min(...left) : 0;
  }
}
