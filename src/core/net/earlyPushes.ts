import { clock } from '../../engine';
import { Constants } from '../Constants';
import { UpdateEvent } from '../CoreEvents';
import { MvcEventDispatcher } from '../mvc/MvcEventDispatcher';
import { LoginData } from './LoginData';

/** Pushes that end the session. They count even before it has begun. */
const AT_ONCE = [1003, 1004, 1005, 1006, 1017];

let early: UpdateEvent[] = [];

const handOn = (push: UpdateEvent) => MvcEventDispatcher.dispatch(Constants.CORE, push);

/**
 * Hands a push on to its feature. A push that comes before the login is answered is already about the player who is
 * about to enter. It is held back until then, because their entry clears all earlier data.
 */
export function takePush(command: number, payload: unknown): void {
  const push = new UpdateEvent(payload, String(command));
  if (LoginData.instance.mustLogIn && !AT_ONCE.includes(command)) early.push(push);
  else handOn(push);
}

/** Hands on the pushes that were held back, because the player has entered. */
export function takeEarlyPushes(): void {
  for (const push of early.splice(0)) clock.call(clock.now, () => handOn(push), undefined, []);
}

/** Drops the pushes that were held back, because they came on an earlier connection. */
export function forgetEarlyPushes(): void {
  early = [];
}
