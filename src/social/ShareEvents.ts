import { mvcEvent } from '../core/mvc/MvcEvent';

/** What the player can do with the host app for a reward. */
export enum ShareKind {
  share = 1,
  follow = 3,
  microClient = 4,
  realName = 5,
}

/** Tells the server that the player has done one of them. */
export class ShareUpdateEvent extends mvcEvent('ShareUpdateEvent') {
  constructor(readonly idx: ShareKind) {
    super();
  }
}
