import { ActivityData } from '../../activity/ActivityData';
import { TimeHdData } from '../../activity/TimeHdData';
import { Data } from '../../core/mvc/Data';
import { only } from '../../core/util/only';

/** Kinds of events with packs for a few days: three sell for real money, three exchange. */
const PACK_EVENTS = [72, 73, 74, 75, 76, 77];

/** State of the packs that are sold for a few days. */
export class TimeLbaoData extends Data {
  static get instance(): TimeLbaoData {
    return only(TimeLbaoData);
  }

  /** Seconds left for the first event in `PACK_EVENTS` that runs. 0 if none does. */
  get time1(): number {
    const events = TimeHdData.instance;
    const first = PACK_EVENTS.find((kind) => events.isOn({ kind }));
    return first ? ActivityData.instance.getLastTime(events.idOf({ kind: first })) / 1000 : 0;
  }
}
