import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The realm campaign. */
export class YtTianxiaData extends Data {
  static get instance(): YtTianxiaData {
    return only(YtTianxiaData);
  }

  /** Where the map stands. */
  barPos = [1300, 480];
  readonly cityIdList: unknown[] = [];
  @watched numChange = 0;
  @watched openchange = 0;
  /** The city that the player looks at. */
  xzhCityVo?: { id: number };
}
