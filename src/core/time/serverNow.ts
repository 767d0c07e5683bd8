import { Data } from '../mvc/Data';
import { LoginData } from '../net/LoginData';
import { only } from '../util/only';
import { storage } from '../util/storage';

/** Local storage: the time zone of the last server, and with an id that of one server. */
export const ZONE = 'serverZone';

/** For what is decided before the server has told: its zone at the last visit, or else that of the last server. */
function zoneBefore(): number | undefined {
  const zone = storage.get(zoneKey()) ?? storage.get(ZONE);
  return zone === null ? undefined : Number(zone);
}

const zoneKey = () => `${ZONE}${LoginData.instance.curVo?.id ?? ''}`;

export function keepZone(ahead: number): void {
  for (const key of [ZONE, zoneKey()]) storage.set(key, String(ahead));
}

/** The server's clock. It stands still until the server has told it, then runs by the second. */
export class ServerClock extends Data {
  static get instance(): ServerClock {
    return only(ServerClock);
  }

  /** Read it with `serverNow()`. */
  mvcTime?: number;
  /** What the server last said itself: a new day is told by it. */
  lastTime?: number;
  /** By how many ms its time zone is ahead of UTC; nothing as long as no server has told: see `serverDay.ts`. */
  ahead = zoneBefore();
}

/**
 * The moment on the server's clock in ms, 0 as long as nobody knows it. Whatever begins, ends or waits goes by it,
 * and never by the phone's own.
 */
export const serverNow = (): number => ServerClock.instance.mvcTime ?? 0;
