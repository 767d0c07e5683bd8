import { clock } from '../../engine';
import { Constants } from '../Constants';
import { UpdateEvent } from '../CoreEvents';
import { MvcEventDispatcher } from '../mvc/MvcEventDispatcher';
import { LoginData } from './LoginData';

/** They end the session, also one that has not begun. */
const AT_ONCE = [1003, 1004, 1005, 1006, 1017];

let early: UpdateEvent[] = [];

const handOn = (push: UpdateEvent) => MvcEventDispatcher.dispatch(Constants.CORE, push);

/**
 * Hands a push on to its feature. What comes before the login is answered tells of the player who is about to enter:
 * it waits for him, since his entry clears all that was there before.
 */
export function takePush(command: number, payload: unknown): void {
  const push = new UpdateEvent(payload, String(command));
  if (LoginData.instance.mustLogIn && !AT_ONCE.includes(command)) early.push(push);
  else handOn(push);
}

/** The player has entered. */
export function takeEarlyPushes(): void {
  for (const push of early.splice(0)) clock.call(clock.now, () => handOn(push), undefined, []);
}

/** Another connection has begun: what the last one told is not about it. */
export function forgetEarlyPushes(): void {
  early = [];
}
