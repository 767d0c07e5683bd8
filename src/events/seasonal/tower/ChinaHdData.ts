import { TimeHdData } from '../../../activity/TimeHdData';
import { Data, watched } from '../../../core/mvc/Data';
import { tuning } from '../../../core/tables/ConfigDefinition';
import { only } from '../../../core/util/only';
import type { BillVo } from '../../../social/rankings/PaiHangData';

export const EVENT = { activity: 54 };
/** Tuning value: the highest floor. */
const TOP = 181;
/** So many floors show at once. */
const GROUP = 5;

/** A climber as the server tells of him. */
export interface Climber {
  pid?: number;
  name: string;
  sid: number;
  acsendLayer: number;
  picture: number;
  rank: number;
}

/** The tower climb of the holidays. */
export class ChinaHdData extends Data {
  static get instance(): ChinaHdData {
    return only(ChinaHdData);
  }

  @watched update = 0;
  @watched saodupdate = 0;
  /** A card was turned, or could not be. */
  @watched pzupdate = 0;
  /** What the player has of the event's currency. */
  @watched hd_gold1 = 0;

  /** The floor to fight next; above the highest one when he has cleared them all. 0: not told yet. */
  level = 0;
  /** The best climber. */
  fristVo: Climber | undefined;
  phlist: BillVo[] = [];
  mayVo: BillVo | undefined;
  /** What each sweep has brought since the popup opened. */
  rewardList: string[] = [];
  /** The face of the turned card; nothing when it could not be turned. */
  pzNum: number | undefined;

  /** Whether floors can still be fought for and swept. */
  get isOn(): boolean {
    return TimeHdData.instance.isOn(EVENT);
  }

  get top(): number {
    return tuning(TOP);
  }

  /** The floors around the player's, from below, and the last ones when he has cleared them all. */
  get floors(): number[] {
    const highest = this.level > this.top ? this.top : GROUP * Math.ceil(this.level / GROUP);
    return Array.from({ length: GROUP }, (_, i) => highest - GROUP + 1 + i);
  }
}
