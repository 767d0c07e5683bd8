import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { HappeningEntry } from './HaiYuData';
import type { IslandEntry } from './IslandVo';

/** The place of an island. */
export interface Place {
  pointId: number;
}

/** Asks how the player's sea stands. */
export class HaiYuEvent extends mvcEvent('war.HaiYuEvent') {}

/** Asks how an island stands; `inPid` is the player whose it is, 0 for one's own. */
export class HaiYuChFEvent extends mvcEvent<Place & { inPid: number }>('war.HaiYuChFEvent') {}

/** The heroes on an island set out. */
export class HaiYuChFEvent1 extends mvcEvent<Place>('war.HaiYuChFEvent1') {}

/** Calls them back before their time. */
export class HaiYuChFEvent2 extends mvcEvent<Place>('war.HaiYuChFEvent2') {}

/** Ends their time at once. */
export class HaiYuChFEvent3 extends mvcEvent<Place>('war.HaiYuChFEvent3') {}

/** Their time is over: how far have they got? */
export class HaiYuChFEvent4 extends mvcEvent<Place>('war.HaiYuChFEvent4') {}

/** Claims what an explored island brings. */
export class HaiYuChFEvent5 extends mvcEvent<Place>('war.HaiYuChFEvent5') {}

/** Puts these heroes on an island, in place of those who were there. */
export class HaiYuHeroEvent extends mvcEvent<Place & { heroPids: number[] }>('war.HaiYuHeroEvent') {}

/** Sails on to the next sea. */
export class HaiYuNextEvent extends mvcEvent('war.HaiYuNextEvent') {}

/** The player turns away from an island that nobody explores. */
export class HaiYuEndEvent extends mvcEvent<Place>('war.HaiYuEndEvent') {}

/** Leaves the shared island of another player. */
export class HaiYuEndEvent1 extends mvcEvent('war.HaiYuEndEvent1') {}

/** Puts another island in the place of an idle one. */
export class HaiYuShXEvent extends mvcEvent<Place>('war.HaiYuShXEvent') {}

/** Wakes the shared island. */
export class HaiYuJhEvent extends mvcEvent('war.HaiYuJhEvent') {}

/** Invites friends onto it. */
export class HaiYuFriendEvent extends mvcEvent<{ pids: number[] }>('war.HaiYuFriendEvent') {}

/** Joins another player on his shared island, which lies at that place. */
export class HaiYuFriendEvent1 extends mvcEvent<Place & { inPid: number; islandId: number }>(
  'war.HaiYuFriendEvent1',
) {}

/** Meets what happens at a place: the answer to a question from 1 on, 1 to take or to pay, 0 to leave it. */
export class HaiYuEventEvent extends mvcEvent<{ pos: number; param: number }>('core.HaiYuEventEvent') {}

/** Sends a trader away. */
export class HaiYuEventEvent1 extends mvcEvent<{ pos: number }>('core.HaiYuEventEvent1') {}

/** What happens at sea now. */
export class HaiYuEventTuiSEvent extends pushEvent<HappeningEntry[]>('core.HaiYuEventTuiSEvent') {}

/** A player invites onto his shared island. */
export class HaiYuFriendChangeEvent extends pushEvent<{
  islandId: number;
  inPid: number;
  name?: string;
  pointId: number;
}>('war.HaiYuFriendChangeEvent') {}

/** A shared island is explored; the reward, for this island, is in the mail. */
export class HaiYuRwChangeEvent extends pushEvent<number>('war.HaiYuRwChangeEvent') {}

/** The shared island where the player takes part; 0: there is none. */
export interface TeamReply {
  islandPoint?: number;
  islandId?: number;
  /** Whose it is. */
  inPid?: number;
  islandEndTime?: number;
}

/** Who explores the shared island has changed. `name` is who has left, several joined by ";". */
export class HaiYuFriendChangeEvent1 extends pushEvent<TeamReply & { name?: string; islandVo?: IslandEntry }>(
  'war.HaiYuFriendChangeEvent1',
) {}

/** The shared exploration where the player took part has ended. */
export class HaiYuFriendChangeEvent2 extends pushEvent<unknown>('war.HaiYuFriendChangeEvent2') {}
