import { Data } from '../mvc/Data';
import { only } from '../util/only';
import { storage } from '../util/storage';

/** Local storage: the time zone of the last server, for what is decided before this one has told. */
export const ZONE = 'serverZone';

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
  ahead = storage.get(ZONE) === null ? undefined : Number(storage.get(ZONE));
}

/**
 * The moment on the server's clock in ms, 0 as long as nobody knows it. Whatever begins, ends or waits goes by it,
 * and never by the phone's own.
 */
export const serverNow = (): number => ServerClock.instance.mvcTime ?? 0;
