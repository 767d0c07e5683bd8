import { TimeHdData } from '../../../activity/TimeHdData';
import { Data, watched } from '../../../core/mvc/Data';
import { tuning } from '../../../core/tables/ConfigDefinition';
import { only } from '../../../core/util/only';
import type { BillVo } from '../../../social/rankings/PaiHangData';

export const EVENT = { activity: 54 };
/** Tuning value: the highest floor. */
const TOP = 181;
/** Number of floors shown at once. */
const GROUP = 5;

/** A player in the ranking, as the server sends them. */
export interface Climber {
  pid?: number;
  name: string;
  sid: number;
  acsendLayer: number;
  picture: number;
  rank: number;
}

/** State of the holiday tower. */
export class ChinaHdData extends Data {
  static get instance(): ChinaHdData {
    return only(ChinaHdData);
  }

  @watched update = 0;
  @watched saodupdate = 0;
  /** Rises when a card was turned, or when the server refused it. */
  @watched pzupdate = 0;
  /** The player's coins of the event. */
  @watched hd_gold1 = 0;

  /** The next floor to fight, or one above the highest floor if all are cleared. 0 until the server has sent it. */
  level = 0;
  /** The player who has climbed highest. */
  fristVo: Climber | undefined;
  phlist: BillVo[] = [];
  mayVo: BillVo | undefined;
  /** The reward of each sweep since the popup opened. */
  rewardList: string[] = [];
  /** The face of the turned card. Undefined if the server refused it. */
  pzNum: number | undefined;

  /** Whether the event runs, so that floors can be fought and swept. */
  get isOn(): boolean {
    return TimeHdData.instance.isOn(EVENT);
  }

  get top(): number {
    return tuning(TOP);
  }

  /** The group of floors that contains the player's next one, lowest first. The last group if all are cleared. */
  get floors(): number[] {
    const highest = this.level > this.top ? this.top : GROUP * Math.ceil(this.level / GROUP);
    return Array.from({ length: GROUP }, (_, i) => highest - GROUP + 1 + i);
  }
}
