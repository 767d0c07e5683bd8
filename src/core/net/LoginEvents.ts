import { mvcEvent } from '../mvc/MvcEvent';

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

/** What one channel's app wants to know of a role that has entered the game. */
export type RoleReport = Record<string, string | number | boolean | undefined>;

/** Has the account service sign such a report, which then goes to the host app. */
export class GetSignEvent extends mvcEvent<RoleReport>('GetSignEvent') {}

/** Tells the game server who is there. The account is one typed by hand, where players log in so. */
export class LoginEvent extends mvcEvent('LoginEvent') {
  constructor(readonly account?: string) {
    super();
  }
}

/** Makes the player's character: a name, and one of two figures. */
export class CreateRoleEvent extends mvcEvent('CreateRoleEvent') {
  constructor(
    readonly nickName: string,
    readonly sex: number,
  ) {
    super();
  }
}

/** Enters the game again with the character that the player has. */
export class LoginGameEvent extends mvcEvent('LoginGameEvent') {}
