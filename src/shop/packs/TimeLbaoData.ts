import { ActivityData } from '../../activity/ActivityData';
import { TimeHdData } from '../../activity/TimeHdData';
import { Data } from '../../core/mvc/Data';
import { only } from '../../core/util/only';

/** Kinds of events that sell packs for a few days: three for real money, and three that exchange. */
const PACK_EVENTS = [72, 73, 74, 75, 76, 77];

/** The packs that are sold for a few days. */
export class TimeLbaoData extends Data {
  static get instance(): TimeLbaoData {
    return only(TimeLbaoData);
  }

  /** Seconds until the first of the kinds that run ends. */
  get time1(): number {
    const events = TimeHdData.instance;
    const first = PACK_EVENTS.find((kind) => events.isOn({ kind }));
    return first ? ActivityData.instance.getLastTime(events.idOf({ kind: first })) / 1000 : 0;
  }
}
