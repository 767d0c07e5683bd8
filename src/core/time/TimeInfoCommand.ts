import { Common } from '../Common';
import { TimeInfoEvent } from '../CoreEvents';
import { offered } from '../features';
import { dispatch } from '../mvc/MvcEventDispatcher';
import { RmList } from '../net/RmList';
import { ServerCommand } from '../net/ServerCommand';
import { beginNewDay } from './newDay';
import { sameDay } from './serverDay';
import { ServerClock, serverNow } from './serverNow';
import { TimerUtil } from './TimerUtil';

declare module '../features' {
  interface Feature {
    /** Functions that run whenever the server has sent its time: from the login on, every six seconds. */
    timeChecks?: readonly (() => void)[];
  }
}

/** Seconds between two questions for the server's time. */
const ASK_EVERY = 6;

/**
 * Asks for the server's time. After the first question the client's copy of the clock runs by itself, and asks again
 * regularly.
 */
export class TimeInfoCommand extends ServerCommand<TimeInfoEvent, number | undefined> {
  private static ticks = 0;

  command = RmList.WAR_TIME;
  /** Like a `ServerQuery`, but open screens need not repeat this one. */
  override readonly goesOut = 'always';
  override payload = () => ({});

  override execute(event: TimeInfoEvent): void {
    TimerUtil.addFun(TimeInfoCommand.tick);
    Common.service.checkLine();
    Common.service.quietly(() => super.execute(event));
  }

  done(time: number | undefined): void {
    if (!time) return;
    const clock = ServerClock.instance;
    clock.mvcTime = Number(time);
    if (clock.lastTime && !sameDay(clock.lastTime, clock.mvcTime)) beginNewDay();
    clock.lastTime = clock.mvcTime;
    for (const check of offered('timeChecks')) check();
  }

  private static tick(): void {
    const clock = ServerClock.instance;
    clock.mvcTime = serverNow() + 1000;
    TimeInfoCommand.ticks++;
    if (TimeInfoCommand.ticks < ASK_EVERY) return;
    TimeInfoCommand.ticks = 0;
    dispatch(new TimeInfoEvent());
  }
}
