import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The bonds between heroes. */
export class JiBanData extends Data {
  static get instance(): JiBanData {
    return only(JiBanData);
  }

  @watched numupdate = 0;
  @watched numChange = 0;
}
