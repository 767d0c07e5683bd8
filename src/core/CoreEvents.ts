import { mvcEvent } from './mvc/MvcEvent';
import type { Frame } from './net/frames';
import { pushEvent } from './net/pushes';

/** Events of the core itself. Those of a feature are in its own folder. */

/** A frame came from the server. */
export class SocketDataProcessEvent extends mvcEvent<Frame>('common.SocketDataProcessEvent') {}

/** A push of any kind came from the server. */
export class UpdateEvent extends mvcEvent<unknown>('core.UpdateEvent') {
  constructor(
    data: unknown,
    readonly command = '',
  ) {
    super(data);
  }
}

/** Takes up the player's old session on a new connection. */
export class LoginChlianEvent extends mvcEvent('core.LoginChlianEvent') {}

/** The server throws the player out. */
export class LoginErrorEvent extends pushEvent<{ command: string }>('core.LoginErrorEvent') {}

/** The law ends the player's time in the game: they are too young, or their age is unknown. */
export class VerifiedOutEvent extends pushEvent<{ type?: number | string }>('VerifiedOutEvent') {}

/** Tells the server what the phone app knows of the player's real name. */
export class VerifiedEvent extends mvcEvent('core.VerifiedEvent') {
  constructor(readonly res: object) {
    super();
  }
}

/** A new count of one thing that the player has. `number` is the new count, not the difference. */
export interface GoodsChange {
  type: string;
  pid?: number | string;
  id?: number | string;
  itemId?: number;
  number: number;
  redStatus?: number;
}
/** The new counts of some things that the player has. */
export class GoodsChangeEvent extends pushEvent<GoodsChange[]>('core.GoodsChangeEvent') {}

/** The server has sent new data tables while the game runs. */
export class MvcDatasEvent extends pushEvent<unknown>('core.MvcDatasEvent') {}

/** Requests the server's time. */
export class TimeInfoEvent extends mvcEvent('core.TimeInfoEvent') {}
