import { Data } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The life stars that heroes wear and those in the bag. */
export class LifeStarData extends Data {
  static get instance(): LifeStarData {
    return only(LifeStarData);
  }

  readonly list: unknown[] = [];
  readonly bagList: unknown[] = [];
  /** The full list of this login has come. */
  isInit = false;
}
