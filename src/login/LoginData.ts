import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The login road: the chosen server and how its connection fares. */
export class LoginData extends Data {
  static get instance(): LoginData {
    return only(LoginData);
  }

  /** Address of the chosen server's socket; a lost connection comes back to it. */
  url?: string;
  account?: string;
  curVo: { id: number; name?: string; state?: number; ip?: string; port?: number } | null = null;
  /** The account service has answered with its servers at least once. */
  hasConnect = false;
  /** The connection was lost and none has followed yet. */
  isDisconnect = false;
  /** The server threw the player out: only a full login helps. */
  needRelogin = false;
  /** The timer of the next attempt to reconnect. */
  tid = 0;
  /** The host app finds nothing wrong with the text that it was asked about. */
  @watched checkChange = 0;
}
