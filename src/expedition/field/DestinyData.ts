import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';

/** The destiny board, on which a die moves the player. */
export class DestinyData extends Data {
  static get instance(): DestinyData {
    return only(DestinyData);
  }

  @watched destinyTimesChange = 0;
}
