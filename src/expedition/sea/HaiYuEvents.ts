import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { HappeningEntry } from './HaiYuData';
import type { IslandEntry } from './IslandVo';

/** The place of an island. */
export interface Place {
  pointId: number;
}

/** Requests the player's sea. */
export class HaiYuEvent extends mvcEvent('war.HaiYuEvent') {}

/** Requests an island. `inPid` is its owner, or 0 for the player's own. */
export class HaiYuChFEvent extends mvcEvent<Place & { inPid: number }>('war.HaiYuChFEvent') {}

/** Sends out the heroes on an island. */
export class HaiYuChFEvent1 extends mvcEvent<Place>('war.HaiYuChFEvent1') {}

/** Calls the heroes back early. */
export class HaiYuChFEvent2 extends mvcEvent<Place>('war.HaiYuChFEvent2') {}

/** Ends the heroes' exploration at once. */
export class HaiYuChFEvent3 extends mvcEvent<Place>('war.HaiYuChFEvent3') {}

/** Requests the result when the heroes' time is over. */
export class HaiYuChFEvent4 extends mvcEvent<Place>('war.HaiYuChFEvent4') {}

/** Claims the reward of an explored island. */
export class HaiYuChFEvent5 extends mvcEvent<Place>('war.HaiYuChFEvent5') {}

/** Replaces the heroes on an island. */
export class HaiYuHeroEvent extends mvcEvent<Place & { heroPids: number[] }>('war.HaiYuHeroEvent') {}

/** Sails on to the next sea. */
export class HaiYuNextEvent extends mvcEvent('war.HaiYuNextEvent') {}

/** Tells the server that the player has closed an idle island. */
export class HaiYuEndEvent extends mvcEvent<Place>('war.HaiYuEndEvent') {}

/** Leaves another player's shared island. */
export class HaiYuEndEvent1 extends mvcEvent('war.HaiYuEndEvent1') {}

/** Replaces an idle island with another one. */
export class HaiYuShXEvent extends mvcEvent<Place>('war.HaiYuShXEvent') {}

/** Wakes the player's own shared island. */
export class HaiYuJhEvent extends mvcEvent('war.HaiYuJhEvent') {}

/** Invites friends to the shared island. */
export class HaiYuFriendEvent extends mvcEvent<{ pids: number[] }>('war.HaiYuFriendEvent') {}

/** Joins another player's shared island, which lies at this place. */
export class HaiYuFriendEvent1 extends mvcEvent<Place & { inPid: number; islandId: number }>(
  'war.HaiYuFriendEvent1',
) {}

/** Reacts to an event. `param` is the number of the answer to a question. For other events, 1 accepts and 0 leaves. */
export class HaiYuEventEvent extends mvcEvent<{ pos: number; param: number }>('core.HaiYuEventEvent') {}

/** Sends a trader away. */
export class HaiYuEventEvent1 extends mvcEvent<{ pos: number }>('core.HaiYuEventEvent1') {}

/** The events that are happening at sea now. */
export class HaiYuEventTuiSEvent extends pushEvent<HappeningEntry[]>('core.HaiYuEventTuiSEvent') {}

/** Another player invites the player to a shared island. */
export class HaiYuFriendChangeEvent extends pushEvent<{
  islandId: number;
  inPid: number;
  name?: string;
  pointId: number;
}>('war.HaiYuFriendChangeEvent') {}

/** A shared island has been explored. The data is the island's id, and the reward comes by mail. */
export class HaiYuRwChangeEvent extends pushEvent<number>('war.HaiYuRwChangeEvent') {}

/** The shared island where the player takes part. The fields are 0 without one. */
export interface TeamReply {
  islandPoint?: number;
  islandId?: number;
  /** The owner of the island. */
  inPid?: number;
  islandEndTime?: number;
}

/** The players on the shared island have changed. `name` has those who left, separated by ";". */
export class HaiYuFriendChangeEvent1 extends pushEvent<TeamReply & { name?: string; islandVo?: IslandEntry }>(
  'war.HaiYuFriendChangeEvent1',
) {}

/** The shared exploration where the player took part has ended. */
export class HaiYuFriendChangeEvent2 extends pushEvent<unknown>('war.HaiYuFriendChangeEvent2') {}
