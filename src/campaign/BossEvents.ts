import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { RankInfos } from './BossData';
import type { Players, RoomTold, RoomType } from './boss/bossRooms';

/**
 * Asks what the player may fight of a kind of boss, and whether they are in a room. Without a kind the server
 * chooses.
 */
export class BossChaxEvent extends mvcEvent<number | undefined>('core.BossChaxEvent') {}

/** Opens a new room. */
export class BossChFjEvent extends mvcEvent<{ roomType: RoomType; bossId: number }>('core.BossChFjEvent') {}

/** Requests the rooms that anybody can join, for a kind of boss. */
export class BossFjChaxEvent extends mvcEvent<{ bossType: number }>('core.BossFjChaxEvent') {}

/** Joins a room. */
export class BossFjJrEvent extends mvcEvent<{ roomId: number }>('core.BossFjJrEvent') {}

/** Tells the server that the player has left a room, see `quitRoom` of `BossData`. */
export class BossFjEndEvent extends mvcEvent<Players | undefined>('core.BossFjEndEvent') {}

/** Looks for a partner against a boss. An id of -1 stops the search. */
export class BossZuDEvent extends mvcEvent<{ bossId: number }>('core.BossZuDEvent') {}

/** Invites players into the room. The numbers are their servers, by player id. */
export class BossFriendEvent extends mvcEvent<Record<number, number>>('war.BossFriendEvent') {}

/** Reminds the partner to get ready. */
export class BossFriendEvent1 extends mvcEvent('war.BossFriendEvent1') {}

/** Switches the room's series of battles on (1) or off (0). */
export class BossCxZhdEvent extends mvcEvent<{ battleStatus: number }>('core.BossCxZhdEvent') {}

/** Starts the room's battle. */
export class BossPeopleZhdEvent1 extends mvcEvent<{ roomId: number }>('core.BossPeopleZhdEvent1') {}

/** Tells the owner that the player is ready (1), or no longer ready (0). */
export class BossPeopleZhdEvent2 extends mvcEvent<{ roomId: number; status: number }>(
  'core.BossPeopleZhdEvent2',
) {}

/** Asks about the world boss. With `true` it also asks for the attempts left, as when a screen opens. */
export class BossWordInfoEvent extends mvcEvent<boolean>('core.BossWordInfoEvent') {}

/** Buys the next step of inspiration against the world boss. */
export class WordinspireCntInfoEvent extends mvcEvent('core.WordinspireCntInfoEvent') {}

/** The player's room is new or has changed. Without an owner, the message only says that quick matching has ended. */
export class BossFjChangeEvent extends pushEvent<RoomTold>('war.BossFjChangeEvent') {}

/** The player is out of the room. An `errorCode` of 1 to 3 says why. */
export class BossFjChangeEvent1 extends pushEvent<{ errorCode?: number }>('war.BossFjChangeEvent1') {}

/** A friend invites the player into a room. */
export class BossFriendChangeEvent extends pushEvent<{ bossId: number; roomId: number; name: string }>(
  'war.BossFriendChangeEvent',
) {}

/** The report of a battle that the player's room has fought. */
export class BossZhdChangeEvent extends pushEvent<unknown>('war.BossZhdChangeEvent') {}

/** The ranking by damage done to the world boss. The battle's screen hears it. */
export class BossPaiHInfoEvent extends pushEvent<RankInfos[]>('BossPaiHInfoEvent') {}
