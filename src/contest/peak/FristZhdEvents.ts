import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { LogLineVo } from '../../ui/log/LogLineVo';
import type { FristZhdRole } from './FristZhdData';

/** Asks how the player stands. */
export class FristZhdEvent extends mvcEvent('FristZhdEvent') {}

/** Ask for the registered heroes, and register others. */
export class FristZhdRoleEvent extends mvcEvent('FristZhdRoleEvent') {}
export class FristZhdRoleEvent1 extends mvcEvent<{ heroIds: number[] }>('FristZhdRoleEvent1') {}

/** Searches for an opponent, and gives it up. The player is told, unless he has left. */
export class FristZhdppEvent extends mvcEvent('FristZhdppEvent') {}
export class FristZhdEvent4 extends mvcEvent<{ isQuiet: boolean }>('FristZhdEvent4') {}

/** Turns over one of the opponent's cards; `CONFIRM` ends it. */
export class FristZhdEvent1 extends mvcEvent<{ type: number }>('FristZhdEvent1') {}
export const CONFIRM = -1;

/** Ask for the places of the player's heroes, move one, and say that all stand well. */
export class FristZhdRoleEvent2 extends mvcEvent('FristZhdRoleEvent2') {}
export class FristZhdRoleEvent3 extends mvcEvent<{ heroPid: number; fromId: number; toId: number }>(
  'FristZhdRoleEvent3',
) {}
export class FristZhdEvent2 extends mvcEvent('FristZhdEvent2') {}

/** Asks how the duel went. */
export class FristZhdEvent3 extends mvcEvent('FristZhdEvent3') {}

/** Opens a chest for duels, by its level. */
export class FristZhdBoxEvent extends mvcEvent<{ rewardId: number }>('war.FristZhdBoxEvent') {}

/** Asks for the ranking. */
export class FristZhdPhEvent extends mvcEvent('FristZhdPhEvent') {}

/** Ask for the rewards for points, and claim those of a level. */
export class FristZhdJfEvent extends mvcEvent('FristZhdJfEvent') {}
export class FristZhdJfEvent1 extends mvcEvent<{ id: number }>('FristZhdJfEvent1') {}

/** Asks for what has happened to the player in the contest. */
export class FristZhdRzhEvent extends mvcEvent('core.FristZhdRzhEvent') {
  constructor(readonly take: (lines: LogLineVo[]) => void) {
    super();
  }
}

/** How far the player is in his duel. */
export class FristZhdppEvent1 extends pushEvent<{
  matchPeakInfo?: FristZhdRole;
  foriHeros?: number[];
  stage?: number;
  fighting?: number;
  endTime?: number;
}>('FristZhdppEvent1') {}

/** How far both are. */
export class FristZhdppEvent2 extends pushEvent<{ ensembleStage?: number }>('FristZhdppEvent2') {}

/** What the duel has changed. */
export class FristZhdChangeEvent extends pushEvent<{ winNum?: number; code?: number }>(
  'core.FristZhdChangeEvent',
) {}

/** When the contest opens, and the time now. */
export class FristZhdChangeEvent1 extends pushEvent<number[]>('core.FristZhdChangeEvent1') {}
