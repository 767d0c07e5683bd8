import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';

/** How far the fight for the seats is. */
export enum SeatPhase {
  none = 0,
  results = 1,
  waiting = 2,
  fighting = 3,
}

/** The fight for the seats. */
export class SeatData extends Data {
  static get instance(): SeatData {
    return only(SeatData);
  }

  /** When the phase ends, in ms of the server's clock; 0 while that is not known. */
  @watched endTime = 0;
  @watched allType = SeatPhase.none;
  /** Whether the opening of the fight is set. */
  status = 0;
  /** Whether he has lined up who defends his seat. */
  zhrBol = 0;
}
