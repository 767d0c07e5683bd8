import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';

/** A point of the map, by its id. */
interface At {
  endPoint: number;
}

/** Asks which chapter is under way, and for its map. */
export class MiJingEvent1 extends mvcEvent('war.MiJingEvent1') {}

/** Asks for the map alone. */
export class MiJingEvent extends mvcEvent('war.MiJingEvent') {}

/** Begins a run in a chapter, at a difficulty from 1 to 3. */
export class MiJingStageEvent extends mvcEvent<{ stage: number; type: number }>('war.MiJingStageEvent') {}

/** Goes on to the chapter behind the beaten boss. */
export class MiJingEvent2 extends mvcEvent('war.MiJingEvent2') {}

/** Walks towards a point. */
export class MiJingMoveEvent extends mvcEvent<At>('war.MiJingMoveEvent') {}

/** Sets off what waits at a point, where nobody fights. */
export class MiJingChFEvent extends mvcEvent<At>('war.MiJingChFEvent') {}

/** Beats a monster without a fight. */
export class MiJingEvent3 extends mvcEvent<At>('war.MiJingEvent3') {}

/** Takes one of the buffs that a point offers. */
export class MiJingXzEvent extends mvcEvent<At & { id: number }>('war.MiJingXzEvent') {}

/** Asks for the buffs that the player holds. */
export class MiJingKzhEvent extends mvcEvent('war.MiJingKzhEvent') {}

/** Asks how the heroes are. */
export class MiJingRoleHpEvent extends mvcEvent('war.MiJingRoleHpEvent') {}

/** Asks which friends have been called for help. */
export class MiJingFriendEvent1 extends mvcEvent('war.MiJingFriendEvent1') {}

/** Calls friends for help against the summoned boss. */
export class MiJingFriendEvent2 extends mvcEvent<{ uids: number[] }>('war.MiJingFriendEvent2') {}

/** Comes to a friend's help, in the chapter and at the difficulty of his own run. */
export class MiJingZhdEvent extends mvcEvent<{ id: number; stage: number; hard: number }>(
  'war.MiJingZhdEvent',
) {}

/** The server has begun something anew: the chapter must be asked for. */
export class MiJingChangeEvent extends pushEvent<object>('core.MiJingChangeEvent') {}

/** The highest chapter that the player has reached. */
export class MiJingChangeEvent1 extends pushEvent<number>('core.MiJingChangeEvent1') {}

/** A new period begins, and ends the run. */
export class MiJingChangeEvent2 extends pushEvent<object>('core.MiJingChangeEvent2') {}

/** The run has ended since nobody can fight any more. */
export class MiJingChangeEvent3 extends pushEvent<{ eventType?: number }>('core.MiJingChangeEvent3') {}

/** Friends have fought against the player's boss. */
export class MiJingChangeEvent4 extends pushEvent<object>('core.MiJingChangeEvent4') {}
