import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';

/** What the player can do with the phone app for a reward. */
export enum ShareKind {
  share = 1,
  /** An extra reward for five shares. */
  sharedOften,
  follow,
  microClient,
  realName,
}

/** Requests the player's progress. */
export class ShareEvent extends mvcEvent('ShareEvent') {}

/** Reports to the server that the player has done something. */
export class ShareUpdateEvent extends mvcEvent('ShareUpdateEvent') {
  constructor(readonly idx: ShareKind) {
    super();
  }
}

/** Claims a reward. */
export class ShareDrawEvent extends mvcEvent('ShareDrawEvent') {
  constructor(readonly idx: ShareKind) {
    super();
  }
}

/** Sends the player's real name to the server, which checks it. */
export class RealNameEvent extends mvcEvent<{ realName: string; idCard: string }>('RealNameEvent') {}

/** The channel has reported a share to the server. */
export class ShareChangeEvent extends pushEvent<object>('core.ShareChangeEvent') {}
