import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The campaign's map, and what the next campaign battle needs to know. */
export class BattleData extends Data {
  static get instance(): BattleData {
    return only(BattleData);
  }

  /** The chapter that the campaign window opens with; 0: the map. */
  toId = 0;
  /** Monster id of the boss in the next battle, and the same when it is introduced; 0: none. */
  boss_hp = 0;
  boss_pic = 0;
  /** What all strongholds bring, as reward strings by the minutes in which they bring it. */
  allOutput: Partial<Record<number | string, string>> = {};
  /** The panel of the total output was opened from the idle rewards, and leads back to them. */
  panpelBol = false;
  /** An idle reward waits. */
  note = false;
  @watched noteChange = 0;
}
