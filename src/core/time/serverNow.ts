import { Data } from '../mvc/Data';
import { LoginData } from '../net/LoginData';
import { only } from '../util/only';
import { storage } from '../util/storage';

/** Local storage: the time zones of the servers by their ids, and that of the last one. */
export const ZONE = 'serverZone';

const zones = (): Partial<Record<string, number>> => JSON.parse(storage.get(ZONE) ?? '{}');
const chosen = () => LoginData.instance.curVo?.id ?? 'last';

export function keepZone(ahead: number): void {
  storage.set(ZONE, JSON.stringify({ ...zones(), last: ahead, [chosen()]: ahead }));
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
  /**
   * By how many ms its time zone is ahead of UTC, see `serverDay.ts`. Until the server tells, it is the zone at the last
   * visit, or else that of the last server; nothing as long as no server has told.
   */
  ahead = zones()[chosen()] ?? zones().last;
}

/**
 * The moment on the server's clock in ms, 0 as long as nobody knows it. Whatever begins, ends or waits goes by it,
 * and never by the phone's own.
 */
export const serverNow = (): number => ServerClock.instance.mvcTime ?? 0;
