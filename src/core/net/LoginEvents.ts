import { mvcEvent } from '../mvc/MvcEvent';

/** Asks the channel's account service to check who the player is. The list of servers follows. */
export class CheckLoginEvent extends mvcEvent('CheckLoginEvent') {}

/** Asks the channel's account service for the servers. */
export class GetMainServiceEvent extends mvcEvent('GetMainServiceEvent') {}

/** Sends the server a login code that the channel has renewed. */
export class ReLoginEvent extends mvcEvent('ReLoginEvent') {}

/** Sends a text to the address `url`, because the phone app wants it. */
export class SendRequestEvent extends mvcEvent<string>('SendRequestEvent') {
  constructor(
    readonly url: string,
    data: string,
  ) {
    super(data);
  }
}

/** What one channel's app wants to know about a character that has entered the game. */
export type RoleReport = Record<string, string | number | boolean | undefined>;

/** Asks the account service to sign a `RoleReport`, which then goes to the phone app. */
export class GetSignEvent extends mvcEvent<RoleReport>('GetSignEvent') {}

/** Logs in at the game server. `account` is the typed name, where players log in by hand. */
export class LoginEvent extends mvcEvent('LoginEvent') {
  constructor(readonly account?: string) {
    super();
  }
}

/** Creates the player's character: a name, and one of two figures. */
export class CreateRoleEvent extends mvcEvent('CreateRoleEvent') {
  constructor(
    readonly nickName: string,
    readonly sex: number,
  ) {
    super();
  }
}

/** Enters the game with the character that the player already has. */
export class LoginGameEvent extends mvcEvent('LoginGameEvent') {}
