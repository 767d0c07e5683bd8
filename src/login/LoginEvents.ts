import { mvcEvent } from '../core/mvc/MvcEvent';

/** Has the channel's account service check who the player is; the list of servers follows. */
export class CheckLoginEvent extends mvcEvent('CheckLoginEvent') {}

/** Asks the channel's account service for the servers. */
export class GetMainServiceEvent extends mvcEvent('GetMainServiceEvent') {}

/** Gives the server a login code that the channel has renewed. */
export class ReLoginEvent extends mvcEvent('ReLoginEvent') {}

/** The host app has a text sent to an address. */
export class SendRequestEvent extends mvcEvent<string>('SendRequestEvent') {
  constructor(
    readonly url: string,
    data: string,
  ) {
    super(data);
  }
}

/** Tells the game server who is there. The account is one typed by hand, where players log in so. */
export class LoginEvent extends mvcEvent('LoginEvent') {
  constructor(readonly account?: string) {
    super();
  }
}
