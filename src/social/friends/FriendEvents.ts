import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { FriendVo } from './FriendData';

/** Loads the friends. */
export class FriendEvent extends mvcEvent('war.FriendEvent') {}

/** Recommends players. */
export class FriendIntroEvent extends mvcEvent('war.FriendIntroEvent') {}

/** Searches a player by his name. */
export class FriendFindEvent extends mvcEvent<{ roleName: string }>('war.FriendFindEvent') {}

/** Asks players to become friends. */
export class FriendApplyEvent extends mvcEvent<readonly Pick<FriendVo, 'pid' | 'openid'>[]>(
  'war.FriendApplyEvent',
) {}

/** Loads who asks the player. */
export class FriendApplyInfoEvent extends mvcEvent('war.FriendApplyInfoEvent') {}

export enum Reply {
  accept = 1,
  refuse,
}

/** Answers those who ask. */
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

/** Sends a gift to one friend, and to all. */
export class FriendSongLEvent extends mvcEvent<{ id: number }>('FriendSongLEvent') {}
export class FriendSongLEvent1 extends mvcEvent('FriendSongLEvent1') {}

/** Receives the gift of one friend, and of all. */
export class FriendLingQEvent extends mvcEvent<{ id: number }>('FriendLingQEvent') {}
export class FriendLingQEvent1 extends mvcEvent('FriendLingQEvent1') {}

/** Loads which gifts were sent, wait and were received today. */
export class FriendChaXEvent extends mvcEvent('FriendChaXEvent') {}

/** The player has got his 80th friend. */
export class Friend80Event extends pushEvent<object>('core.Friend80Event') {}
