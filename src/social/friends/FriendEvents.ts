import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { FriendVo } from './FriendData';

/** Requests the player's friends. */
export class FriendEvent extends mvcEvent('war.FriendEvent') {}

/** Requests recommended players. */
export class FriendIntroEvent extends mvcEvent('war.FriendIntroEvent') {}

/** Searches players by name. */
export class FriendFindEvent extends mvcEvent<{ roleName: string }>('war.FriendFindEvent') {}

/** Asks players to become friends. */
export class FriendApplyEvent extends mvcEvent<readonly Pick<FriendVo, 'pid' | 'openid'>[]>(
  'war.FriendApplyEvent',
) {}

/** Requests the players who ask to become friends. */
export class FriendApplyInfoEvent extends mvcEvent('war.FriendApplyInfoEvent') {}

export enum Reply {
  accept = 1,
  refuse,
}

/** Accepts or refuses applications. */
export class FriendOperateEvent extends mvcEvent('war.FriendOperateEvent') {
  constructor(
    readonly players: readonly FriendVo[],
    readonly reply: Reply,
  ) {
    super();
  }
}

/** Ends friendships. */
export class FriendDelEvent extends mvcEvent<{ pidArr: number[] }>('war.FriendDelEvent') {}

/** Sends a gift to one friend, or to all. */
export class FriendSongLEvent extends mvcEvent<{ id: number }>('FriendSongLEvent') {}
export class FriendSongLEvent1 extends mvcEvent('FriendSongLEvent1') {}

/** Receives the gift of one friend, or of all. */
export class FriendLingQEvent extends mvcEvent<{ id: number }>('FriendLingQEvent') {}
export class FriendLingQEvent1 extends mvcEvent('FriendLingQEvent1') {}

/** Requests today's gifts: sent, waiting and received. */
export class FriendChaXEvent extends mvcEvent('FriendChaXEvent') {}

/** The player has made their 80th friend. */
export class Friend80Event extends pushEvent<object>('core.Friend80Event') {}
