import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The guild. */
export class CountryData extends Data {
  static get instance(): CountryData {
    return only(CountryData);
  }

  /** The player's home server. */
  msid?: number;
  /** The player is in no guild. */
  addGhBol = false;
  /** The next answer about the trial is for the red dots only. */
  HongdianQuery = false;
  @watched countrylv = 0;
  @watched exp = 0;
  honourToday = 0;
  totalHonour = 0;
  devote = 0;
  /** Strength left for guild work. */
  @watched work = 0;
  medicineLv = 0;
  medicineExp = 0;
  fishLv = 0;
  fishExp = 0;
  woodLv = 0;
  woodExp = 0;
  @watched ziyunUpdate = 0;
  @watched numChange = 0;
  @watched trailUpdate = 0;
}
