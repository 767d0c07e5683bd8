import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { RankInfos } from './BossData';
import type { Players, RoomTold, RoomType } from './boss/bossRooms';

// All but the pushes are heard on the boss window's dispatcher, from the start.

/** What the player may fight of a kind of boss, and whether he is in a room. Without a kind the server chooses. */
export class BossChaxEvent extends mvcEvent<number | undefined>('core.BossChaxEvent') {}

/** Makes a room. */
export class BossChFjEvent extends mvcEvent<{ roomType: RoomType; bossId: number }>('core.BossChFjEvent') {}

/** Lists the rooms that anybody can join, for a kind of boss. */
export class BossFjChaxEvent extends mvcEvent<{ bossType: number }>('core.BossFjChaxEvent') {}

/** Joins one. */
export class BossFjJrEvent extends mvcEvent<{ roomId: number }>('core.BossFjJrEvent') {}

/** Tells the server that the player has left a room, see `quitRoom` of `BossData`. */
export class BossFjEndEvent extends mvcEvent<Players | undefined>('core.BossFjEndEvent') {}

/** Looks for a partner against a boss; -1 stops. */
export class BossZuDEvent extends mvcEvent<{ bossId: number }>('core.BossZuDEvent') {}

/** Invites players into the room, each with the number of his server. */
export class BossFriendEvent extends mvcEvent<Record<number, number>>('war.BossFriendEvent') {}

/** Reminds the partner to get ready. */
export class BossFriendEvent1 extends mvcEvent('war.BossFriendEvent1') {}

/** Whether the room fights on and on: 1 or 0. */
export class BossCxZhdEvent extends mvcEvent<{ battleStatus: number }>('core.BossCxZhdEvent') {}

/** The room fights. */
export class BossPeopleZhdEvent1 extends mvcEvent<{ roomId: number }>('core.BossPeopleZhdEvent1') {}

/** The partner is ready, 1, or no more, 0. */
export class BossPeopleZhdEvent2 extends mvcEvent<{ roomId: number; status: number }>(
  'core.BossPeopleZhdEvent2',
) {}

/** What the world boss does. True also asks how often the player may still fight it: when a screen opens. */
export class BossWordInfoEvent extends mvcEvent<boolean>('core.BossWordInfoEvent') {}

/** Buys the next step of inspiration against the world boss. */
export class WordinspireCntInfoEvent extends mvcEvent('core.WordinspireCntInfoEvent') {}

/** The player's room is another one, or has changed. Without an owner it only tells that quick matching has ended. */
export class BossFjChangeEvent extends pushEvent<RoomTold>('war.BossFjChangeEvent') {}

/** He is out of it. 1 to 3 say why. */
export class BossFjChangeEvent1 extends pushEvent<{ errorCode?: number }>('war.BossFjChangeEvent1') {}

/** A friend invites him. */
export class BossFriendChangeEvent extends pushEvent<{ bossId: number; roomId: number; name: string }>(
  'war.BossFriendChangeEvent',
) {}

/** The room has fought: the report. */
export class BossZhdChangeEvent extends pushEvent<unknown>('war.BossZhdChangeEvent') {}

/** Who has done how much damage to the world boss. Heard in the battle. */
export class BossPaiHInfoEvent extends pushEvent<RankInfos[]>('BossPaiHInfoEvent') {}
