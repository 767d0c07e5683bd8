import { Data } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The rankings of the server. */
export class PaiHangData extends Data {
  static get instance(): PaiHangData {
    return only(PaiHangData);
  }

  /** Whether a milestone's reward waits, by the ranking's type. */
  rewBol: Partial<Record<number, boolean>> = {};
}
