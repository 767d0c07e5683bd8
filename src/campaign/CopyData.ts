import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The daily dungeons and the glory dungeon. */
export class CopyData extends Data {
  static get instance(): CopyData {
    return only(CopyData);
  }

  @watched update = 0;
  @watched update1 = 0;
}
