import { Data } from '../mvc/Data';
import { LoginData } from '../net/LoginData';
import { only } from '../util/only';
import { storage } from '../util/storage';

/** Key in the local storage: the time zones of the servers by their ids, and that of the last server. */
export const ZONE = 'serverZone';

const zones = (): Partial<Record<string, number>> => JSON.parse(storage.get(ZONE) ?? '{}');
const chosen = () => LoginData.instance.curVo?.id ?? 'last';

export function keepZone(ahead: number): void {
  storage.set(ZONE, JSON.stringify({ ...zones(), last: ahead, [chosen()]: ahead }));
}

/**
 * The client's copy of the server's clock. It stands still until the server has sent its time, then runs by the
 * second.
 */
export class ServerClock extends Data {
  static get instance(): ServerClock {
    return only(ServerClock);
  }

  /** Read it with `serverNow()`. */
  mvcTime?: number;
  /** The time that the server itself sent last. A new day is recognised by it. */
  lastTime?: number;
  /**
   * How many ms the server's time zone is ahead of UTC, see `serverDay.ts`. Until that is known, this is the zone
   * stored at the last visit, or else that of the last server. It is undefined if none is stored.
   */
  ahead = zones()[chosen()] ?? zones().last;
}

/**
 * The present moment on the server's clock in ms; 0 until it is known. Use it for all that begins, ends or waits,
 * never the phone's own clock.
 */
export const serverNow = (): number => ServerClock.instance.mvcTime ?? 0;
