import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { LogLineVo } from '../../ui/log/LogLineVo';
import type { FristZhdRole } from './FristZhdData';

/** Requests the player's standing. */
export class FristZhdEvent extends mvcEvent('FristZhdEvent') {}

/** Request the registered heroes, and register others. */
export class FristZhdRoleEvent extends mvcEvent('FristZhdRoleEvent') {}
export class FristZhdRoleEvent1 extends mvcEvent<{ heroIds: number[] }>('FristZhdRoleEvent1') {}

/** Search for an opponent, and end the search. `isQuiet` leaves out the message about it. */
export class FristZhdppEvent extends mvcEvent('FristZhdppEvent') {}
export class FristZhdEvent4 extends mvcEvent<{ isQuiet: boolean }>('FristZhdEvent4') {}

/** Turns over one of the opponent's cards. `CONFIRM` ends the choice. */
export class FristZhdEvent1 extends mvcEvent<{ type: number }>('FristZhdEvent1') {}
export const CONFIRM = -1;

/** Request the places of the player's heroes, move a hero, and confirm the line-up. */
export class FristZhdRoleEvent2 extends mvcEvent('FristZhdRoleEvent2') {}
export class FristZhdRoleEvent3 extends mvcEvent<{ heroPid: number; fromId: number; toId: number }>(
  'FristZhdRoleEvent3',
) {}
export class FristZhdEvent2 extends mvcEvent('FristZhdEvent2') {}

/** Requests the outcome of the duel. */
export class FristZhdEvent3 extends mvcEvent('FristZhdEvent3') {}

/** Opens a chest for duels. `rewardId` is its level. */
export class FristZhdBoxEvent extends mvcEvent<{ rewardId: number }>('war.FristZhdBoxEvent') {}

/** Requests the ranking. */
export class FristZhdPhEvent extends mvcEvent('FristZhdPhEvent') {}

/** Request the rewards for points, and claim those of a level. */
export class FristZhdJfEvent extends mvcEvent('FristZhdJfEvent') {}
export class FristZhdJfEvent1 extends mvcEvent<{ id: number }>('FristZhdJfEvent1') {}

/** Requests the player's log of the contest. */
export class FristZhdRzhEvent extends mvcEvent('core.FristZhdRzhEvent') {
  constructor(readonly take: (lines: LogLineVo[]) => void) {
    super();
  }
}

/** The player's present stage in the duel. */
export class FristZhdppEvent1 extends pushEvent<{
  matchPeakInfo?: FristZhdRole;
  foriHeros?: number[];
  stage?: number;
  fighting?: number;
  endTime?: number;
}>('FristZhdppEvent1') {}

/** The stage that both players have reached. */
export class FristZhdppEvent2 extends pushEvent<{ ensembleStage?: number }>('FristZhdppEvent2') {}

/** The player's wins and points after a duel. */
export class FristZhdChangeEvent extends pushEvent<{ winNum?: number; code?: number }>(
  'core.FristZhdChangeEvent',
) {}

/** When the contest opens, and the present time. */
export class FristZhdChangeEvent1 extends pushEvent<number[]>('core.FristZhdChangeEvent1') {}
