import { mvcEvent } from './mvc/MvcEvent';
import type { Frame } from './net/frames';
import { pushEvent } from './net/pushes';

/** What the core itself asks for and is told. A feature's events stand in its own folder. */

/** A frame came from the server. */
export class SocketDataProcessEvent extends mvcEvent<Frame>('common.SocketDataProcessEvent') {}

/** A push came, whichever it is. */
export class UpdateEvent extends mvcEvent<unknown>('core.UpdateEvent') {
  constructor(
    data: unknown,
    readonly command = '',
  ) {
    super(data);
  }
}

/** The connection is back: the server must learn who is there. */
export class LoginChlianEvent extends mvcEvent('core.LoginChlianEvent') {}

/** The server ends the player's time in the game. */
export class LoginErrorEvent extends pushEvent<{ command: string }>('core.LoginErrorEvent') {}

/** The law ends it: the player is too young, or unknown. */
export class VerifiedOutEvent extends pushEvent<{ type?: number | string }>('VerifiedOutEvent') {}

/** Tells the server what the host app knows of the player's real name. */
export class VerifiedEvent extends mvcEvent('core.VerifiedEvent') {
  constructor(readonly res: object) {
    super();
  }
}

/** One thing that the player now has another count of. `number` is the new count, not the difference. */
export interface GoodsChange {
  type: string;
  pid?: number | string;
  id?: number | string;
  itemId?: number;
  number: number;
  redStatus?: number;
}
/** What the player now has of some things. */
export class GoodsChangeEvent extends pushEvent<GoodsChange[]>('core.GoodsChangeEvent') {}

/** New data tables, while the game runs. */
export class MvcDatasEvent extends pushEvent<unknown>('core.MvcDatasEvent') {}

/** Asks for the server's time. */
export class TimeInfoEvent extends mvcEvent('core.TimeInfoEvent') {}
