import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The arenas. */
export class ArenaData extends Data {
  static get instance(): ArenaData {
    return only(ArenaData);
  }

  @watched countUpdate = 0;
}
