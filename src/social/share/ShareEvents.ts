import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';

/** What the player can do with the host app for a reward. */
export enum ShareKind {
  share = 1,
  /** Comes on top, once he has shared five times. */
  sharedOften,
  follow,
  microClient,
  realName,
}

/** Asks how far the player is with each of them. */
export class ShareEvent extends mvcEvent('ShareEvent') {}

/** Tells the server that the player has done one of them. */
export class ShareUpdateEvent extends mvcEvent('ShareUpdateEvent') {
  constructor(readonly idx: ShareKind) {
    super();
  }
}

/** Claims the reward of one. */
export class ShareDrawEvent extends mvcEvent('ShareDrawEvent') {
  constructor(readonly idx: ShareKind) {
    super();
  }
}

/** Has the server check the player's real name. */
export class RealNameEvent extends mvcEvent<{ realName: string; idCard: string }>('RealNameEvent') {}

/** The channel has told the server of a share. */
export class ShareChangeEvent extends pushEvent<object>('core.ShareChangeEvent') {}
